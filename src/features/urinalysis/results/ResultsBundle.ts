/*
 * Registers the routes of the result and report screens when the app is created. The screens named
 * here go through lazyScreen with a dynamic import, so their modules are not loaded along with
 * this bundle. HealthMonitor is spelled out in the same way in ReportsBundle.
 */
import { lazyScreen } from '../../../common/lazyScreen';
import { text } from '../../../ground/readers';
import { appStackNavigationOptions } from '../../../navigation/appStackNavigationOptions';
import type { FeatureBundle } from '../../../navigation/Hooks';
import { reportHeader } from './basic_report/reportHeader';
import { resultRoutes } from './resultRoutes';
import type { ReportRoutes, ResultRoutes } from './routes';

export const ResultsBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    // The shared routes come first, so an entry below replaces one of the same name. TestReport
    // and ResultData give their options as functions because their headers depend on the params of
    // the opened route. For ResultData, a title read as "pH" makes "pH数据"; if none can be read,
    // the empty fallback leaves "数据" instead of "undefined数据".
    routes.register<ReportRoutes & ResultRoutes>({
      ...resultRoutes,
      HealthMonitor: {
        screen: lazyScreen(() => import('./monitoring/HealthMonitor')),
        options: appStackNavigationOptions({ title: '', float: true, headerLeft: null }),
      },
      WeekReport: {
        screen: lazyScreen(() => import('./double_week/WeekReportPage')),
        options: appStackNavigationOptions({ title: '双周报' }),
      },
      WeekReportList: {
        screen: lazyScreen(() => import('./double_week/WeekReportList')),
        options: appStackNavigationOptions({ title: '历史周报', showBorder: false }),
      },
      TestReport: {
        screen: lazyScreen(() => import('./basic_report/TestReport')),
        options: appStackNavigationOptions(({ route }) => reportHeader(route.params?.level)),
      },
      TestReports: {
        screen: lazyScreen(() => import('./reports/screens/TestReports')),
        options: appStackNavigationOptions({ title: '检测报告', dark: true, showBorder: false }),
      },
      UrinalysisReport: {
        screen: lazyScreen(() => import('./reports/screens/UrinalysisReport')),
        options: appStackNavigationOptions({ title: '', float: true }),
      },
      ResultData: {
        screen: lazyScreen(() => import('./reports/screens/ResultData')),
        options: appStackNavigationOptions(({ route }) => ({ title: `${text(route.params?.title) ?? ''}数据` })),
      },
    });
  },
};

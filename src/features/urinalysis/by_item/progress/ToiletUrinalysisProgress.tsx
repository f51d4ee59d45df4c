import { autorun } from 'mobx';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { NoticeModal } from '../../../../common/components/dialogs/NoticeModal';
import { Icon, IconNames } from '../../../../common/components/icons/Icon';
import { SafeScrollView } from '../../../../common/components/lists/SafeScrollView';
import { BodyTextV2, HeadTextV2, Title1TextV2, Title2TextV2, Title3TextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import { text } from '../../../../ground/readers';
import { TimeSeriesDataCollector } from '../../../../health_data/collectors';
import { ensureManager } from '../../../../health_data/ensureManager';
import type { ResultDataRecord } from '../../../../health_data/result_data/ResultDataRecord';
import { goBackFrom } from '../../../../navigation/goBackFrom';
import { movesFrom } from '../../../../navigation/movesFrom';
import type { ScreenProps } from '../../../../navigation/routeTypes';
import { TestGuidePopup } from '../shared/TestGuidePopup';
import { urineReportOf } from '../urineReport';
import { TestUnderWay } from './TestUnderWay';
import { UrinalysisProgress } from './UrinalysisProgress';

const TICK_MS = 1000;

type Props = ScreenProps<'ToiletUrinalysisProgress'> & FromAppContext<'healthDataManager' | 'channels' | 'userProfile'>;

/** Follows the running urinalysis until its report takes the screen's place. */
function ToiletUrinalysisProgress({ healthDataManager, channels, userProfile, navigation, route }: Props) {
  const { colors } = useTheme();
  const [test] = useState(() => new UrinalysisProgress(urineReportOf(channels), route.params));
  useEffect(() => autorun(() => test.analyse(urineReportOf(channels))), [channels, test]);
  useEffect(() => {
    const timer = setInterval(() => test.tick(), TICK_MS);
    return () => clearInterval(timer);
  }, [test]);
  useNextReport(healthDataManager, route.params?.reportBefore, ({ id, title = '' }, collector) => {
    const here = movesFrom(navigation, route.key);
    // Its own notification can have opened it already.
    const isShown = navigation
      .getState()
      .routes.some(({ name, params }) => name === 'UrinalysisReport' && Object(params).reportId === id);
    if (isShown) here.goBack();
    else here.replace('UrinalysisReport', { reportId: id, title, collector });
  });

  function leave() {
    test.closeFailure();
    goBackFrom(navigation, route.key);
  }

  const { message, tip, share, visibleTime, minutesLeft } = test;
  return (
    <SafeScrollView style={{ backgroundColor: colors.lightGray }} contentContainerStyle={styles.content}>
      <TestUnderWay gender={userProfile.gender ?? undefined} />
      <Button style={styles.help} onPress={() => test.openGuide(true)}>
        <BodyTextV2 color="main">不清楚如何检测?快来戳我</BodyTextV2>
        <Icon icon={IconNames.FORWARD} size={14} color="main" />
      </Button>
      <View style={styles.card}>
        <View style={styles.kind}>
          <Icon icon={IconNames.TEST_URINE} size={22} color="main" />
          <Title3TextV2>尿液检测</Title3TextV2>
        </View>
        <View accessibilityLiveRegion="polite" style={styles.texts}>
          <Title1TextV2>{message}</Title1TextV2>
          <HeadTextV2 color="gray70">{tip}</HeadTextV2>
        </View>
        <View
          role="progressbar"
          aria-valuemin={0}
          aria-valuemax={100}
          aria-valuenow={Math.round(share * 100)}
          style={[styles.track, { backgroundColor: colors.gray10 }]}
        >
          <View style={[styles.bar, { width: `${share * 100}%`, backgroundColor: colors.main }]} />
        </View>
        {visibleTime && <BodyTextV2 color="gray70">{`预计还需 ${minutesLeft} 分钟`}</BodyTextV2>}
      </View>
      <TestGuidePopup
        isVisible={test.showGuideSwiper}
        dataType="TEST_GUIDE"
        keyArr={test.modules}
        loop={false}
        handleClosePop={() => test.openGuide(false)}
      />
      <NoticeModal isVisible={test.visible} footText="我知道了" componentStyle={styles.failure} onClose={leave}>
        <View style={styles.reason}>
          <Title2TextV2>检测失败</Title2TextV2>
          <HeadTextV2 color="gray70" style={styles.reasonText}>
            {message}
          </HeadTextV2>
        </View>
      </NoticeModal>
    </SafeScrollView>
  );
}

export default ensureManager(withAppContext(['healthDataManager', 'channels', 'userProfile'])(ToiletUrinalysisProgress));

type HealthDataManager = Props['healthDataManager'];
type Report = NonNullable<NonNullable<ReturnType<typeof reportModelOf>>['latestRecord']>;
const reportModelOf = (manager: HealthDataManager) => manager.getPannelModel('toilet_urinalysis_report');

/** Calls once, with the first report after the one that was the newest before the test, or else when the screen opened. */
function useNextReport(
  healthDataManager: HealthDataManager,
  reportBefore: unknown,
  onReport: (report: Report, collector?: TimeSeriesDataCollector<ResultDataRecord>) => void,
) {
  const [knownId] = useState(() =>
    reportBefore === undefined ? reportModelOf(healthDataManager)?.latestRecord?.id : text(reportBefore),
  );
  useEffect(
    () =>
      autorun((observing) => {
        const report = reportModelOf(healthDataManager)?.latestRecord;
        if (!report || report.id === knownId) return;
        observing.dispose();
        const results = healthDataManager.getPannelModel('toilet_urinalysis');
        onReport(report, results ? new TimeSeriesDataCollector(results.dataAdapter, { fulfil: 'week' }) : undefined);
      }),
    // eslint-disable-next-line react-hooks/exhaustive-deps -- it calls at most once
    [healthDataManager, knownId],
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', padding: 16 },
  help: { flexDirection: 'row', gap: 4, minHeight: 44, marginVertical: 8 },
  card: { alignSelf: 'stretch', gap: 16, padding: 20, borderRadius: 20, backgroundColor: 'white' },
  kind: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  texts: { gap: 4 },
  track: { height: 10, overflow: 'hidden', borderRadius: 5 },
  bar: { height: 10, borderRadius: 5 },
  failure: { width: '86%', backgroundColor: 'white' },
  reason: { alignItems: 'center', gap: 8, padding: 24 },
  reasonText: { textAlign: 'center' },
});

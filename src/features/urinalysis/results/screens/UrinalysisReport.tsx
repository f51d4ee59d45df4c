import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { DeviceHeight } from '../../../../common/components/legacyStyles';
import { LoadingView } from '../../../../common/components/LoadingView';
import { show } from '../../../../common/components/toast';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import { number, text } from '../../../../ground/readers';
import { HEADER_HEIGHT } from '../../../../navigation/headerHeight';
import type { ScreenProps } from '../../../../navigation/routeTypes';
import { WebScreen } from '../../../../navigation/WebScreen';
import { CapturableView, type Capturable } from '../../../../platform/views/CapturableView';
import { ReportShare } from '../components/ReportShare';
import { usePageLoads } from '../components/usePageLoads';
import { useReportHeader } from '../components/useReportHeader';
import { useVisitorToken } from '../components/useVisitorToken';
import { markReportRead } from '../markReportRead';
import { obeyPage, readPageMessage } from '../pages/obeyPage';
import { reportPage, sharedReport } from '../pages/pageAddresses';
import { reportActions, type PageHeader } from '../pages/reportActions';
import { readResultCollector } from '../readResultCollector';
import { TestReportsAdapter } from '../TestReportsAdapter';

type Props = FromAppContext<'session' | 'userProfile' | 'userSpace'> & ScreenProps<'UrinalysisReport'>;

/** The longest picture of a page. */
const PICTURE_HEIGHT = 2700;

/** One test report. Somebody who opens another one here gets a fresh page. */
export default function UrinalysisReport(props: ScreenProps<'UrinalysisReport'>) {
  return <ReportPage key={String(props.route.params?.reportId)} {...props} />;
}

/** A page of the server, which also says how the header looks and where its links lead. */
const ReportPage = withAppContext(['session', 'userProfile', 'userSpace'])(function ReportPage({
  session,
  userProfile,
  userSpace,
  navigation,
  route,
}: Props) {
  const { isOwner = true, isLatestBasicReport = false, collector } = route.params ?? {};
  const title = text(route.params?.title) ?? '';
  const reportId = text(route.params?.reportId) ?? '';
  const name = userProfile.name ?? '';

  const [url] = useState(() =>
    reportPage(session, { reportId, name, headerHeight: HEADER_HEIGHT, isLatestBasicReport: isLatestBasicReport === true }),
  );
  const loads = usePageLoads();
  const [header, setHeader] = useState<PageHeader>({});
  const [pageHeight, setPageHeight] = useState(DeviceHeight);
  const [isSharing, setIsSharing] = useState(false);
  const [isPictured, setIsPictured] = useState(false);
  const page = useRef<Capturable>(null);
  const visitor = useVisitorToken(() => new TestReportsAdapter(session).queryByIdForVisitorToken(reportId));

  const [actions] = useState(() =>
    reportActions({
      navigation,
      userSpace,
      title,
      collector: readResultCollector(collector),
      changeHeader: (changes) => setHeader((shown) => ({ ...shown, ...changes })),
      reload: loads.reload,
      reloadLater: loads.reloadLater,
    }),
  );

  useEffect(() => {
    visitor.renew().catch((error: unknown) => console.warn('The report cannot be shared yet', error));
    return () => void markReportRead(userSpace.healthDataManager, reportId);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- when it opens, and when it closes
  }, []);

  function share() {
    visitor.renew().catch(() => show('网络异常，请重试'));
    setIsSharing(true);
  }
  useReportHeader({ navigation, route, title, header, onShare: share, isOwner: isOwner !== false });

  function hear(message: string) {
    const heard = readPageMessage(message);
    if (heard.type === 'setHeight') setPageHeight(number(heard.height) || DeviceHeight);
    obeyPage(heard, actions);
  }

  if (loads.isWaiting) return <LoadingView />;
  return (
    <>
      <CapturableView ref={page} style={isPictured ? { height: Math.min(pageHeight, PICTURE_HEIGHT) } : styles.page}>
        <WebScreen key={loads.count} url={url} onMessage={hear} />
      </CapturableView>
      {isSharing && (
        <ReportShare
          message={visitor.token ? sharedReport(session.uid, visitor.token, reportId, name) : undefined}
          page={page}
          onPicture={setIsPictured}
          onClose={() => setIsSharing(false)}
        />
      )}
    </>
  );
});

const styles = StyleSheet.create({ page: { flex: 1 } });

import { useEffect, useState } from 'react';

import { anyId, text } from '../../../../../ground/readers';
import { HEADER_HEIGHT } from '../../../../../navigation/headerHeight';
import { openArticle } from '../../indices/openArticle';
import { readResultCollector } from '../../readResultCollector';
import { PageFrame } from '../components/PageFrame';
import { reportScreen } from '../components/reportScreen';
import { ReportShare } from '../components/ReportShare';
import { usePageLoads } from '../components/usePageLoads';
import { usePagePicture } from '../components/usePagePicture';
import { useReportHeader } from '../components/useReportHeader';
import { useSharing } from '../components/useSharing';
import { markReportRead } from '../markReportRead';
import { reportPage, sharedReport } from '../pages/pageAddresses';
import { reportActions, type PageHeader } from '../pages/reportActions';
import { TestReportsAdapter } from '../TestReportsAdapter';

const GROWTH_MS = 300;

/** One test report: a page of the server, which also says how the header looks and where its links lead. */
export default reportScreen<'UrinalysisReport'>('reportId')(function UrinalysisReport({
  appSpace,
  session,
  userProfile,
  healthDataManager,
  headLineManager,
  navigation,
  route,
}) {
  const { isLatestBasicReport = false, collector } = route.params ?? {};
  const isOwner = route.params?.isOwner !== false;
  const title = text(route.params?.title) ?? '';
  const reportId = anyId(route.params?.reportId) ?? '';
  const name = userProfile.name ?? '';

  const [url] = useState(() =>
    reportPage(session, { reportId, name, headerHeight: HEADER_HEIGHT, isLatestBasicReport: isLatestBasicReport === true }),
  );
  const loads = usePageLoads();
  const [header, setHeader] = useState<PageHeader>({});
  const page = usePagePicture(GROWTH_MS);
  const sharing = useSharing(() => new TestReportsAdapter(session).queryByIdForVisitorToken(reportId));

  const [actions] = useState(() =>
    reportActions({
      appSpace,
      navigation,
      healthDataManager,
      headLineManager,
      title,
      explain: isOwner ? undefined : (index) => openArticle(navigation, appSpace, index),
      collector: readResultCollector(collector),
      changeHeader: (changes) => setHeader((shown) => ({ ...shown, ...changes })),
      reload: loads.reload,
      reloadLater: loads.reloadLater,
    }),
  );

  useEffect(() => {
    sharing.renew().catch((error: unknown) => console.warn('The report cannot be shared yet', error));
    return () => void markReportRead(session, reportId);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- when it opens, and when it closes
  }, []);

  useReportHeader({ navigation, route, title, header, onShare: sharing.share, isOwner });

  return (
    <>
      <PageFrame
        url={url}
        loads={loads}
        actions={actions}
        frame={page.frame}
        isWhole={page.isWhole}
        // Until the header has the page's colour, it lies over the page.
        isCovered={!header.color}
      />
      {sharing.isSharing && (
        <ReportShare
          message={sharing.token ? sharedReport(session.uid, sharing.token, reportId, name) : undefined}
          page={page}
          onClose={sharing.close}
        />
      )}
    </>
  );
});

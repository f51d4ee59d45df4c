import { useLayoutEffect, useState } from 'react';

import { ShareReport } from '../../../../../common/components/sharing/ShareReport';
import { anyId, listOf } from '../../../../../ground/readers';
import { ResultReportDataAdapter } from '../../../../../health_data/result_data/ResultReportDataAdapter';
import { NavigationShareButton } from '../../../../../navigation/headerButtons';
import { obeyPage, readPageMessage } from '../../../../../navigation/obeyPage';
import { WebScreen } from '../../../../../navigation/WebScreen';
import { openArticle } from '../../indices/openArticle';
import { reportScreen } from '../components/reportScreen';
import { useSharing } from '../components/useSharing';
import { resultDataPage, sharedResultData } from '../pages/pageAddresses';
import { resultDataActions } from '../pages/resultDataActions';

/** The measured values behind a report. */
export default reportScreen<'ResultData'>('docIds')(function ResultData({
  appSpace,
  session,
  userProfile,
  healthDataManager,
  headLineManager,
  navigation,
  route,
}) {
  const isOwner = route.params?.isOwner !== false;
  const [docIds] = useState(() => listOf(anyId)(route.params?.docIds) ?? []);
  const [url] = useState(() => resultDataPage(session, docIds));
  const [actions] = useState(() =>
    resultDataActions({
      navigation,
      healthDataManager,
      headLineManager,
      explain: isOwner ? undefined : (index) => openArticle(navigation, appSpace, index),
    }),
  );
  const sharing = useSharing(() => new ResultReportDataAdapter(session).queryByIdForVisitorToken(docIds.join()));

  useLayoutEffect(() =>
    navigation.setOptions({ headerRight: () => isOwner && <NavigationShareButton right onPress={sharing.share} /> }),
  );

  return (
    <>
      <WebScreen url={url} onMessage={(message) => obeyPage(readPageMessage(message), actions)} />
      {sharing.isSharing && (
        <ShareReport
          message={sharing.token ? sharedResultData(session.uid, sharing.token, docIds, userProfile.name ?? '') : undefined}
          titleTime="分享"
          onClose={sharing.close}
        />
      )}
    </>
  );
});

/*
 * Shows the two-week report as a web page inside a native frame, with a header that follows the
 * page's tint. The address is built once from the user and the optional report id. After loading,
 * the page is sent the avatar; sharing sends it to its top and then takes a picture, which opens
 * in a panel.
 */
import { useLayoutEffect, useRef, useState } from 'react';

import { anyId } from '../../../../ground/readers';
import { appStackNavigationOptions } from '../../../../navigation/appStackNavigationOptions';
import { NavigationBackButton, NavigationIconButton, NavigationShareButton } from '../../../../navigation/headerButtons';
import { HEADER_HEIGHT } from '../../../../navigation/headerHeight';
import type { WebPageHandle } from '../../../../platform/views/WebPage';
import { PageFrame } from '../reports/components/PageFrame';
import { PagePicturePanel } from '../reports/components/PagePicturePanel';
import { reportScreen } from '../reports/components/reportScreen';
import { usePageLoads } from '../reports/components/usePageLoads';
import { usePagePicture } from '../reports/components/usePagePicture';
import { weekReportPage } from '../reports/pages/pageAddresses';
import { useAvatarAddress } from './useAvatarAddress';
import { weekReportActions } from './weekReportActions';

/** The page needs a moment to go to its top and grow. */
const GROWTH_MS = 1000;

/** What the server has to say about two weeks: the newest ones, or those of an earlier report. */
export default reportScreen<'WeekReport'>('reportId')(function WeekReportPage({
  appSpace,
  session,
  userProfile,
  basicTestEvaluationManager,
  navigation,
  route,
}) {
  // Kept in state so that the address stays the same for the life of the screen. Building it on
  // each render would let a changed name load the page again.
  const [url] = useState(() =>
    weekReportPage(session, {
      name: userProfile.name ?? '',
      headerHeight: HEADER_HEIGHT,
      reportId: anyId(route.params?.reportId),
    }),
  );
  const loads = usePageLoads();
  // Set by the page through the actions. White stands for a clear header, any other value for a
  // solid one.
  const [tint, setTint] = useState('gray');
  const page = useRef<WebPageHandle>(null);
  const { frame, isWhole, picture, take, drop } = usePagePicture(GROWTH_MS);
  const findAvatar = useAvatarAddress(session, userProfile);
  // Built once, so the actions keep the values of the first render; whatever they use must stay
  // valid after that.
  const [actions] = useState(() => weekReportActions({ appSpace, navigation, basicTestEvaluationManager, setTint, ...loads }));

  // Messages are dropped while no page is mounted.
  const tell = (message: object) => page.current?.post(JSON.stringify(message));

  // Runs on load, when the page can receive messages. The search for the avatar takes time, and if
  // the page has gone by then, tell does nothing.
  async function greet() {
    const avatarPath = await findAvatar();
    tell({ action: 'avatar', avatarPath });
  }

  function share() {
    // Without a page there is nothing to make a picture of.
    if (!page.current) return;
    // Has to come before the picture is taken, and the page gets GROWTH_MS to respond.
    tell({ action: 'toTop' });
    void take();
  }

  // A layout effect, so that the new header is set before the screen is painted. The buttons keep
  // the functions of the render in which the tint last changed, so share reads the page through
  // its ref when pressed.
  useLayoutEffect(() => {
    // A clear header floats over the page and drops its title and border.
    const isClear = tint === 'white';
    const options = appStackNavigationOptions({
      title: '双周报',
      hidesTitle: isClear,
      float: isClear,
      showBorder: !isClear,
      headerLeft: <NavigationBackButton color={tint} />,
      headerRight: (
        <>
          <NavigationShareButton color={tint} onPress={share} />
          <NavigationIconButton
            right
            icon="HISTORY"
            accessibilityLabel="历史周报"
            color={tint}
            onPress={() => navigation.navigate('WeekReportList')}
          />
        </>
      ),
    });
    navigation.setOptions(options({ navigation, route }));
    // eslint-disable-next-line react-hooks/exhaustive-deps -- only the tint changes how the header looks
  }, [tint]);

  return (
    <>
      <PageFrame
        url={url}
        loads={loads}
        actions={actions}
        page={page}
        onLoad={() => void greet()}
        frame={frame}
        isWhole={isWhole}
      />
      {picture && <PagePicturePanel picture={picture} onClose={drop} />}
    </>
  );
});

/*
 * Lets the user pick an account and a destination for a file that another app has shared. The
 * file, its type and the way to close the page come from ShareReceiverContext, so the page must be
 * rendered inside that provider. The chosen account decides which destinations are listed. A tap
 * on one closes the page first, and then either runs the destination's function with the file or
 * sets a link that names a screen and the account. Accounts is the row of people that reports the
 * choice as an index.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { runInAction } from 'mobx';
import { useContext, useEffect, useLayoutEffect, useReducer, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { DeviceWidth } from '../../../common/components/edges/deviceSize';
import { PageMotion } from '../../../common/components/gestures/PageMotion';
import { swipedSideways } from '../../../common/components/gestures/swipeSideways';
import { IconNames } from '../../../common/components/icons/Icon';
import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { HeadText, HeadTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { paramsToUrlString } from '../../../ground/requests';
import { NavigationIconButton } from '../../../navigation/headerButtons';
import type { Navigation } from '../../../navigation/routeTypes';
import { elevation } from '../../../platform/elevation';
import { MovingView } from '../../../platform/views/Motion';
import { fileName, ShareManagerJS, type ShareDestination } from '../ShareManagerJS';
import { Person, Receiver } from './pictures';
import { ShareReceiverContext } from './ShareReceiver';

type Props = FromAppContext<'appSpace'> & { navigation: Navigation };

/** A receiver that is registered late shows up after this time. */
const LOOK_AGAIN_MS = 5000;

/** Asks for whom a file from another app is, and where it should go. */
export const Share = withAppContext(['appSpace'])(function Share({ appSpace, navigation }: Props) {
  const { url, fileType, isVisible, dismiss } = useContext(ShareReceiverContext)!;
  // The current account comes first, so it is the one chosen at the start. The list is taken once,
  // because the selection is an index into it and would point to someone else if the order
  // changed. ShareReceiver opens this page only when there is a current account.
  const [accounts] = useState(() => [appSpace.userSpace!, ...appSpace.backgroundUserSpaces]);
  const [selected, select] = useState(0);
  // The count itself is not used; raising it only makes the page render again.
  const [, lookAgain] = useReducer((count: number) => count + 1, 0);

  // Destinations are read during a render, and nothing here tells of new ones, so the page renders
  // again at intervals until it goes away.
  useEffect(() => {
    const timer = setInterval(lookAgain, LOOK_AGAIN_MS);
    return () => clearInterval(timer);
  }, []);

  // A layout effect, so that the close button is in the header before the page is painted.
  useLayoutEffect(() => {
    const headerLeft = () => <NavigationIconButton left icon={IconNames.CLOSE} accessibilityLabel="关闭" onPress={dismiss} />;
    navigation.setOptions({ headerLeft });
    // eslint-disable-next-line react-hooks/exhaustive-deps -- it always does the same
  }, [navigation]);

  const { uid } = accounts[selected]!;
  // Asked for anew at each render, which is how both a change of account and a late receiver come
  // into the list.
  const destinations = ShareManagerJS.getInstance().getShareDestinations(uid, fileType);

  // The params travel as one JSON string inside the query, beside the route name. The uid says for
  // which of the accounts the screen is meant, which need not be the current one.
  function openScreen({ screen: route, params = {} }: ShareDestination) {
    const query = paramsToUrlString({ route, route_params: JSON.stringify(params), spec_uid: uid });
    runInAction(() => (appSpace.openLink = `kyvapp://app/navigation?${query}`));
  }

  // Those without a function or a screen are filtered out of the list, so a destination that gets
  // here without a function has a screen.
  async function handOn(destination: ShareDestination) {
    // The page can still be tapped while it slides away. This check stops a second tap from
    // handing the file on again.
    if (!isVisible) return;
    // Closing comes before the work, so the user does not wait on this page for a slow receiver.
    dismiss();
    if (!destination.func) return openScreen(destination);
    try {
      await destination.func(url);
    } catch (error) {
      console.error('A shared file was not handed on', error);
      // The page is already closing by now, so telling the user is left to the destination, if it
      // offers a way.
      destination.onFailed?.(url);
    }
  }

  return (
    <SafeScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <HeadText role="heading" style={styles.name}>
        {fileName(url)}
      </HeadText>
      <Accounts names={accounts.map(({ profile }) => profile.nameOrMobile)} selected={selected} onSelect={select} />
      <View style={styles.destinations}>
        {destinations
          .filter(({ func, screen }) => func || screen)
          .map((destination, index) => (
            <Button key={index} style={[elevation(2), styles.destination]} onPress={() => void handOn(destination)}>
              <View style={styles.receiver}>
                <Receiver />
              </View>
              <HeadText numberOfLines={1} style={styles.title}>
                {destination.title}
              </HeadText>
            </Button>
          ))}
      </View>
    </SafeScrollView>
  );
});

interface AccountsProps {
  names: string[];
  selected: number;
  onSelect: (index: number) => void;
}

/** A row of people that a finger moves, or a tap. */
function Accounts({ names, selected, onSelect }: AccountsProps) {
  const { colors } = useTheme();
  // Made once, so it keeps the first number of names and the first onSelect. That holds here
  // because the list of accounts does not change while the page lives and the state setter stays
  // the same. The last index is the length less one: 3 names give 2.
  const [motion] = useState(() => new PageMotion(CELL, names.length - 1, onSelect, undefined, LEAST_SWIPE));
  return (
    <View role="radiogroup" aria-label="账号" {...motion.handlers} style={[styles.accounts, swipedSideways]}>
      <MovingView motion={motion.track} style={styles.track}>
        {names.map((name, index) => {
          // The ring of the others is white rather than absent, so the pictures keep their size
          // when the choice moves.
          const isSelected = index === selected;
          return (
            <Button
              key={index}
              role="radio"
              aria-checked={isSelected}
              style={styles.account}
              onPress={() => motion.turnTo(index)}
            >
              <View style={[styles.ring, { borderColor: isSelected ? colors.main : 'white' }]}>
                <Person />
              </View>
              <HeadTextV2 numberOfLines={1} color={isSelected ? 'gray' : 'gray70'} style={styles.title}>
                {name}
              </HeadTextV2>
            </Button>
          );
        })}
      </MovingView>
      <LinearGradient colors={FADE} start={LEFT} end={RIGHT} style={[styles.fade, { left: 0 }]} />
      <LinearGradient colors={FADE} start={RIGHT} end={LEFT} style={[styles.fade, { right: 0 }]} />
    </View>
  );
}

/**
 * One width for the cell, the step of the motion and the padding of the track; they must agree for
 * the chosen person to stand in the middle. On a screen 390 wide the padding is (390 - 130) / 2 =
 * 130, so the first cell spans 130 to 260.
 */
const CELL = 130;
const LEAST_SWIPE = 20;
/**
 * From solid white to white with no opacity. The two gradients use the same colours with start and
 * end swapped, so each is solid at its own edge of the row.
 */
const FADE = ['#fff', '#fff0'] as const;
const LEFT = { x: 0, y: 0 };
const RIGHT = { x: 1, y: 0 };

const styles = StyleSheet.create({
  screen: { backgroundColor: 'white' },
  content: { paddingVertical: 16 },
  name: { paddingHorizontal: 24, textAlign: 'center' },
  accounts: { marginVertical: 24, overflow: 'hidden' },
  track: { flexDirection: 'row', paddingLeft: (DeviceWidth - CELL) / 2 },
  account: { width: CELL, gap: 8 },
  ring: { width: 80, height: 80, padding: 2, borderWidth: 2, borderRadius: 40 },
  fade: { position: 'absolute', top: 0, bottom: 0, width: 60, pointerEvents: 'none' },
  destinations: { gap: 12, paddingHorizontal: 16 },
  destination: {
    flexDirection: 'row',
    justifyContent: 'flex-start',
    gap: 12,
    height: 60,
    paddingHorizontal: 16,
    borderRadius: 16,
    backgroundColor: 'white',
  },
  receiver: { width: 24, height: 24 },
  title: { flexShrink: 1, paddingHorizontal: 4 },
});

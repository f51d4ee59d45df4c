/*
 * Builds the navigation options of the home header from fixed wishes and from the route's current
 * parameters. The parameters are read again whenever the options are computed, so a screen can
 * change its header by setting them. The buttons take their own data from the app context and
 * navigate by themselves; only the menu and share functions come from the route.
 */
import { useNavigation } from '@react-navigation/native';
import { Suspense } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { BodyText } from '../../../common/components/text/typography';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { lazyScreen } from '../../../common/lazyScreen';
import { anyRecord } from '../../../ground/readers';
import { appStackNavigationOptions, type HeaderWishes } from '../../../navigation/appStackNavigationOptions';
import { NavigationButton, NavigationIconButton, NavigationShareButton } from '../../../navigation/headerButtons';
import type { Navigation } from '../../../navigation/routeTypes';
import { ScanButton } from '../../scanner/shared/ScanButton';

// No tab has it.
const MenuButton = lazyScreen(() => import('./MenuButton'));

/**
 * `title` and `showJourneyCenter` are taken out by name; what remains is handed through to the
 * options.
 */
interface HomeHeaderWishes extends HeaderWishes {
  title: string;
  /** While the person is on a journey, a button leads to it. */
  showJourneyCenter?: boolean;
}

/**
 * The dark header of the tabs: experts on the left, the scanner and messages on the right. A screen can put functions into
 * its route for more: `openMenu` with `showMainMenu` makes the person's picture a way to a menu, and `showSpectrumShare`
 * adds a button to share.
 */
export const homeHeaderOptions = ({ title, showJourneyCenter = false, ...wishes }: HomeHeaderWishes) =>
  appStackNavigationOptions(({ route }) => {
    // A link can hold anything in their place.
    const { showMainMenu, openMenu, showSpectrumShare } = anyRecord(route.params);
    // `wishes` is spread last, so a wish with the same key as an option here wins over it. The
    // menu needs both parameters: `openMenu` without `showMainMenu: true` still gives the expert
    // button. `Suspense` has no fallback, so the left side stays empty while `MenuButton` loads.
    return {
      title,
      dark: true,
      headerTitleStyle: { textAlign: 'center' },
      headerLeft:
        showMainMenu === true && isFunction(openMenu) ? (
          <Suspense>
            <MenuButton onPress={openMenu} />
          </Suspense>
        ) : (
          <ConsultButton />
        ),
      headerRight: (
        <HeaderButtons
          showJourneyCenter={showJourneyCenter}
          share={isFunction(showSpectrumShare) ? showSpectrumShare : undefined}
        />
      ),
      ...wishes,
    };
  });

/**
 * Checks only that the value can be called, not what it takes or returns. That is enough here,
 * since both functions are used as press handlers.
 */
const isFunction = (value: unknown): value is () => void => typeof value === 'function';

/**
 * Hands the known `consultId` to the conversation screen as `convId`.
 */
const ConsultButton = withAppContext(['conversationManager'])(function ConsultButton({
  conversationManager: { consultId: convId },
}: FromAppContext<'conversationManager'>) {
  const navigation = useNavigation<Navigation>();
  return (
    <NavigationButton onPress={() => navigation.navigate('NewConversation', { convId })}>
      <View style={styles.consult}>
        <Icon icon={IconNames.HOME_CONSUlT!} size={16} color="white" />
        <BodyText color="white">咨询专家</BodyText>
      </View>
    </NavigationButton>
  );
});

type HeaderButtonsProps = FromAppContext<'journeyManager' | 'messageCenter'> & { showJourneyCenter: boolean; share?: () => void };

/**
 * The journey button needs both the wish and at least one entry in `joiningJourneyList`. With
 * `unreadNum` at 3 the badge gets 3 and the label names three unread messages; at 0 or undefined
 * the badge gets 0 and the label leaves the number out.
 */
const HeaderButtons = withAppContext(['journeyManager', 'messageCenter'])(function HeaderButtons({
  journeyManager,
  messageCenter: { unreadNum },
  showJourneyCenter,
  share,
}: HeaderButtonsProps) {
  const navigation = useNavigation<Navigation>();
  return (
    <View style={styles.buttons}>
      {showJourneyCenter && journeyManager.joiningJourneyList.length > 0 && (
        <NavigationIconButton
          icon={IconNames.JOURNEY_CENTER}
          color="white"
          accessibilityLabel="旅程中心"
          onPress={() => navigation.navigate('JourneyCenter')}
        />
      )}
      <ScanButton color="white" />
      <NavigationIconButton
        right
        icon={IconNames.MESSAGE_BOX}
        color="white"
        badge={unreadNum ?? 0}
        accessibilityLabel={unreadNum ? `消息，${unreadNum} 条未读` : '消息'}
        onPress={() => navigation.navigate('MessageCenter')}
      />
      {share && <NavigationShareButton color="white" onPress={share} />}
    </View>
  );
});

const styles = StyleSheet.create({
  consult: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingLeft: 4 },
  buttons: { flexDirection: 'row', zIndex: 1 },
});

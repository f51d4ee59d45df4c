import { Suspense, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Hud } from '../../../common/components/dialogs/Hud';
import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { LoadingView } from '../../../common/components/placeholders/LoadingView';
import { lazyScreen } from '../../../common/lazyScreen';
import { NAVIGATION_TOP_AREA_HEIGHT } from '../../../navigation/headerHeight';
import { makeUpButton } from '../makeUpButton';
import { ActionButton } from '../shared/ActionButton';
import { AwaitedDays } from '../shared/AwaitedDays';
import { calendarLookOf } from '../shared/looks/actionLooks';
import type { ActionScreenProps } from './actionScreen';
import { AddToTodoSheet } from './AddToTodoSheet';
import { useActionHeader } from './useActionHeader';
import type { ActionVisit } from './useActionVisit';

// All pictures of the actions lie behind these, and load once for all screens.
const CalendarHeaderContainer = lazyScreen(() => import('../shared/CalendarHeaderContainer'));
const ActionContentPanel = lazyScreen(() => import('../content/ActionContentPanel'));

interface ActionFrameProps extends ActionScreenProps {
  visit: ActionVisit;
  /** What stands in the bar below, such as a `ControlButton`. After the action's day, people can make up for it there. */
  controls: ReactNode;
  /** Opens the page that changes the action. */
  onEdit?: () => void;
  /** Stands below the picture. */
  children?: ReactNode;
}

/** What the screens of all actions have in common: a picture, what the action is good for, and a bar with its buttons. */
export function ActionFrame({ visit, controls, onEdit, children, ...props }: ActionFrameProps) {
  const { action, term, isKnown, calendarActions, navigation } = props;
  const { actionBgColor } = calendarLookOf(action.type);
  const edit = onEdit ?? (() => navigation.navigate('EditActionScreen', { action, actionTerm: term }));
  useActionHeader(props, { leave: visit.leave, edit }, actionBgColor);
  return (
    <View style={[styles.screen, { backgroundColor: actionBgColor }]}>
      <Hud ref={visit.hud} />
      <SafeScrollView style={{ backgroundColor: actionBgColor }} contentContainerStyle={styles.column}>
        <View style={styles.head}>
          <Suspense>
            <CalendarHeaderContainer id={action.type} />
          </Suspense>
        </View>
        {children}
        <View style={styles.panel}>
          <Suspense fallback={<LoadingView />}>
            <ActionContentPanel type={action.type} term={term} />
          </Suspense>
        </View>
      </SafeScrollView>
      <ActionBar {...props} visit={visit}>
        {action.state === 'expired' ? (
          <ControlButton type={action.type} {...makeUpButton(calendarActions, action, visit)} />
        ) : isKnown ? (
          controls
        ) : (
          <AwaitedDays days={calendarActions.growth} button={(button) => <ControlButton type={action.type} {...button} />} />
        )}
      </ActionBar>
    </View>
  );
}

/** Stands at the bottom of the screen, below the way to put the action off. */
export const ActionBar = ({ children, ...props }: ActionScreenProps & { visit: ActionVisit; children: ReactNode }) => (
  <>
    <AddToTodoSheet {...props} />
    <View style={styles.bar}>{children}</View>
  </>
);

interface ControlButtonProps {
  /** Of the action. */
  type: string;
  title: string;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

export function ControlButton({ type, ...button }: ControlButtonProps) {
  const { actionBgColor, actionButtonColor } = calendarLookOf(type);
  return <ActionButton key={button.title} color={actionButtonColor} textColor={actionBgColor} {...button} />;
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  column: { flexGrow: 1 },
  head: { justifyContent: 'center', height: 300 - NAVIGATION_TOP_AREA_HEIGHT },
  panel: {
    flexGrow: 1,
    padding: 16,
    paddingTop: 24,
    // The way to put it off lies over the end.
    paddingBottom: 84,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: '#fafafa',
  },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 88,
    padding: 16,
    backgroundColor: 'white',
  },
});

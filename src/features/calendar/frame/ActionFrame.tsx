import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Hud } from '../../../common/components/Hud';
import { SafeScrollView } from '../../../common/components/SafeLists';
import { useTheme } from '../../../common/components/theme';
import { Title2TextV2 } from '../../../common/components/typography';
import { calendarLookOf } from '../../journeys/shared/actionLooks';
import { isDone } from '../calendarDays';
import { ActionContentPanel } from '../content/ActionContentPanel';
import type { ActionScreenProps } from './actionScreen';
import { AddToTodoSheet } from './AddToTodoSheet';
import { CalendarHeaderContainer } from './CalendarHeaderContainer';
import { useActionHeader } from './useActionHeader';
import type { ActionVisit } from './useActionVisit';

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
  const { action, term, navigation } = props;
  const { actionBgColor } = calendarLookOf(action.type);
  const edit = onEdit ?? (() => navigation.navigate('EditActionScreen', { action, actionTerm: term }));
  useActionHeader(props, actionBgColor, { leave: visit.leave, edit });
  return (
    <View style={[styles.screen, { backgroundColor: actionBgColor }]}>
      <Hud ref={visit.hud} />
      <SafeScrollView style={{ backgroundColor: actionBgColor }} contentContainerStyle={styles.column}>
        <CalendarHeaderContainer id={action.type} />
        {children}
        <View style={styles.panel}>
          <ActionContentPanel type={action.type} term={term} />
        </View>
      </SafeScrollView>
      <AddToTodoSheet {...props} visit={visit} />
      <View style={styles.bar}>{action.state === 'expired' ? <MakeUpButton {...props} visit={visit} /> : controls}</View>
    </View>
  );
}

function MakeUpButton({ action, calendarActions, visit }: ActionScreenProps & { visit: ActionVisit }) {
  const isMadeUp = action.expired_finish || visit.done.includes('补卡');
  if (isDone(action) || isMadeUp) {
    return <ControlButton type={action.type} title={isDone(action) ? '已完成' : '已补卡'} onPress={visit.leave} />;
  }
  const makeUp = () => visit.change('补卡', () => calendarActions.expiredFinish(action.id));
  return <ControlButton type={action.type} title="行动已过期，点击补卡" onPress={() => void makeUp()} />;
}

interface ControlButtonProps {
  /** Of the action. */
  type: string;
  title: string;
  onPress: () => void;
}

export function ControlButton({ type, title, onPress }: ControlButtonProps) {
  const { actionBgColor, actionButtonColor } = calendarLookOf(type);
  const { bigText } = useTheme();
  return (
    <Button style={[styles.button, { backgroundColor: actionButtonColor }]} onPress={onPress}>
      {/* Who asks for big text can't read such pale colours. */}
      <Title2TextV2 color={bigText ? 'gray' : actionBgColor}>{title}</Title2TextV2>
    </Button>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  column: { flexGrow: 1 },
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
  button: { minWidth: 223, minHeight: 48, paddingHorizontal: 24, borderRadius: 24 },
});

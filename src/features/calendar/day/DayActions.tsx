import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Hud } from '../../../common/components/dialogs/Hud';
import { HeadTextV2, Title2TextV2 } from '../../../common/components/text/typography';
import { CalendarEmpty } from '../../../common/img/scenes/CalendarEmpty';
import { clock } from '../../../ground/clock';
import type { Navigation } from '../../../navigation/routeTypes';
import type { ActionWithTerm } from '../actionsOn';
import type { CalendarActions } from '../CalendarActions';
import { checkIn } from '../checkIn';
import { openAction } from '../openAction';
import { useActionChange } from '../useActionChange';
import { ActionRow } from './ActionRow';
import { SectionHeading } from './SectionHeading';
import { sectionsOf } from './sections';

interface DayActionsProps {
  date: string;
  actions: readonly ActionWithTerm[];
  calendarActions: CalendarActions;
}

/** What is to do on the chosen day, and what was done. */
export const DayActions = observer(function DayActions({ date, actions, calendarActions }: DayActionsProps) {
  const navigation = useNavigation<Navigation>();
  const { hud, change } = useActionChange(calendarActions);
  const sections = sectionsOf(actions);
  const isToday = date === clock.today;
  const hasOpen = sections.some(({ state }) => state === 'active');

  const punch = ({ action, term }: ActionWithTerm) =>
    action.state === 'expired'
      ? change('补卡', () => calendarActions.expiredFinish(action.id))
      : change('打卡', () => checkIn(calendarActions, action, term.actions?.actionInfo));

  return (
    <>
      <Hud ref={hud} />
      <ScrollView contentContainerStyle={styles.content}>
        {isToday && !hasOpen && <SectionHeading title="今日待办" hasRecords={!sections.length} />}
        {sections.map(({ state, title, note, actions }) => (
          <View key={state} style={styles.section}>
            <SectionHeading title={title} note={note} hasRecords={state === 'active'} />
            {actions.map((each) => (
              <ActionRow
                key={each.action.id || each.action.type}
                {...each}
                onOpen={() => openAction({ navigation, calendarActions }, each.action, each.term)}
                onEdit={() => navigation.navigate('EditActionScreen', { action: each.action, actionTerm: each.term })}
                onCheckIn={() => void punch(each)}
                onDelete={() => void change('删除', () => calendarActions.remove(each.action))}
              />
            ))}
          </View>
        ))}
        {!sections.length && <NoActions />}
      </ScrollView>
    </>
  );
});

const NoActions = () => (
  <View style={styles.empty}>
    <CalendarEmpty width={180} />
    <Title2TextV2 color="white50" style={styles.text}>
      你这一天没有行动喔
    </Title2TextV2>
    <HeadTextV2 color="white30" style={styles.text}>
      去做点自己感兴趣的事情吧～
    </HeadTextV2>
  </View>
);

const styles = StyleSheet.create({
  content: { flexGrow: 1, padding: 16, paddingTop: 4 },
  section: { gap: 12 },
  empty: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 8, paddingBottom: 32 },
  text: { textAlign: 'center' },
});

/*
 * Shows the plan of the `office_habit` journey. The model loads it when the screen appears,
 * LoadGuard follows the state of that loading and can start it again, and the entries are then
 * split by section for PlanCalendarEntry. Presses come back through handlersOf, which maps action
 * names to navigation.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { LoadGuard } from '../../../common/components/placeholders/LoadGuard';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { NoteEntry } from '../../../health_data/notes/UserNote';
import type { Navigation, ScreenProps } from '../../../navigation/routeTypes';
import { DefaultResourceFactory } from '../../calendar/shared/notes/DefaultResourceFactory';
import { PlanCalendarEntry } from '../../calendar/shared/notes/PlanCalendarEntry';
import type { PlannedAction } from '../../calendar/shared/notes/planEntry';

/** What the buttons of the plan do, by the server's names. */
function handlersOf(navigation: Navigation) {
  // Only the kind `once` leads to the disposable screen; any other, also a missing one, leads to
  // the persistent one. The goal of the action is passed on as its `target`, replacing one it may
  // have. Without a detail entry the screen gets at least the id.
  function open(kind: string | undefined, action: PlannedAction, detail?: NoteEntry) {
    const params = { action: { ...action, target: action.goal }, detail: detail?.json ?? { id: action.id } };
    navigation.navigate(kind === 'once' ? 'DisposableJourneyAction' : 'PersistentJourneyAction', params);
  }
  // Each id becomes a handler with a prefix, so `jogging` is reached as `start_jogging`. All of
  // them share `open`, which tells them apart by the action it is given.
  const actions = ['drink_water', 'shoulder_arm_stretch', 'skipping_rope', 'supply_vc', 'jogging'];
  return {
    start_urine: () => navigation.navigate('HealthTest'),
    goto_urine_list: () => navigation.navigate('TestReports'),
    ...Object.fromEntries(actions.map((id) => [`start_${id}`, open])),
  };
}

/** The plan of the journey for people who sit all day. */
function CalendarPlan({ navigation, journeyManager }: ScreenProps<'CalendarPlan'> & FromAppContext<'journeyManager'>) {
  const { colors } = useTheme();
  const model = journeyManager.getModel('office_habit');
  // `void` keeps the result of loadPlan from being returned, since React would take a returned
  // value for the cleanup of the effect.
  useEffect(() => void model.loadPlan(), [model]);

  // Empty until a plan is there. Of several entries in the section `plan` the last one counts,
  // while those of `action_detail` are all handed over.
  const entries = model.journeyPlan?.entries ?? [];
  return (
    <View style={[styles.screen, { backgroundColor: colors.lightGray }]}>
      <LoadGuard state={model.planState} onRetry={() => model.loadPlan()}>
        <ScrollView contentContainerStyle={styles.content}>
          <View style={styles.sheet}>
            <PlanCalendarEntry
              entry={entries.findLast(({ sectionName }) => sectionName === 'plan')}
              actionDetails={entries.filter(({ sectionName }) => sectionName === 'action_detail')}
              hasPlan={entries.some(({ type }) => type === 'ActionCalendarEntry')}
              resourceFactory={new DefaultResourceFactory({ plan: handlersOf(navigation) })}
            />
          </View>
        </ScrollView>
      </LoadGuard>
    </View>
  );
}

export default withAppContext(['journeyManager'])(CalendarPlan);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flexGrow: 1 },
  sheet: {
    flexGrow: 1,
    marginTop: 12,
    paddingBottom: 20,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: 'white',
  },
});

/*
 * Shows the actions of two days, or a bare week if there is no plan to show. The plan says which
 * actions belong to a day, `actionDetails` says what they are about, and `rowsOf` brings the two
 * together by id. Buttons are left to `PlanRow`, which gets the factory.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, IconNames } from '../../../../common/components/icons/Icon';
import { HeadTextV2, Title2TextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import { observing } from '../../../../common/context/observing';
import { clock } from '../../../../ground/clock';
import { dateOf, mondayOf } from '../../../../ground/dates';
import { anyId } from '../../../../ground/readers';
import type { NoteEntry } from '../../../../health_data/notes/UserNote';
import { Calendar } from './Calendar';
import type { ResourceFactory } from './DefaultResourceFactory';
import { readPlanEntry } from './planEntry';
import { PlanRow } from './PlanRow';

interface PlanCalendarEntryProps {
  /** The plan of a note. */
  entry?: NoteEntry;
  /** Knows what the buttons do. */
  resourceFactory: ResourceFactory;
  hasPlan: boolean;
  /** What the planned actions are about. */
  actionDetails: readonly NoteEntry[];
}

/** What is planned for today and tomorrow. Without a plan, the days of this week. */
export const PlanCalendarEntry = observing(function PlanCalendarEntry(props: PlanCalendarEntryProps) {
  const { entry, resourceFactory, hasPlan, actionDetails } = props;
  // Undefined until a day is pressed; till then the first list goes by `today`.
  const [chosen, setChosen] = useState<string>();
  const today = clock.today;
  // All three are needed: a plan without details also ends here. The `key` below gives a new
  // `Calendar` when the date changes, so that its choice moves on to the new day.
  if (!hasPlan || !entry || !actionDetails.length) {
    return (
      <View style={styles.entry}>
        <Title2TextV2>今日计划</Title2TextV2>
        <Calendar key={today} entry={weekOf(today)} onPress={setChosen} />
        <Nothing text="今日暂无行动" />
      </View>
    );
  }

  // A plan that can't be read counts as empty, and both days show their notice.
  const { plans = [] } = readPlanEntry(entry.json) ?? {};
  function rowsOf(day: string, otherwise: string) {
    const planned = plans.find(({ date }) => date === day);
    if (!planned) return <Nothing text={otherwise} />;
    // Copied first, because `sort` would reorder the list of the plan itself. "done" counts 1 and
    // anything else 0, and equal ones keep their order: done, planned, active becomes planned,
    // active, done.
    const actions = [...(planned.actions ?? [])].sort(
      (one, other) => Number(one.state === 'done') - Number(other.state === 'done'),
    );
    // The place in the key keeps an action that is planned twice on a day apart. `detail` is
    // undefined if no entry has the id.
    return actions.map((action, place) => (
      <PlanRow
        key={`${action.id}/${place}`}
        action={action}
        detail={actionDetails.find(({ json }) => 'id' in json && anyId(json.id) === action.id)}
        resourceFactory={resourceFactory}
      />
    ));
  }
  return (
    <View style={styles.entry}>
      {rowsOf(chosen ?? today, '今日暂无行动')}
      <Title2TextV2 style={styles.heading}>明日行动</Title2TextV2>
      {rowsOf(dateOf(dayjs(today).add(1, 'day')), '明日暂无行动')}
    </View>
  );
});

/**
 * Has the shape that `Calendar` reads: it needs the type "week" and a Monday to start from.
 */
const weekOf = (today: string) => ({ calendar_type: 'week', start_date: mondayOf(today), current_date: today });

function Nothing({ text }: { text: string }) {
  const { colors } = useTheme();
  return (
    <View style={[styles.nothing, { backgroundColor: colors.lightGray }]}>
      <Icon icon={IconNames.CALENDAR_NO} size={14} color="gray50" />
      <HeadTextV2 color="gray50">{text}</HeadTextV2>
    </View>
  );
}

const styles = StyleSheet.create({
  entry: { gap: 12, padding: 16 },
  heading: { marginTop: 12 },
  nothing: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6, minHeight: 76, borderRadius: 12 },
});

/*
 * Joins a week strip with the actions of one day. The strip takes its marks from the statuses of
 * the loaded days, and a press on a date both moves the choice and asks for that day's data. The
 * list below follows the same date, with a guard that can load the days again.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Week, type DayMark } from '../../../common/components/dates/Week';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { LoadGuard } from '../../../common/components/placeholders/LoadGuard';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { clock } from '../../../ground/clock';
import { HEADER_HEIGHT } from '../../../navigation/headerHeight';
import { actionsOn } from '../actionsOn';
import { DayActions } from '../day/DayActions';

const dot = <View style={{ width: 6, height: 6, borderRadius: 3, backgroundColor: '#00DCCA' }} />;

/**
 * Keyed by the status of a day. Any other status, and a day that is not loaded, finds nothing here
 * and stays without a mark.
 */
const marks: Partial<Record<string, DayMark>> = {
  done: { picture: <Icon icon={IconNames.RIGHT} size={12} color="green" />, text: '全部完成' },
  unfinished: { picture: dot, text: '有未完成的行动' },
};

/** A week of the person's actions, and what is to do on the chosen day. */
function CalendarTab({ calendarActions }: FromAppContext<'calendarActions'>) {
  const { colors } = useTheme();
  /** Nothing as long as the person follows today, also over midnight. */
  const [chosen, setChosen] = useState<string | null>(null);
  const date = chosen ?? clock.today;
  const { days, growth } = calendarActions;
  const statuses = new Map(days.map(({ date, status }) => [date, status]));
  const { state, actions } = actionsOn(calendarActions, date);

  function choose(date: string) {
    // Today is kept as null and not as its date: a stored date would hold the screen on yesterday
    // once midnight has passed.
    setChosen(date === clock.today ? null : date);
    calendarActions.ensureData(date);
  }

  // The key gives each date its own `DayActions`, so nothing that it keeps in its state goes over
  // to another day.
  return (
    <View style={[styles.screen, { backgroundColor: colors.dark }]}>
      <View style={styles.week}>
        <Week date={date} onChange={choose} markOf={(day) => marks[statuses.get(day) ?? '']} />
      </View>
      <LoadGuard dark state={state} onRetry={growth.load}>
        <DayActions key={date} date={date} actions={actions} calendarActions={calendarActions} />
      </LoadGuard>
    </View>
  );
}

export default withAppContext(['calendarActions'])(CalendarTab);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  week: {
    paddingTop: HEADER_HEIGHT,
    paddingBottom: 8,
    borderBottomLeftRadius: 20,
    borderBottomRightRadius: 20,
    backgroundColor: 'black',
  },
});

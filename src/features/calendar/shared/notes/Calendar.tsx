/*
 * Draws seven days side by side, from `start_date` on, and reports the one that is pressed. The
 * chosen day is kept here and also passed to `onPress`, so a caller can show something for it
 * without steering the calendar.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { asChosen } from '../../../../common/components/controls/asChosen';
import { CaptionTextV2, Title3TextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import { dateOf } from '../../../../ground/dates';

/**
 * The place in the list is also the number of days after `start_date`: 周三 has place 2 and gets the
 * start plus two days. The names are right only if the start is a Monday.
 */
const NAMES = ['周一', '周二', '周三', '周四', '周五', '周六', '周日'];

interface CalendarProps {
  entry: {
    /** Only a "week" has days to choose from. */
    calendar_type?: string;
    /** A Monday. Dates are "YYYY-MM-DD". */
    start_date?: string;
    /** Today, as the note has it. */
    current_date?: string;
  };
  /**
   * Gets the day in the same "YYYY-MM-DD" form, also when the day was chosen already.
   */
  onPress?: (date: string) => void;
}

/** The seven days of a note. */
export function Calendar({ entry: { calendar_type, start_date, current_date }, onPress }: CalendarProps) {
  const { colors } = useTheme();
  // Read at the first render only. A caller that wants the choice to start anew gives another
  // `key`, as `PlanCalendarEntry` does with the date of today.
  const [chosen, setChosen] = useState(current_date);
  // Stands after the hooks, which must run in the same order at each render.
  if (calendar_type !== 'week' || !start_date) return null;

  return (
    <View style={styles.week}>
      {NAMES.map((name, place) => {
        // `add` returns a new date and carries over the end of a month: after the 29th and 30th of
        // a month with 30 days comes "01".
        const day = dayjs(start_date).add(place, 'day');
        const date = dateOf(day);
        const isChosen = date === chosen;
        const isToday = date === current_date;
        // For days that aren't chosen; on the chosen day white and `main` take its place, even if
        // it is today.
        const color = isToday ? 'main' : 'gray35';
        return (
          <Pressable
            key={name}
            accessibilityRole="button"
            accessibilityLabel={`${isToday ? '今天' : name}，${day.format('M月D日')}`}
            {...asChosen(isChosen)}
            style={[styles.day, isChosen && { backgroundColor: colors.main }]}
            onPress={() => {
              setChosen(date);
              onPress?.(date);
            }}
          >
            <CaptionTextV2 color={isChosen ? 'white' : color}>{isToday ? '今天' : name}</CaptionTextV2>
            <View style={[styles.disc, isChosen && styles.white]}>
              <Title3TextV2 color={isChosen ? 'main' : color}>{day.format('DD')}</Title3TextV2>
            </View>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  week: { flexDirection: 'row' },
  day: { flex: 1, alignItems: 'center', gap: 6, paddingTop: 10, paddingBottom: 6, borderRadius: 22 },
  disc: { alignItems: 'center', justifyContent: 'center', minWidth: 32, minHeight: 32, borderRadius: 16 },
  white: { backgroundColor: 'white' },
});

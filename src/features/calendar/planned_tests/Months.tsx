/*
 * Draws two months as pages of a carousel, each a grid of weeks whose days show the state of a
 * `HealthPlan`. Only the page turned to is kept here; the selected test, its range and the chosen
 * day live in the plan. The days observe it and send taps back to `onDayPress`, so a move redraws
 * them without any callback to the parent.
 */
import dayjs, { type Dayjs } from 'dayjs';
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';

import { PageCarousel } from '../../../common/components/gestures/PageCarousel';
import { BodyTextV2, HeadTextV2, Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { observing } from '../../../common/context/observing';
import { clock } from '../../../ground/clock';
import { dateOf } from '../../../ground/dates';
import type { HealthPlan } from './HealthPlan';
import { numeralAfter } from './numerals';

/**
 * Begins with Sunday, like `day()` of dayjs, so the index serves both to find today's column and
 * to count on from the Sunday of a row. This needs a dayjs locale whose weeks start on Sunday.
 */
const DAY_NAMES = ['日', '一', '二', '三', '四', '五', '六'];
const MARGIN = 12;
const ROW_HEIGHT = 42;
/** The name of the month, and those of the days. */
const HEAD_HEIGHT = 68;

/** This month and the next one, with the planned tests. */
export const Months = observing(function Months({ plan }: { plan: HealthPlan }) {
  const width = useWindowDimensions().width - 2 * MARGIN;
  const [page, setPage] = useState(0);
  // Has to be the first of the month, because `weeksOf` takes its weekday as the number of cells
  // before it.
  const thisMonth = dayjs(clock.today).startOf('month');
  const months = [thisMonth, thisMonth.add(1, 'month')];
  // Both pages get the height of the longer month, so turning does not change the layout: with 5
  // and 6 rows it is 68 + 42 * 6 = 320.
  const height = HEAD_HEIGHT + ROW_HEIGHT * Math.max(...months.map((month) => weeksOf(month).length));

  const date = plan.selected?.date;
  // Turns to the month of a newly selected test, or of one whose date changed. Depending on the
  // date alone leaves a page turned by hand as it is, and letting go of a test turns nothing.
  useEffect(() => {
    if (date) setPage(dayjs(date).isSame(clock.today, 'month') ? 0 : 1);
  }, [date]);

  return (
    <View style={styles.months}>
      <PageCarousel width={width} height={height} loop={false} page={page} onTurn={setPage}>
        {months.map((month) => (
          <Month key={month.month()} month={month} plan={plan} />
        ))}
      </PageCarousel>
    </View>
  );
});

/** The Sundays with which its rows begin. */
function weeksOf(month: Dayjs) {
  const first = month.startOf('week');
  // The cells before the first count as well: 31 days from a Friday make (5 + 31) / 7, so 6 rows,
  // while 28 days from a Sunday fit into 4.
  const count = Math.ceil((month.day() + month.daysInMonth()) / 7);
  return Array.from({ length: count }, (_, week) => first.add(week, 'week'));
}

const Month = observing(function Month({ month, plan }: { month: Dayjs; plan: HealthPlan }) {
  const today = dayjs(clock.today).day();
  return (
    <>
      <Title3TextV2 role="heading" style={styles.name}>{`${numeralAfter(month.month())}月`}</Title3TextV2>
      <View style={styles.week} aria-hidden>
        {DAY_NAMES.map((name, day) => (
          <BodyTextV2 key={name} color={day === today ? 'gray35' : 'gray70'} style={styles.dayName}>
            {day === today ? '今' : name}
          </BodyTextV2>
        ))}
      </View>
      {weeksOf(month).map((sunday) => (
        <View key={dateOf(sunday)} style={styles.week}>
          {DAY_NAMES.map((name, day) => (
            <Day key={name} day={sunday.add(day, 'day')} month={month} plan={plan} />
          ))}
        </View>
      ))}
    </>
  );
});

const Day = observing(function Day({ day, month, plan }: { day: Dayjs; month: Dayjs; plan: HealthPlan }) {
  const { colors } = useTheme();
  const date = dateOf(day);
  const { requestBtn: isEditing, selected } = plan;
  // While a test is selected, `markedDates` holds only that one, on the day chosen for it, so the
  // dot follows the taps.
  const hasTest = plan.markedDates.includes(date);
  // Outside editing both ends stay undefined, and no band is drawn.
  const [first, last] = (isEditing && selected?.range) || [];
  // Dates are compared as text, as in `HealthPlan`, which needs a form that sorts by time, such as
  // 2024-05-09.
  const isInRange = Boolean(first && last && first <= date && date <= last);
  // While editing, faint means that the test can't go there; otherwise it means a day of a
  // neighbouring month. The band can cover faint days: with a range from the 3rd to the 9th and
  // today the 5th, the 3rd and 4th lie in it but are past.
  const isFaint = isEditing ? !plan.canMoveTo(date) : !day.isSame(month, 'month');
  const label = [day.format('M月D日'), hasTest && '检测', plan.canMoveTo(date) && '可选择'];
  return (
    <Pressable
      accessibilityRole={isEditing ? 'button' : 'text'}
      accessibilityLabel={label.filter(Boolean).join('，')}
      style={styles.day}
      onPress={isEditing ? () => plan.onDayPress(date) : undefined}
    >
      {isInRange && (
        <View
          style={[
            styles.band,
            { backgroundColor: colors.main },
            date === first && styles.bandStart,
            date === last && styles.bandEnd,
          ]}
        />
      )}
      <HeadTextV2 color={hasTest ? 'main' : isFaint ? 'gray35' : 'gray'} style={styles.number}>
        {day.date()}
      </HeadTextV2>
      <View style={[styles.dot, hasTest && { backgroundColor: colors.main }]} />
    </Pressable>
  );
});

/**
 * The heights here must add up to `HEAD_HEIGHT` and `ROW_HEIGHT`, from which the carousel's height
 * is reckoned: 40 for the name leaves 28 for the day names. The dot takes its room on days without
 * a test too, so the numbers stay level.
 */
const styles = StyleSheet.create({
  months: { marginHorizontal: MARGIN },
  name: { height: 40, lineHeight: 40, textAlign: 'center' },
  week: { flexDirection: 'row' },
  dayName: { flex: 1, height: HEAD_HEIGHT - 40, textAlign: 'center' },
  day: { flex: 1, alignItems: 'center', justifyContent: 'center', height: ROW_HEIGHT },
  band: { position: 'absolute', top: 2, right: 0, bottom: 2, left: 0, opacity: 0.14 },
  bandStart: { left: 4, borderTopLeftRadius: 12, borderBottomLeftRadius: 12 },
  bandEnd: { right: 4, borderTopRightRadius: 12, borderBottomRightRadius: 12 },
  number: { fontVariant: ['tabular-nums'] },
  dot: { width: 6, height: 6, marginTop: 1, borderRadius: 3 },
});

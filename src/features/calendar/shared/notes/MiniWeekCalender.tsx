/*
 * Draws a row of days, each with the short name of its weekday above a mark for its status. The
 * days come in the order of `data`, and their dates serve as keys, so no date may occur twice.
 */
import { StyleSheet, View } from 'react-native';

import { Icon, IconNames } from '../../../../common/components/icons/Icon';
import { CaptionTextV2 } from '../../../../common/components/text/typography';

/**
 * Starts with Monday, hence `weekday - 1` below: 1 gives 一 and 7 gives 日.
 */
const NAMES = ['一', '二', '三', '四', '五', '六', '日'];

interface MiniWeekCalenderProps {
  data: {
    /** `weekday` is 1 on a Monday. */
    days: readonly { date: string; status: string; weekday: number }[];
  };
}

/** How a week of tests went, in one line. */
export const MiniWeekCalender = ({ data }: MiniWeekCalenderProps) => (
  <View style={styles.week}>
    {data.days.map(({ date, status, weekday }) => (
      <View key={date} style={styles.day}>
        <CaptionTextV2 color="gray50">{NAMES[weekday - 1]}</CaptionTextV2>
        <View style={styles.mark}>
          <Mark status={status} />
        </View>
      </View>
    ))}
  </View>
);

/**
 * Any status but "done" and "expired" gets the dot, and so do these two if `IconNames` has no icon
 * for them.
 */
function Mark({ status }: { status: string }) {
  const finished = status === 'done' && IconNames.finish;
  const missed = status === 'expired' && IconNames.miss;
  if (finished) return <Icon icon={finished} size={16} color="main" />;
  if (missed) return <Icon icon={missed} size={16} color="#BCBCC2" />;
  return <View style={styles.dot} />;
}

const styles = StyleSheet.create({
  week: { flexDirection: 'row', gap: 12 },
  day: { alignItems: 'center', gap: 4 },
  mark: { alignItems: 'center', justifyContent: 'center', width: 16, height: 16 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: '#FDE0AE' },
});

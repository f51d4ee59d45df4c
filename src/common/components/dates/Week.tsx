import dayjs from 'dayjs';
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { clock } from '../../../ground/clock';
import { dateOf } from '../../../ground/dates';
import { MovingView } from '../../../platform/views/Motion';
import { asChosen } from '../controls/asChosen';
import { Button } from '../controls/Button';
import { swipedSideways } from '../gestures/swipeSideways';
import { Icon, IconNames, type IconName } from '../icons/Icon';
import { BodyTextV2, HeadTextV2, Title3TextV2 } from '../text/typography';
import { useTheme } from '../theme';
import { useWeekSwipe } from './useWeekSwipe';

export interface DayMark {
  /** At most 12 px high. */
  picture: ReactNode;
  /** The same in words. */
  text: string;
}

interface WeekProps {
  /** The chosen day, as "YYYY-MM-DD". */
  date: string;
  /** Another week brings its day of the same name. */
  onChange: (date: string) => void;
  /** What stands under a day. */
  markOf?: (date: string) => DayMark | undefined;
}

const DAY_NAMES = ['日', '一', '二', '三', '四', '五', '六'];

/** Seven days to choose from, and to swipe to those before and after them. For dark grounds. */
export const Week = observer(function Week({ date, onChange, markOf = () => undefined }: WeekProps) {
  const chosen = dayjs(date);
  const sunday = chosen.startOf('week');
  const today = dayjs(clock.today);
  const nameOf = (name: string, day: number) => (day === today.day() && today.isSame(chosen, 'week') ? '今' : name);
  const turn = (weeks: number) => onChange(dateOf(chosen.add(weeks, 'week')));
  const { motion, handlers, isSwiping, measure } = useWeekSwipe(dateOf(sunday), turn);

  return (
    <View>
      <View style={styles.month}>
        <TurnButton label="上一周" icon={IconNames.LAST} onPress={() => turn(-1)} />
        <Title3TextV2 color="white">{chosen.format('YYYY年MM月')}</Title3TextV2>
        <TurnButton label="下一周" icon={IconNames.NEXT} onPress={() => turn(1)} />
      </View>
      <View style={styles.days} aria-hidden>
        {DAY_NAMES.map((name, day) => (
          <BodyTextV2 key={name} color={day === chosen.day() ? 'white' : 'white30'} style={styles.name}>
            {nameOf(name, day)}
          </BodyTextV2>
        ))}
      </View>
      <View {...handlers} style={[styles.window, swipedSideways]} onLayout={measure}>
        {/* Letting go after a swipe is no press. */}
        <MovingView motion={motion} style={[styles.weeks, { pointerEvents: isSwiping ? 'none' : 'auto' }]}>
          {[-1, 0, 1].map((weeks) => (
            <View key={weeks} style={[styles.days, styles.week]} aria-hidden={weeks !== 0}>
              {DAY_NAMES.map((name, day) => {
                const shown = dateOf(sunday.add(7 * weeks + day, 'day'));
                return (
                  <Day
                    key={name}
                    date={shown}
                    isChosen={shown === date}
                    mark={markOf(shown)}
                    // Those beside the window wait for their week.
                    disabled={weeks !== 0}
                    onPress={() => onChange(shown)}
                  />
                );
              })}
            </View>
          ))}
        </MovingView>
      </View>
    </View>
  );
});

const TurnButton = ({ label, icon, onPress }: { label: string; icon: IconName; onPress: () => void }) => (
  <Button accessibilityLabel={label} style={styles.turn} onPress={onPress}>
    <Icon icon={icon} size={20} color="white50" />
  </Button>
);

interface DayProps {
  date: string;
  isChosen: boolean;
  mark?: DayMark;
  disabled: boolean;
  onPress: () => void;
}

function Day({ date, isChosen, mark, disabled, onPress }: DayProps) {
  const { colors } = useTheme();
  const day = dayjs(date);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={[`${day.format('M月D日')}星期${DAY_NAMES[day.day()]}`, mark?.text].filter(Boolean).join('，')}
      {...asChosen(isChosen)}
      disabled={disabled}
      style={[styles.day, isChosen && { backgroundColor: colors.white10 }]}
      onPress={onPress}
    >
      <HeadTextV2 color={isChosen ? 'green' : 'white'} style={styles.number}>
        {day.date()}
      </HeadTextV2>
      <View style={styles.mark}>{mark?.picture}</View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  month: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  turn: { minWidth: 44, minHeight: 48 },
  days: { flexDirection: 'row', paddingHorizontal: 8 },
  name: { flex: 1, textAlign: 'center' },
  window: { overflow: 'hidden' },
  weeks: { flexDirection: 'row', left: '-100%', width: '300%' },
  week: { flex: 1, paddingVertical: 4 },
  day: { flex: 1, alignItems: 'center', marginHorizontal: 2, paddingTop: 6, paddingBottom: 8, borderRadius: 12 },
  number: { fontVariant: ['tabular-nums'] },
  mark: { alignItems: 'center', justifyContent: 'center', height: 12 },
});

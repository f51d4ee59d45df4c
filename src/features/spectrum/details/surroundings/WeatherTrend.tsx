/*
 * Lays out the forecast as columns of day name, date, icon, optional state, high and low. Each
 * column fills gaps in its data with defaults, so an incomplete day still takes its place. The
 * names and dates depend on clock.today, which is read while the observer renders, where MobX
 * tracks it.
 */
import dayjs from 'dayjs';
import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Icon } from '../../../../common/components/icons/Icon';
import { BodyTextV2, CaptionTextV2, Title4TextV2 } from '../../../../common/components/text/typography';
import { clock } from '../../../../ground/clock';
import { tableOf } from '../../../../ground/tableOf';
import { colorsOfLevel } from '../../levels';
import type { WeatherDay } from '../../spectrumData';
import { iconOfWeather } from './weatherIcons';

/**
 * Starts with Sunday because dayjs counts the days of the week from 0 for Sunday.
 */
const WEEKDAYS = ['周天', '周一', '周二', '周三', '周四', '周五', '周六'];
const STATES = tableOf({ high: '炎热', low: '寒冷' });

/** The weather day by day, in columns. More than fit can be scrolled to. */
export const WeatherTrend = observer(function WeatherTrend({ days }: { days: readonly WeatherDay[] }) {
  // One day with a known state makes every column reserve the line, which keeps the temperatures
  // level. Without such a day the line is left out altogether.
  const hasStates = days.some(({ state = '' }) => STATES[state]);
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.days}>
      {days.map(({ date, day: { img = 0, temphigh } = {}, night: { templow } = {}, state }, place) => (
        <View key={place} style={styles.day}>
          <Title4TextV2>{nameOf(date)}</Title4TextV2>
          <CaptionTextV2 color="gray50">{dayOf(date ?? clock.today)}</CaptionTextV2>
          <Icon icon={iconOfWeather(img)} size={20} style={styles.icon} />
          {hasStates && <State state={state} />}
          <BodyTextV2>{`${temphigh ?? ''}°`}</BodyTextV2>
          <BodyTextV2 color="gray50">{`${templow ?? ''}°`}</BodyTextV2>
        </View>
      ))}
    </ScrollView>
  );
});

/**
 * Gives '3-05' for '2024-03-05', and an empty text for a date that dayjs cannot read.
 */
function dayOf(date: string) {
  const day = dayjs(date);
  return day.isValid() ? day.format('M-DD') : '';
}

/**
 * A day without a date counts as today. An unreadable date is not today and has no weekday either,
 * so its name stays blank.
 */
function nameOf(date?: string) {
  const isToday = !date || dayjs(date).isSame(clock.today, 'day');
  return isToday ? '今天' : WEEKDAYS[dayjs(date).day()];
}

/** An ordinary day keeps its place empty, so that all columns are alike. */
function State({ state = '' }: { state?: string }) {
  // A state outside STATES gets a space, which holds the height of the line, and no coloured
  // ground.
  const { mainColor, lightColor } = colorsOfLevel(state);
  const text = STATES[state];
  return (
    <View style={[styles.state, text !== undefined && { backgroundColor: lightColor }]}>
      <CaptionTextV2 color={mainColor}>{text ?? ' '}</CaptionTextV2>
    </View>
  );
}

const styles = StyleSheet.create({
  days: { flexGrow: 1, gap: 8 },
  day: { flexGrow: 1, alignItems: 'center', minWidth: 36, gap: 2 },
  icon: { marginVertical: 8 },
  state: { paddingHorizontal: 4, marginBottom: 6, borderRadius: 4 },
});

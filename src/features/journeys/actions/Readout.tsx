/*
 * Shows progress against target as figures, a percentage and a bar. The action's `scale` picks the
 * formatter, and a scale without one leaves the figures blank and the bar at 0. As an observer it
 * draws anew whenever the observed values of the action change, such as with a running clock.
 */
import { StyleSheet, View } from 'react-native';

import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { BigDataText, BodyTextV2 } from '../../../common/components/text/typography';
import { observing } from '../../../common/context/observing';
import type { PersistentAction } from './PersistentAction';

/**
 * Minutes are not carried over into hours: 125 seconds give 2’05’’, and 3725 give 62’05’’.
 * Fractions of a second are cut off.
 */
const minutes = (seconds: number) => `${Math.floor(seconds / 60)}’${String(Math.floor(seconds % 60)).padStart(2, '0')}’’`;

/**
 * The cast admits undefined, so a lookup with an unknown scale has to be handled where it is used.
 */
const figures = { time: minutes, quantity: String } as Record<string, ((value: number) => string) | undefined>;

/** How far an action has come. */
export const Readout = observing(function Readout({ action, ink }: { action: PersistentAction; ink: string }) {
  // Chooses only the icon and label. The figures and the unit go by `scale`, so the two can differ
  // for an action that is a drink by its id alone.
  const { isDrink } = action;
  const { scale = '' } = action.detail;
  const figure = figures[scale] ?? (() => '');
  const share = figures[scale] ? action.share : 0;
  // `share` is already cut to hundredths, so 1999 of 2000 stays at 99%. Rounding here only clears
  // up floating point: 100 * 0.29 is 28.999999999999996.
  const percentage = `${Math.round(100 * share)}%`;
  return (
    <View style={styles.readout}>
      <View style={styles.label}>
        <Icon icon={isDrink ? IconNames.JOURNEY_WATER : IconNames.JOURNEY_TIME} size={16} color={ink} />
        <BodyTextV2 color={ink}>{isDrink ? '水量' : '用时'}</BodyTextV2>
      </View>
      <BigDataText color={ink} style={styles.figures}>
        {figure(action.progress)}
        <BodyTextV2 color={ink} style={styles.target}>
          {` / ${figure(action.target)}${scale === 'quantity' ? ' ml' : ''}`}
        </BodyTextV2>
      </BigDataText>
      <View style={styles.row}>
        <BodyTextV2 color={ink}>进度</BodyTextV2>
        <BodyTextV2 color={ink}>{percentage}</BodyTextV2>
      </View>
      <View style={styles.track}>
        <View style={[styles.bar, { width: `${100 * share}%` }]} />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  readout: { gap: 8, paddingTop: 40, paddingHorizontal: 16, paddingBottom: 32 },
  label: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  figures: { fontVariant: ['tabular-nums'] },
  target: { opacity: 0.7 },
  row: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 12 },
  track: { height: 8, borderRadius: 4, overflow: 'hidden', backgroundColor: 'rgba(255,255,255,0.3)' },
  bar: { height: 8, borderRadius: 4, backgroundColor: 'white' },
});

import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TimeScale } from '../../common/components/charts/timeScales';
import type { TimeRange } from '../../common/components/controls/rangeLabel';
import { DeviceWidth } from '../../common/components/edges/deviceSize';
import { BodyTextV2, DataText, DataUnitText } from '../../common/components/text/typography';
import { levelColor } from './chartColors';
import { CountBadge } from './CountBadge';
import { flagOffset, formatFlagTime, type FlagData } from './flagData';

interface SelectionFlagProps {
  data: FlagData;
  /** Of the picked point, in milliseconds. */
  at: number;
  timeScale: TimeScale;
  /** The stretch of time that the chart shows. */
  range: TimeRange;
  /** The chart's. */
  width?: number;
  /** On a dark ground. */
  dark?: boolean;
}

/** Says above a chart what stands at the picked place. */
export function SelectionFlag({
  data: { values, unit, count },
  at,
  timeScale,
  range,
  width = DeviceWidth,
  dark,
}: SelectionFlagProps) {
  const ink = dark ? 'white50' : 'gray70';
  return (
    <View style={styles.row}>
      <View style={{ flexBasis: flagOffset(at, range, width), flexShrink: 1 }} />
      <View accessibilityLabel="所选数值" style={styles.flag}>
        <View style={styles.values}>
          {values.map(({ text, isNormal }, index) => (
            <Fragment key={index}>
              {index > 0 && <DataText color={dark ? 'white50' : 'gray35'}>-</DataText>}
              <DataText color={levelColor(isNormal)}>{text}</DataText>
            </Fragment>
          ))}
          {count && <CountBadge count={count} isNormal={values[0]!.isNormal} />}
          {unit && <DataUnitText color={ink}>{unit}</DataUnitText>}
        </View>
        <BodyTextV2 color={ink}>{formatFlagTime(at, timeScale)}</BodyTextV2>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  // Near the right edge it moves to the left as far as it needs.
  flag: { alignItems: 'flex-start', flexShrink: 0, gap: 4, paddingRight: 16 },
  values: { flexDirection: 'row', alignItems: 'baseline', gap: 6 },
});

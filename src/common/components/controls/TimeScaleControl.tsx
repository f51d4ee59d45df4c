/*
 * Offers time scales by name in a SegmentedControl, translating the scale to an index and a
 * pressed index back to its scale. The order of `timeScales` is that of the segments.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { TIME_SCALES, type TimeScale } from '../charts/timeScales';
import { SegmentedControl } from './SegmentedControl';

interface TimeScaleControlProps {
  timeScales: readonly TimeScale[];
  /**
   * One that is missing from `timeScales` gives index -1, so no segment is selected.
   */
  timeScale: TimeScale;
  onChange: (timeScale: TimeScale) => void;
  tintColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
  segmentStyle?: StyleProp<ViewStyle>;
}

/** Chooses how much time a chart shows at once. */
export const TimeScaleControl = ({ timeScales, timeScale, onChange, containerStyle, ...props }: TimeScaleControlProps) => (
  <SegmentedControl
    {...props}
    values={timeScales.map((scale) => TIME_SCALES[scale].name)}
    selectedIndex={timeScales.indexOf(timeScale)}
    onIndexChange={(index) => onChange(timeScales[index]!)}
    containerStyle={[{ height: 32, width: 80 * timeScales.length, borderRadius: 16 }, containerStyle]}
  />
);

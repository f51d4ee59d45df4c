import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TimeScale } from '../../common/components/charts/timeScales';
import { TimeScaleControl } from '../../common/components/controls/TimeScaleControl';
import { DeviceWidth } from '../../common/components/edges/deviceSize';
import { SafeScrollView } from '../../common/components/lists/SafeScrollView';
import { useTheme } from '../../common/components/theme';
import type { Navigation } from '../../navigation/routeTypes';
import { useHeaderScroll } from '../../navigation/useHeaderScroll';

interface ChartFrameProps {
  navigation: Navigation;
  timeScales: readonly TimeScale[];
  timeScale: TimeScale;
  changeTimeScale: (timeScale: TimeScale) => void;
  /** What the chart says at the moment, above it. */
  headline: ReactNode;
  /** The chart, and what belongs to it. */
  children: ReactNode;
}

/** A screen around one chart. */
export function ChartFrame({ navigation, timeScales, timeScale, changeTimeScale, headline, children }: ChartFrameProps) {
  const { colors } = useTheme();
  return (
    <SafeScrollView {...useHeaderScroll(navigation)} style={styles.screen} contentContainerStyle={styles.content}>
      <TimeScaleControl
        timeScales={timeScales}
        timeScale={timeScale}
        tintColor={colors.gray}
        containerStyle={styles.scales}
        onChange={changeTimeScale}
      />
      <View style={styles.headline}>{headline}</View>
      {children}
    </SafeScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  content: { paddingVertical: 16 },
  scales: { width: DeviceWidth - 48 },
  headline: { justifyContent: 'flex-end', minHeight: 110, paddingBottom: 12 },
});

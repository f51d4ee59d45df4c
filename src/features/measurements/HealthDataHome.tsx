import { Animated, StyleSheet } from 'react-native';

import { LoadGuard } from '../../common/components/placeholders/LoadGuard';
import { HeadlineTextV2 } from '../../common/components/text/typography';
import { withAppContext, type FromAppContext } from '../../common/context/withAppContext';
import { NAVIGATION_TOP_AREA_HEIGHT } from '../../navigation/headerHeight';
import type { ScreenProps } from '../../navigation/routeTypes';
import { useHeaderScroll } from '../../navigation/useHeaderScroll';
import { ToiletUrinalysisCover } from '../urinalysis/results/shared/ToiletUrinalysisCover';
import { BloodGlucoseCover } from './blood_glucose/BloodGlucoseCover';
import { BloodPressureCover } from './blood_pressure/BloodPressureCover';
import { BodyMeasurementsCover } from './body_measurements/BodyMeasurementsCover';

/** A card for each kind of health data. */
const covers = [ToiletUrinalysisCover, BloodPressureCover, BloodGlucoseCover, BodyMeasurementsCover];

type HealthDataHomeProps = FromAppContext<'healthDataManager'> & ScreenProps<'HealthDataHome'>;

function HealthDataHome({ healthDataManager, navigation }: HealthDataHomeProps) {
  const { state, loadForReady } = healthDataManager;
  const scrollProps = useHeaderScroll(navigation);

  if (state !== 'loaded') return <LoadGuard state={state} onRetry={loadForReady} />;
  return (
    <Animated.ScrollView {...scrollProps} style={styles.screen} contentContainerStyle={styles.content}>
      <HeadlineTextV2 accessibilityRole="header">数据</HeadlineTextV2>
      {covers.map((Cover, index) => (
        <Cover key={index} navigation={navigation} />
      ))}
    </Animated.ScrollView>
  );
}

export default withAppContext(['healthDataManager'])(HealthDataHome);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  content: { paddingTop: NAVIGATION_TOP_AREA_HEIGHT, paddingHorizontal: 16, paddingBottom: 24 },
});

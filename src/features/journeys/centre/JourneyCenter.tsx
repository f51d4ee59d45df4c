import { StyleSheet, View } from 'react-native';

import { useTheme } from '../../../common/components/theme';
import { JourneyList } from './JourneyList';

/** All journeys, also while the person is on one. */
export default function JourneyCenter() {
  const { colors } = useTheme();
  return (
    <View style={[styles.screen, { backgroundColor: colors.dark }]}>
      <JourneyList />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });

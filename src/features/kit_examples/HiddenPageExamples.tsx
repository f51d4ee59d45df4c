import { useNavigation } from '@react-navigation/native';

import type { Navigation } from '../../navigation/routeTypes';
import { ExampleButton } from './ExampleButton';

/** Whole pages that nothing in the app leads to. */
export function HiddenPageExamples() {
  const navigation = useNavigation<Navigation>();
  return <ExampleButton title="光谱" onPress={() => navigation.navigate('SpectrumExample')} />;
}

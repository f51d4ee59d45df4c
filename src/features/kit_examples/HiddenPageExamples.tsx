import { useNavigation } from '@react-navigation/native';

import type { Navigation } from '../../navigation/routeTypes';
import { ExampleButton } from './ExampleButton';

/** Whole pages that nothing in the app leads to. Their routes stand in `kitExamplesRoutes.web.ts`, and accept no link. */
export function HiddenPageExamples() {
  const navigation = useNavigation<Navigation>();
  return (
    <>
      <ExampleButton title="问候首页" onPress={() => navigation.navigate('GreetingHomeExample')} />
      <ExampleButton title="光谱" onPress={() => navigation.navigate('SpectrumExample')} />
      <ExampleButton title="旅程地图" onPress={() => navigation.navigate('JourneyV4Home')} />
      <ExampleButton title="忙碌的一天" onPress={() => navigation.navigate('JourneyV4Home', { day: 'busy' })} />
      <ExampleButton title="未加入旅程" onPress={() => navigation.navigate('JourneyV4Home', { day: 'notJoined' })} />
    </>
  );
}

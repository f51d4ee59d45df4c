import { AppRegistry, NativeModules } from 'react-native';

import { plainBackgroundWork, type BackgroundWork } from '../backgroundWork';

/** The app's own native code. Without it, the work goes on for as long as Android lets it. */
const { EventsCollection } = NativeModules as { EventsCollection?: { startBackgroundWorks(millis: number): void } };
const plain = plainBackgroundWork();

export const backgroundWork: BackgroundWork = {
  register(name, work) {
    plain.register(name, work);
    AppRegistry.registerHeadlessTask(name, () => work);
  },
  run: (name, millis) => (EventsCollection ? EventsCollection.startBackgroundWorks(millis) : plain.run(name, millis)),
};

import { isDevice } from 'expo-device';
import { NativeEventEmitter, NativeModules } from 'react-native';

import { noBraceletModule, type BraceletModule } from '../braceletModule';
import { SampleBracelet } from '../SampleBracelet';

type NativeModule = Omit<BraceletModule, 'on'> & ConstructorParameters<typeof NativeEventEmitter>[0];

function withEvents(native: NonNullable<NativeModule>): BraceletModule {
  const emitter = new NativeEventEmitter(native);
  const on: BraceletModule['on'] = (event, listener) => {
    const subscription = emitter.addListener(event, listener);
    return () => subscription.remove();
  };
  // The native module becomes the prototype, so its methods are still found through the new
  // object, while `on` is added without changing the module itself.
  return Object.assign(Object.create(native) as typeof native, { on });
}

const native = NativeModules.LZManager as NativeModule | undefined;

/** An emulator has no Bluetooth, so it gets a bracelet of its own. */
export const bracelets = !isDevice ? new SampleBracelet() : native ? withEvents(native) : noBraceletModule;

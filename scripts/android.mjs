// The app on an Android phone or emulator, against a simulator of its own. Needs the Android tools.
import { installPackages, runTogether, simulator } from './setup.mjs';

installPackages();
runTogether(simulator, {
  args: ['node_modules/expo/bin/cli', 'run:android'],
  env: { EXPO_PUBLIC_API_ENDPOINT: process.env.API_ENDPOINT ?? '' },
});

// The app on an Android phone or emulator, against a simulator of its own. Needs the Android tools. `-- --variant release`
// makes a release, and BUILD_APP=kyv_device_tool the device test tool.
import { runExpo } from './build.mjs';
import { installPackages, runTogether, simulator } from './setup.mjs';

installPackages();
const wishes = process.argv.slice(2);
const environment = wishes.includes('release') ? 'release' : 'debug';
const env = {
  EXPO_PUBLIC_API_ENDPOINT: process.env.API_ENDPOINT ?? '',
  EXPO_PUBLIC_BUILD_APP: process.env.BUILD_APP ?? '',
  EXPO_PUBLIC_BUILD_ENVIRONMENT: process.env.BUILD_ENVIRONMENT || environment,
};
// By itself, Expo makes the native project once, and then leaves out what changes in app.json.
console.log('Updating the Android project …');
runExpo(['prebuild', '-p', 'android', '--no-install'], { env });
runTogether(simulator, {
  args: ['--require', './scripts/android/localBundler.js', 'node_modules/expo/bin/cli', 'run:android', ...wishes],
  env,
});

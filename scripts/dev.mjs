// The app with hot reload, against a simulator of its own.
import { installPackages, runTogether, simulator } from './setup.mjs';

installPackages();
runTogether(simulator, {
  args: ['node_modules/expo/bin/cli', 'start', '--web', '--port', '8081'],
  env: { EXPO_PUBLIC_API_ENDPOINT: `http://localhost:${process.env.PORT ?? 8080}` },
});

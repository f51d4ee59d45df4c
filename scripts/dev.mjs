// The app with hot reload, against a simulator of its own. Both serve this machine only; `npm run dev -- --lan` gives the
// sources to the whole network.
import { installPackages, runTogether, simulator } from './setup.mjs';

installPackages();
const reach = process.argv.length > 2 ? process.argv.slice(2) : ['--localhost'];
runTogether(simulator, {
  args: ['node_modules/expo/bin/cli', 'start', '--web', '--port', '8081', ...reach],
  env: { EXPO_PUBLIC_API_ENDPOINT: `http://localhost:${process.env.PORT ?? 8080}` },
});

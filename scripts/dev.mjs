// What `npm start` shows, with hot reload. Both servers serve this machine only; `npm run dev -- --lan` gives the sources to
// the whole network.
import { installPackages, runTogether, simulator } from './setup.mjs';

installPackages();
const port = Number(process.env.PORT || 8080);
const bundlerPort = String(port + 1);
const reach = process.argv.length > 2 ? process.argv.slice(2) : ['--localhost'];
runTogether(
  { ...simulator, env: { BUNDLER_PORT: bundlerPort } },
  {
    args: ['node_modules/expo/bin/cli', 'start', '--port', bundlerPort, ...reach],
    env: { EXPO_PUBLIC_API_ENDPOINT: `http://127.0.0.1:${port}` },
  },
);

import { startSimulator } from './startSimulator';
import { DEMO } from './world/addDemoAccount';

const port = Number(process.env.PORT || 8080);
const host = process.env.HOST || '127.0.0.1';
const bundlerPort = Number(process.env.BUNDLER_PORT);

startSimulator({ port, host, bundlerPort }).then(
  ({ url }) => {
    console.log(`The app:     ${url}`);
    console.log(`In a phone:  ${url}/phone`);
    console.log(`Sign in there as ${DEMO}; the code arrives by SMS, beside the phone.`);
  },
  (error: NodeJS.ErrnoException) => {
    const isTaken = error.code === 'EADDRINUSE';
    console.error(isTaken ? `Port ${port} is in use: end what runs there, or name another one in PORT.` : error.message);
    process.exitCode = 1;
  },
);

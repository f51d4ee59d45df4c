// Starts the simulator with the app, installing and building what is missing.
import { build } from './build.mjs';
import { installPackages, runTogether, simulator } from './setup.mjs';

installPackages();
build();
runTogether(simulator);

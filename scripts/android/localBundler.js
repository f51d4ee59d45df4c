// Loaded into `expo run:android`, which lacks the `--localhost` of `expo start`: its bundler would give the sources to the
// whole network. Phones reach it through the Android tools.
const { Server } = require('node:net');

const { listen } = Server.prototype;
Server.prototype.listen = function (port, host = '127.0.0.1', ...more) {
  return listen.call(this, port, host, ...more);
};

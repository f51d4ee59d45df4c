import { request as ask, type IncomingMessage, type ServerResponse } from 'node:http';
import { connect } from 'node:net';
import { pipeline, type Duplex } from 'node:stream';

/** Makes the app from its sources for `npm run dev`. Reached through the simulator, the app has the phone page around it. */
export class Bundler {
  constructor(private readonly port: number) {}

  passRequest(request: IncomingMessage, response: ServerResponse) {
    const { method, url: path, headers } = request;
    const asked = ask({ host: 'localhost', port: this.port, method, path, headers }, (answer) => {
      response.writeHead(answer.statusCode!, answer.headers);
      pipeline(answer, response, () => {});
    });
    asked.on('error', () => response.writeHead(502).end('The bundler does not answer. Is it still starting?'));
    request.pipe(asked);
  }

  /** One of the lines on which it tells of changed sources. */
  passLine({ url, rawHeaders }: IncomingMessage, line: Duplex, head: Buffer) {
    const bundler = connect(this.port, 'localhost');
    const fields = rawHeaders.map((text, place) => text + (place % 2 ? '\r\n' : ': '));
    bundler.write(`GET ${url} HTTP/1.1\r\n${fields.join('')}\r\n`);
    bundler.write(head);
    pipeline(line, bundler, line, () => {});
  }
}

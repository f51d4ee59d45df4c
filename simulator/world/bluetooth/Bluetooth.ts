import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';

import { WebSocketServer, type WebSocket } from 'ws';

import type { Advertisement, Characteristic, CharacteristicValue } from '../../../src/platform/bluetooth';
import type { World } from '../World';

export const AIR = '/simulator/bluetooth/';
const ADVERTISE_EVERY_MS = 200;

/** The device's end of a link. */
export interface Link {
  send(value: CharacteristicValue): void;
  /** As if one had gone too far away. */
  drop(): void;
}

/** Without a value, the phone wants to hear what the device says there. */
export type PhoneMessage = Characteristic & Partial<CharacteristicValue>;

export interface BluetoothDevice {
  readonly address: string;
  /** What it says of itself. Nothing while it is off or too far away: then it takes no link either. */
  readonly advertisement?: Omit<Advertisement, 'id'>;
  /** Whether it takes this link; the phone waits for the answer. */
  admits(): Promise<boolean>;
  /** Gives what listens to the phone. */
  serve(link: Link): (message: PhoneMessage) => void;
}

/** The air between the phone and the devices around it. No lost network reaches it. */
export class Bluetooth implements World {
  readonly routes = [];
  readonly devices: BluetoothDevice[] = [];
  private readonly server = new WebSocketServer({ noServer: true });

  drop() {
    this.server.clients.forEach((client) => client.terminate());
  }

  /** A phone begins to listen around ("scan"), or wants to talk to a device. */
  async accept(request: IncomingMessage, line: Duplex, head: Buffer) {
    line.on('error', () => line.destroy()); // the phone went away meanwhile
    const id = decodeURIComponent(request.url!.slice(AIR.length));
    if (id === 'scan') return this.server.handleUpgrade(request, line, head, (phone) => this.advertise(phone));
    const device = this.devices.find(({ address, advertisement }) => address === id && advertisement);
    if (!(await device?.admits())) return line.end('HTTP/1.1 404 Nobody answers\r\n\r\n');
    if (!line.destroyed) this.server.handleUpgrade(request, line, head, (phone) => connect(phone, device!));
  }

  private advertise(phone: WebSocket) {
    const round = () =>
      this.devices.forEach(({ address: id, advertisement }) => {
        if (advertisement) phone.send(JSON.stringify({ id, ...advertisement } satisfies Advertisement));
      });
    round();
    const rounds = setInterval(round, ADVERTISE_EVERY_MS);
    phone.on('close', () => clearInterval(rounds));
  }
}

function connect(phone: WebSocket, device: BluetoothDevice) {
  const listen = device.serve({
    send: (value) => phone.send(JSON.stringify(value)),
    drop: () => phone.terminate(),
  });
  phone.on('message', (text) => listen(JSON.parse(String(text))));
}

import {
  asOnAndroid,
  type Advertisement,
  type Bluetooth,
  type BluetoothLink,
  type BluetoothLinkListener,
  type BluetoothState,
  type CharacteristicValue,
} from './bluetooth';
import { phone } from './phone';
import type { PhoneWebSocket, WebSockets } from './webSockets';

const SCAN = 'scan';

/**
 * For phones that are none: the devices around them live in the simulator, to which a socket stands for each scan and each
 * link. Whoever stops listening, or hangs up, closes it.
 */
export class SimulatedBluetooth implements Bluetooth {
  /** What the person answers when the app asks for Bluetooth. */
  answer = async () => true;

  private readonly stateListeners = new Set<(state: BluetoothState) => void>();
  /** Each with the device at its other end, or `SCAN`. */
  private readonly sockets = new Map<PhoneWebSocket, string>();

  constructor(
    private readonly server: string,
    private readonly webSockets: WebSockets,
    public state: BluetoothState = 'on',
  ) {}

  get isScanning() {
    return [...this.sockets.values()].includes(SCAN);
  }

  /** The ids of the devices that the app is connected with, or tries to be. */
  get links() {
    return [...this.sockets.values()].filter((end) => end !== SCAN);
  }

  turn(state: BluetoothState) {
    if (state === this.state) return;
    this.state = state;
    if (state !== 'on') this.sockets.forEach((_, socket) => socket.close());
    this.stateListeners.forEach((listener) => listener(state));
  }

  onStateChange(listener: (state: BluetoothState) => void) {
    this.stateListeners.add(listener);
    return () => void this.stateListeners.delete(listener);
  }

  async enable() {
    if (!(await this.answer())) throw new Error('The person wants no Bluetooth');
    this.turn('on');
  }

  scan(onAdvertisement: (advertisement: Advertisement) => void, end: AbortSignal) {
    return this.listen((sent) => onAdvertisement(phone.platformName === 'android' ? asOnAndroid(sent) : sent), end);
  }

  /** The advertisements as the devices send them. */
  async listen(onAdvertisement: (advertisement: Advertisement) => void, end: AbortSignal) {
    const socket = await this.open(SCAN, onAdvertisement);
    if (end.aborted) socket.close();
    end.addEventListener('abort', () => socket.close());
  }

  async connect(id: string, { onValue, onEnd }: BluetoothLinkListener): Promise<BluetoothLink> {
    const socket = await this.open(id, onValue, onEnd);
    const send = async (value: Partial<CharacteristicValue>) => socket.send(JSON.stringify(value));
    return { startNotification: send, write: send, disconnect: () => socket.close() };
  }

  /** Completes when the other end has answered. */
  private open<Message>(end: string, onMessage: (message: Message) => void, onEnd = () => {}) {
    return new Promise<PhoneWebSocket>((resolve, reject) => {
      if (this.state !== 'on') return reject(new Error('Bluetooth is off'));
      let isOpen = false;
      const socket = this.webSockets.open(`${this.server.replace(/^http/, 'ws')}/simulator/bluetooth/${end}`, {
        onOpen() {
          isOpen = true;
          resolve(socket);
        },
        onMessage: (text) => onMessage(JSON.parse(text)),
        onClose: () => {
          this.sockets.delete(socket);
          if (isOpen) onEnd();
          else reject(new Error('Nobody answers'));
        },
      });
      this.sockets.set(socket, end);
    });
  }
}

import type { TPDeviceInfo } from '../../../src/features/measuring_devices/TPDevice';
import { collection, done, Refusal, resource } from '../../server/answers';
import { anyone, signedIn } from '../../server/routes';
import type { Simulator } from '../../Simulator';
import type { Account } from '../Accounts';
import { perAccount, type World } from '../World';
import { Meter } from './Meter';
import { Scale } from './Scale';

const DEVICES = '/api/health_center/users/:uid/third_party_devices';

const makes: Record<string, { name: string; brand: string }> = {
  tsec_fat_scale: { name: '体脂秤', brand: '澜栖' },
  ic_fat_scale: { name: '智能体脂秤', brand: '澜栖' },
  sphygmomanometer: { name: '血压仪', brand: '安心测' },
  lz_bracelet: { name: '手环', brand: 'Band' },
};

/** The scale and the blood-pressure meter beside the phone, and whose account has which devices. */
export class MeasuringDevices implements World {
  readonly scale = new Scale('C8:0B:12:34:56:78');
  readonly meter = new Meter('D4:36:39:7B:10:2E', 'AES-U181', () => this.show());
  readonly of = perAccount((): TPDeviceInfo[] => []);

  readonly routes = [
    signedIn(`GET ${DEVICES}`, ({ account }) => collection(this.of(account.uid))),

    signedIn(`POST ${DEVICES}/:id`, ({ account, params: { id }, body }) => {
      if (this.of(account.uid).some((device) => device.id === id)) throw new Refusal(409, 'Conflict', `${id} is bound already`);
      return resource(this.bind(account.uid, id, body));
    }),

    signedIn(`PUT ${DEVICES}/:id`, ({ account, params, body }) => {
      Object.assign(this.find(account, params.id), body);
      return done;
    }),

    signedIn(`DELETE ${DEVICES}/:id`, ({ account, params }) => {
      const devices = this.of(account.uid);
      devices.splice(devices.indexOf(this.find(account, params.id)), 1);
      return done;
    }),

    // From the phone page, where somebody stands in the bathroom.
    anyone('POST /simulator/scale', ({ body: { weight, isBarefoot } }) => {
      this.scale.stepOn({ weight: Number(weight), resistance: isBarefoot ? 512 : 0 });
      return done;
    }),

    anyone('POST /simulator/meter', ({ body: { isOn, outcome } }) => {
      this.meter.outcome = outcome as Meter['outcome'];
      this.meter.isOn = Boolean(isOn);
      return done;
    }),
  ];

  constructor(private readonly simulator: Simulator) {}

  /** `id` begins with the kind and a dot. */
  bind(uid: string, id: string, fields: Partial<TPDeviceInfo> = {}) {
    const devices = this.of(uid);
    const sn = `2025${String(devices.length + 1).padStart(6, '0')}`;
    const device = { id, type: 'third_party_device', sn, ...makes[id.split('.')[0]!], ...fields };
    devices.push(device);
    return device;
  }

  fillDemoAccount({ uid }: Account) {
    this.simulator.bluetooth.devices.push(this.scale, this.meter);
    this.bind(uid, 'tsec_fat_scale.C8:B:12:34:56:78', { mac: 'C8:B:12:34:56:78' });
    this.bind(uid, 'ic_fat_scale.A1:B2:C3:D4:E5:F6', { mac: 'A1:B2:C3:D4:E5:F6' });
    this.bind(uid, `sphygmomanometer.${this.meter.name}`);
    this.bind(uid, 'lz_bracelet.C47C8D6A21F0', { mac: 'C4:7C:8D:6A:21:F0' });
    this.show();
  }

  private find({ uid }: Account, id: string) {
    const device = this.of(uid).find((device) => device.id === id);
    if (!device) throw new Refusal(404, 'NotFound', `The account has no ${id}`);
    return device;
  }

  private show() {
    this.simulator.events.show('meter', { isOn: this.meter.isOn });
  }
}

import { collection, done, Refusal, resource } from '../../server/answers';
import { anyone, signedIn } from '../../server/routes';
import type { Toilets } from './Toilets';

/** The toilets of an account: what they report, and who they belong to. */
export function toiletRoutes(toilets: Toilets) {
  /** The one that somebody wants to add. */
  function freeToilet({ id, password, bind_code }: Record<string, unknown>) {
    const toilet = toilets.find(id);
    if (!toilet?.isRegistered) throw new Refusal(404, 'NotFound', `There is no toilet ${String(id)}`);
    if (toilet.owner) throw new Refusal(409, 'Conflict', '设备已绑定其他账号。请用微信扫对方的“访客二维码”，或请对方先删除设备');
    if (toilet.password && toilet.password !== password) throw new Refusal(403, 'Forbidden', '设备密码错误');
    if (bind_code && toilet.bindCode !== bind_code) throw new Refusal(403, 'Forbidden', '绑定码错误');
    return toilet;
  }

  return [
    // From the phone page, where somebody plays the toilet.
    anyone('PUT /simulator/toilets/:id', ({ params, body }) => {
      const { bluetooth = {}, service = {}, ...state } = body;
      const toilet = toilets.find(params.id)!;
      merge(toilet.state, state);
      Object.assign(toilet.bluetooth, bluetooth);
      Object.assign(toilet.service.behaviour, service);
      toilets.show();
      return done;
    }),

    anyone('POST /simulator/toilets/:id/go_on', ({ params }) => {
      toilets.find(params.id)?.tests.forEach((test) => test.goOn?.());
      return done;
    }),

    signedIn('GET /api/health_center/users/:uid/devices', ({ account }) => {
      const list = toilets.ownedBy(account.uid).map((toilet) => toilet.read());
      toilets.show();
      return collection(list);
    }),

    signedIn('POST /api/health_center/users/:uid/devices', ({ account, body }) => {
      const toilet = freeToilet(body);
      if (body.dry_run !== true) toilet.owner = account.uid;
      toilets.keepOneFree();
      return done;
    }),

    signedIn('PUT /api/health_center/users/:uid/devices/:id', ({ account, params, body: { name } }) => {
      if (typeof name !== 'string' || !name.trim()) throw new Refusal(400, 'InvalidParameter', '设备名称无效');
      toilets.of(account.uid, params.id).state.name = name;
      return done;
    }),

    signedIn('GET /api/health_center/users/:uid/devices/:id/wxqr', ({ account, params, query }) => {
      const { state, visitorToken } = toilets.of(account.uid, params.id);
      if (query.serial_number !== state.serial_number) throw new Refusal(400, 'InvalidParameter', '序列号无效');
      return resource({ url: `https://www.lanqi.example/visit?token=${visitorToken}` });
    }),

    signedIn('DELETE /api/health_center/users/:uid/devices/:id', ({ account, params }) => {
      toilets.of(account.uid, params.id).owner = undefined;
      return done;
    }),
  ];
}

/** Changes only the fields that are named, however deep they lie. */
function merge(target: object, changes: object) {
  for (const [name, value] of Object.entries(changes)) {
    const old: unknown = Reflect.get(target, name);
    if (old instanceof Object && value instanceof Object) merge(old, value);
    else Reflect.set(target, name, value);
  }
}

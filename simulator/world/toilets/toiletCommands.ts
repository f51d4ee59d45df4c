import { randomUUID } from 'node:crypto';

import type { AutoTestTime, UrineTestItem } from '../../../src/features/toilets/toiletRecords';
import { clock } from '../../clock';
import { collection, done, Refusal, resource, type Answer } from '../../server/answers';
import { signedIn, type Call, type ParameterNames } from '../../server/routes';
import type { Toilet } from './Toilet';
import type { Toilets } from './Toilets';

interface BoundTests {
  test_items?: UrineTestItem[];
}

/** What an account's phone tells one of its toilets. */
export function toiletCommands(toilets: Toilets) {
  const command = <Path extends string>(
    method: string,
    path: Path,
    answer: (toilet: Toilet, call: Call<ParameterNames<Path>> & { uid: string }) => Answer,
  ) =>
    signedIn(`${method} /api/health_center/devices/:id/${path}`, (call) => {
      const { uid } = call.account;
      const { id } = call.params as Record<'id', string>;
      return answer(toilets.of(uid, id), { ...call, uid } as Parameters<typeof answer>[1]);
    });

  /** Changes and removes what the paired reader starts tests with: a key, or a finger. */
  const bound = (path: string, find: (toilet: Toilet, id: string) => [BoundTests[], BoundTests | undefined]) => {
    const found = (toilet: Toilet, id: string) => {
      const [entries, entry] = find(toilet, id);
      if (!entry) throw new Refusal(404, 'NotFound', 'The reader knows of no such thing');
      return { entries, entry };
    };
    return [
      command('PUT', `${path}/:entry`, (toilet, { params, body }) => {
        found(toilet, params.entry).entry.test_items = body.test_items as UrineTestItem[];
        return done;
      }),
      command('DELETE', `${path}/:entry`, (toilet, { params }) => {
        const { entries, entry } = found(toilet, params.entry);
        entries.splice(entries.indexOf(entry), 1);
        return done;
      }),
    ];
  };

  return [
    command('GET', 'password', ({ password }) => resource({ has_password: Boolean(password) })),

    command('PUT', 'password', (toilet, { body: { new_password } }) => {
      toilet.password = String(new_password ?? '');
      return done;
    }),

    command('POST', 'messages', (toilet, { body: { type, content } }) => {
      toilet.receive(String(type), Object(content));
      return done;
    }),

    command('POST', 'start_urinalysis_actions', (toilet, { uid, body: { box_index, report_types, dipstick_type } }) => {
      const item = toilet.itemFor(report_types, dipstick_type);
      return resource(toilet.start({ uid, type: 'urinalysis', boxIndex: (box_index as number | null) ?? undefined, item }));
    }),

    command('GET', 'start_urinalysis_actions', (toilet) => {
      toilet.catchUp();
      return collection(toilet.startActions);
    }),

    command('POST', 'start_ecg_actions', (toilet, { uid }) => resource(toilet.start({ uid, type: 'ecg' }))),

    command('PUT', 'auto_testing/status', ({ state }, { body }) => {
      state.is_auto_testing = body.is_auto_testing === true;
      return done;
    }),

    command('PUT', 'auto_testing/time', ({ state }, { uid, body: { start_time, duration } }) => {
      const wanted = { uid, testing_time: String(start_time), duration: Number(duration) };
      const others = (state.auto_testing_times ?? []).filter((time) => time.uid !== uid);
      if (others.some((time) => overlap(time, wanted))) throw new Refusal(409, 'Conflict', '该时段已被占用');
      state.auto_testing_times = [...others, wanted];
      return done;
    }),

    command('DELETE', 'auto_testing/time', ({ state }, { uid }) => {
      state.auto_testing_times = state.auto_testing_times?.filter((time) => time.uid !== uid);
      return done;
    }),

    command('POST', 'controller_keys', ({ reader: { keys } }, { uid, body }) => {
      const index = Number(body.index);
      if (keys.some((key) => key.index === index)) throw new Refusal(409, 'Conflict', '按键已被绑定');
      keys.push({ index, uid, test_items: body.test_items as UrineTestItem[], created_time: clock.unix() });
      return done;
    }),
    ...bound('controller_keys', ({ reader: { keys } }, id) => [keys, keys.find(({ index }) => String(index) === id)]),

    command('POST', 'fingerprints', ({ reader: { fingerprints } }, { uid, body }) => {
      const { title, pages, test_items } = body as { title: string; pages: number[]; test_items: UrineTestItem[] };
      fingerprints.push({ id: randomUUID(), title, uid, pages, test_items, created_time: clock.unix() });
      return done;
    }),
    ...bound('fingerprints', ({ reader: { fingerprints } }, id) => [
      fingerprints,
      fingerprints.find((fingerprint) => fingerprint.id === id),
    ]),
  ];
}

const minutesOf = (time: string) => Number(time.slice(0, 2)) * 60 + Number(time.slice(2));

function overlap(one: AutoTestTime, other: AutoTestTime) {
  const [start, otherStart] = [minutesOf(one.testing_time), minutesOf(other.testing_time)];
  return start < otherStart + other.duration && otherStart < start + one.duration;
}

import type { Simulator } from '../simulator/startSimulator';
import type { App } from './App';

/** Somebody whose only toilet has a fingerprint reader, and who looks at the page of that toilet. */
export async function openToilet(app: App, server: Simulator, prepare?: (owned: Owned) => void, version: 1 | 2 = 2) {
  const person = server.addPerson();
  const toilet = server.toilets.add({ serialNumber: '2024BBBK0001', owner: person.uid, name: '主卧马桶' });
  toilet.pace = { millis: 0, reads: 0 };
  const reader = server.readers.add({ version });
  const record = (toilet.state.remote_controller = { ...reader.record, keys: [], fingerprints: [] });
  const owned = { person, toilet, reader, record };
  prepare?.(owned);
  await app.openSignedIn(person);
  await app.tab('我的').click();
  await app.page.getByRole('button', { name: '我的设备' }).click();
  await app.page.getByRole('button', { name: /主卧马桶/ }).click();
  return owned;
}

interface Owned {
  person: ReturnType<Simulator['addPerson']>;
  toilet: ReturnType<Simulator['toilets']['add']>;
  reader: ReturnType<Simulator['readers']['add']>;
  /** What the server knows of the reader. */
  record: Required<Pick<NonNullable<Owned['toilet']['state']['remote_controller']>, 'keys' | 'fingerprints'>>;
}

/*
 * Runs result documents through the writer, the record and the data adapter against a simulated
 * server, then compares what the server stores with what the record shows. Each test builds its
 * own world with `bloodPressure`, so no stored document passes from one to another. Answers are
 * scripted with `server.next` before the call they are meant for. A held answer fixes the order in
 * which overlapping requests end, and `expect.poll` waits until such a request has really gone
 * out.
 */
import { expect, test } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import { bloodPressurePannel } from '../../features/measurements/blood_pressure/BloodPressurePannelModel';
import { Events } from '../collectors';
import { HealthDataManager } from '../HealthDataManager';
import type { ResultDataDocument, ResultTag } from './ResultDataDocument';
import { ResultReportDataAdapter } from './ResultReportDataAdapter';

/**
 * Matches the path of a single document. The collection itself and anything below a document, such
 * as `/visitor_token`, do not match.
 */
const DOCUMENT = /\/result_data_documents\/[^/]+$/;
const TAGS: ResultTag[] = [
  { term_ref: 'health_tags:run', type: 'system', value: '跑步' },
  { type: 'custom', value: '早' },
];
/**
 * The half second shows that fractions survive the change to milliseconds. The second value is
 * 99,999.5 seconds later, more than 27 hours, so it falls on another day in any time zone and
 * `dates` has two members.
 */
const READING = {
  _id: 'reading',
  start_time: 1_700_000_000.5,
  entries: [
    { term_ref: 'lab_tests:BP_Sys', value: '120', unit: 'mmHg' },
    { term_ref: 'lab_tests:HeartRate', value: '72', unit: '/min', timestamp: 1_700_100_000 },
  ],
};

async function bloodPressure() {
  const world = await startWorld();
  const session = await world.signIn(await world.startApp(), '13900139000');
  const manager = new HealthDataManager({ session, pannels: [bloodPressurePannel] });
  await manager.loadForReady();
  const events: unknown[] = [];
  // `events` must listen before a record changes. `add` goes straight to the writer, which
  // announces nothing, so the list stays empty until a record itself reports a change.
  Object.values(Events).forEach((name) => session.eventStream!.on(name, (payload) => events.push([name, payload])));
  const panel = manager.getPannelModel('blood_pressure')!;
  const add = async (json: object = READING) => panel.dataAdapter.buildResultDataRecord(await panel.writer.create(json));
  return { ...world, session, panel, events, add };
}

test('a new document says who made it, where and when, whatever the form says', async () => {
  const { panel, server, session } = await bloodPressure();
  // Uses up the first POST. The creation below completes only because the request is sent again,
  // and the `_id` keeps the reading from being there twice.
  server.next('POST', /result_data_documents/, { status: 503 });
  // `create` sets `uid`, `category` and `timezone` after it has spread the form, so these three
  // lose, while `title` passes through. The form gives no `end_time`, so the current time is
  // taken, and a precision of -2 allows it to be off by less than 50 seconds.
  await panel.writer.create({ ...READING, uid: 'other', category: 'ecg', timezone: 'Mars', title: '血压' });
  expect(server.healthData.documentsOf(session.uid).get('reading')).toMatchObject({
    ...READING,
    agent: 'kyv_app:2.3.1',
    result_provider: `user:${session.uid}`,
    end_time: expect.closeTo(Date.now() / 1000, -2),
    references: [],
    uid: session.uid,
    category: 'blood_pressure',
    timezone: Intl.DateTimeFormat().resolvedOptions().timeZone,
    title: '血压',
  });
});

test('a record gives its values and tags in the words of the vocabulary', async () => {
  const { add } = await bloodPressure();
  // The vocabulary has no term for `nosuch`, so `healthTags` drops it. Its "?" stays out of the
  // remark too, because only custom tags are joined there.
  const record = await add({ ...READING, tags: [...TAGS, { term_ref: 'health_tags:nosuch', type: 'system', value: '?' }] });
  expect(record.at).toBe(1_700_000_000_500);
  // The text "120" becomes the number 120. The first fact takes the time of the record, the second
  // its own timestamp times 1000.
  expect(record.labTestFacts.map(({ name, value, at }) => [name, value, at])).toEqual([
    ['收缩压', 120, record.at],
    ['心率', 72, 1_700_100_000_000],
  ]);
  // The getter builds new facts at each read, so callers must not compare them by identity.
  expect(record.labTestFacts[0]).not.toBe(record.labTestFacts[0]);
  expect(record.dates.size).toBe(2);
  expect(record.healthTags.map(({ name }) => name)).toEqual(['跑步']);
  expect(record.healthComment).toEqual({ id: 'comment', value: '早' });
});

test('a document with damaged fields loses only these, and one without a time stays out of the list', async () => {
  const { panel, server, session } = await bloodPressure();
  // Only the last of the four entries can give a fact: the first is null, the second has a number
  // where the reference should be text, and the third has an object as its value. `tags` is no
  // array, so it counts as empty.
  const damaged = { entries: [null, { term_ref: 3 }, { ...READING.entries[0], value: {} }, READING.entries[0]], tags: 'none' };
  const category = 'blood_pressure';
  server.healthData.addDocument(session.uid, { _id: 'damaged', category, start_time: 5, ...damaged });
  // `readResultDocument` requires a readable `start_time`, so this document is left out while the
  // damaged one is kept.
  server.healthData.addDocument(session.uid, { _id: 'timeless', category, start_time: '?' as unknown as number });
  const records = await panel.dataAdapter.query({ order: 'desc' });
  expect(records.map(({ id }) => id)).toEqual(['damaged']);
  const [record] = records;
  expect([record!.labTestFacts.length, record!.healthTags, record!.healthComment]).toEqual([1, [], null]);
});

test('new tags go with the time of the newest change, and only after a look at it', async () => {
  const { add, server, events } = await bloodPressure();
  const record = await add();
  // `updateTags` reads the document before it writes. When that read fails, the call rejects
  // before the PATCH, and no event is sent.
  server.next('GET', DOCUMENT, { status: 404 });
  await expect(record.updateTags(TAGS)).rejects.toMatchObject({ status: 404 });
  expect([server.requestsTo('PATCH', DOCUMENT), events]).toEqual([[], []]);

  await record.updateTags(TAGS);
  // The PATCH carries the `updated_time` that the reload has just brought. The record keeps that
  // time when it takes over the tags, so the two can be compared here.
  expect(server.requestsTo('PATCH', DOCUMENT).map(({ body }) => body)).toEqual([
    { tags: TAGS, updated_time: record.json.updated_time },
  ]);
  expect(record.healthComment?.value).toBe('早');
  expect(events).toEqual([[Events.RECORD_UPDATED, { record }]]);
  await record.updateTags([], { notify: false });
  expect(events).toHaveLength(1);
});

test('the tags that were chosen last stay, and cost no correction that the server has yet to take in', async () => {
  const { add, server, session } = await bloodPressure();
  const record = await add();
  const stored = () => server.healthData.documentsOf(session.uid).get('reading');
  // Holds the look of the first choice until the second has been saved. The first then finds that
  // `newestTags` no longer holds its own array and returns without a PATCH. The record's `json`
  // has changed meanwhile, so the old answer is not loaded either.
  const look = server.next('GET', DOCUMENT, { hold: true });
  const first = record.updateTags([]);
  await expect.poll(() => server.requestsTo('GET', DOCUMENT)).toHaveLength(1);
  await record.updateTags(TAGS);
  look.release();
  await first;
  expect([stored()!.tags, record.json.tags]).toEqual([TAGS, TAGS]);

  // The correction builds its body before the tags change, so its PUT still carries `TAGS`. The
  // empty tags expected at the end hold only if the PATCH lands after the PUT that is sent again.
  const refusal = server.next('PUT', DOCUMENT, { status: 504, hold: true });
  const correction = record.correct({ title: '血压' });
  const tagging = record.updateTags([]);
  // Two looks came from the tag changes above and the third is from this one.
  await expect.poll(() => server.requestsTo('GET', DOCUMENT)).toHaveLength(3);
  refusal.release();
  await Promise.all([correction, tagging]);
  expect(stored()).toMatchObject({ title: '血压', tags: [] });
});

// Each row names the request of the tagging that is held, what the correction changes, and the
// tags that must remain. With the PATCH held, the correction picks up `TAGS` from `newestTags`.
// With the GET held, the correction brings tags of its own and clears that entry, so the tagging
// gives up.
test.each([
  ['keeps tags that are still on their way', 'PATCH', {}, TAGS],
  ['is not undone by older ones', 'GET', { tags: [] }, []],
] as const)('a correction %s', async (_what, method, changes, expected) => {
  const { add, panel, server, session } = await bloodPressure();
  const record = await add();
  await record.correct({ title: '血压' });
  // A second object for the same id, as another screen would have it. The two share no `json`
  // after a change, only the `newestTags` entry under their id.
  const onAnotherScreen = panel.dataAdapter.buildResultDataRecord(record.json);
  const answer = server.next(method, DOCUMENT, { hold: true });
  const tagging = record.updateTags(TAGS);
  await expect.poll(() => server.requestsTo(method, DOCUMENT).length).toBeGreaterThan(0);
  const correction = onAnotherScreen.correct({ title: '早', ...changes } as Partial<ResultDataDocument>);
  // The correction has to finish while the look is still held, or the tagging would not resume to
  // a choice that has been replaced.
  if (method === 'GET') await correction;
  answer.release();
  await Promise.all([tagging, correction]);
  const stored = server.healthData.documentsOf(session.uid).get('reading');
  expect([stored, onAnotherScreen.json]).toMatchObject([
    { title: '早', tags: expected },
    { title: '早', tags: expected },
  ]);
});

test('a panel shows what is added, corrected and removed, also when the answer is lost', async () => {
  const { panel, server, session } = await bloodPressure();
  server.next('POST', /result_data_documents$/, { withoutLength: true });
  panel.notifyUpdate(await panel.add(READING));
  const record = panel.latestRecord!;
  const stored = () => server.healthData.documentsOf(session.uid).get('reading')!;
  const report = { clinical_notebooks: [{ clinical_notebook_id: 'report' }] };
  // Changes the document on the server alone. The report survives the correction only if the
  // record looks again before its PUT, which `correct` does while its `json` has no
  // `updated_time`.
  Object.assign(stored(), report);
  await record.correct({ title: '血压' });
  expect(stored()).toMatchObject({ ...report, title: '血压' });

  // `update` replaces the document, so this leaves one value, 130, and the heart rate is gone.
  const json: ResultDataDocument = { ...record.json, entries: [{ ...READING.entries[0]!, value: '130' }] };
  server.next('PUT', DOCUMENT, { withoutLength: true });
  await record.update(json);
  expect(panel.latestRecord?.labTestFacts.map(({ value }) => value)).toEqual([130]);

  // A correction sends the whole document, so half an answer must cost it nothing.
  server.next('PUT', DOCUMENT, { fields: { entries: null } });
  await record.correct({ title: '早' });
  // This second correction sends what the first one left in the record. Had the null `entries` of
  // that answer replaced the real ones, they would now be lost on the server as well.
  await record.correct({ title: '晚' });
  const { entries, uid } = json;
  expect(stored()).toMatchObject({ entries, uid, title: '晚' });

  // A refused deletion rejects before `RECORD_DELETED` is sent, so the panel keeps its record.
  server.next('DELETE', DOCUMENT, { status: 400 });
  await expect(record.delete()).rejects.toMatchObject({ status: 400 });
  expect(panel.latestRecord?.id).toBe('reading');
  server.next('DELETE', DOCUMENT, { lost: true });
  await panel.remove(record.id);
  expect(panel.latestRecord).toBeNull();
});

test('an id leads to no other resource, and several make one visitor token', async () => {
  const { add, panel, server, session } = await bloodPressure();
  await add();
  // The slash and the question mark are encoded, so the id stays one segment of the path and
  // starts no query.
  await add({ ...READING, _id: 'a/b?c' });
  expect((await panel.dataAdapter.queryById('a/b?c')).id).toBe('a/b?c');
  // Encoded, this is the id `reading%2Fvisitor_token`, which no document has. Unencoded, it would
  // reach the token of `reading`.
  await expect(panel.dataAdapter.queryById('reading/visitor_token')).rejects.toMatchObject({ status: 404 });
  // The ids are split at the comma before they are encoded, so the comma itself stays readable as
  // the separator.
  const answer = await new ResultReportDataAdapter(session).queryByIdForVisitorToken('reading,a/b?c');
  expect(answer?.token).toBeTruthy();
  expect(server.requests.at(-1)?.path).toMatch(/\/reading,a%2Fb%3Fc\/visitor_token$/);
});

/*
 * Plays whole courses of events through the risk channel, its urine report and its questionnaires,
 * and checks what the models then hold. The first two tests drive a bare report model through an
 * event stream on a fake clock, so that its refreshes can be counted second by second. The others
 * sign a person in to a world with a server, put advice into the channel `quorvel` and wait for
 * the model to catch up. Order counts there: a fault must be set before the request that is to
 * meet it.
 */
import { autorun } from 'mobx';
import { afterEach, expect, test, vi } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import type { Session } from '../../ground/session';
import { EventStream } from '../../ground/session/EventStream';
import { ChannelForm } from './ChannelForm';
import { RiskAssessmentChannelModel } from './RiskAssessmentChannelModel';
import { UrineReportModel } from './UrineReportModel';

// The tests further down wait for a server in real time, so the fake clock must not outlive the
// test that installed it.
afterEach(() => void vi.useRealTimers());

function runningReport() {
  // Comes before the model exists, so that whatever timers it sets run on the fake clock.
  vi.useFakeTimers();
  const eventStream = new EventStream();
  const session = { eventStream } as Session;
  const refreshChannel = vi.fn(async () => {});
  const model = new UrineReportModel({ session, refreshChannel });
  // Started twice, so that the exact counts in the tests also hold for a model that is started
  // again while it runs.
  model.start();
  model.start();
  return {
    model,
    refreshChannel,
    trigger: (payload?: object) => eventStream.emit('urine_triggered', payload),
    list: (action_id: string) =>
      model.updateForm(
        new ChannelForm(
          { content: { controls: [{ message: '收集中', procs: [{ status: 'collecting', action_id }] }] } },
          { session, refreshChannel },
        ),
      ),
  };
}

test('a start shows at once, and gives way when the server lists it', async () => {
  const { model, refreshChannel, trigger, list } = runningReport();
  list('a8');
  trigger({ actionId: 'a9' });
  expect(model.report).toEqual({ message: '检测正在进行中', tips: '正在启动检测', procs: [{ status: 'triggering' }] });
  const looks = [];
  for (let second = 1; second <= 9; second++) {
    await vi.advanceTimersByTimeAsync(1000);
    looks.push(refreshChannel.mock.calls.length);
  }
  // The first refresh falls in the fifth second and the next ones two seconds apart: at 5, 7 and 9
  // seconds.
  expect(looks).toEqual([0, 0, 0, 0, 1, 1, 2, 2, 3]);
  list('a9');
  expect(model.report?.message).toBe('收集中');
  await vi.advanceTimersByTimeAsync(60_000);
  // Three refreshes had been made before the server listed `a9`. A whole minute adds just one, so
  // the listing ends the polling.
  expect(refreshChannel).toHaveBeenCalledTimes(4);
});

test('a start that the server never lists is forgotten after 25 seconds, a newer one after its own', async () => {
  const { model, refreshChannel, trigger } = runningReport();
  trigger({ actionId: 'a9' });
  await vi.advanceTimersByTimeAsync(24_900);
  expect(model.report).not.toBeNull();
  // Refreshes at 5, 7, 9 and so on up to 23 seconds make ten.
  expect(refreshChannel).toHaveBeenCalledTimes(10);
  trigger({ actionId: 'a10' });
  await vi.advanceTimersByTimeAsync(24_900);
  // This is 49.8 seconds after `a9` but only 24.9 after `a10`: the end of the older start must not
  // take the newer one with it.
  expect(model.report).not.toBeNull();
  await vi.advanceTimersByTimeAsync(200);
  expect(model.report).toBeNull();

  refreshChannel.mockClear();
  // Without an action id there is nothing the server's list could be matched with, so no start is
  // shown.
  trigger();
  expect(model.report).toBeNull();
  trigger({ actionId: 'a11' });
  model.stop();
  await vi.advanceTimersByTimeAsync(5000);
  expect(refreshChannel).not.toHaveBeenCalled();
  expect(model.report).toBeNull();
});

test('the channel gives open questionnaires newest first, whatever else lies in it', async () => {
  const { server, signIn, startApp } = await startWorld();
  const { uid, profile } = server.addPerson();
  const session = await signIn(await startApp(), profile.mobile);
  const model = new RiskAssessmentChannelModel({ name: 'quorvel', session });
  const write = (id: string, content: unknown) => server.channels.writeAdvice(uid, 'quorvel', content as object, id);
  write('old', { type: 'questionnaire', name: '饮食' });
  write('done', { type: 'questionnaire', name: '睡眠' });
  write('new', { type: 'questionnaire', name: '运动' });
  write('odd', 'no form');
  write('age', { type: 'age_group_screening', controls: [{ id: 1 }, 'no control'] });
  write('urine', {
    type: 'urine_report',
    controls: [{ message: { a: 1 }, tips: ['一', { text: '二', color: 'warn' }, 3], procs: 'none' }],
  });
  // The result that closes `done` is there before the first load. The form must therefore never be
  // seen, not even for a moment.
  server.channels.resultsOf(`/users/${uid}/channels/quorvel`).push({ _id: 'done', content: { deleteForm: true } });
  const shown = new Set<string | undefined>();
  // Collects each name that the list has ever held, because a form that flashes up and goes would
  // escape a look at the final list.
  autorun(() => model.forms.forEach(({ name }) => shown.add(name)));
  model.foreground();
  await vi.waitFor(() => expect(model.forms.map(({ name }) => name)).toEqual(['运动', '饮食']));
  expect(model.ageGroupScreening?.controls).toEqual([{ id: 1 }]);
  // Parts of the wrong shape are dropped one by one: the object as message, the number among the
  // tips and the text as procs. The rest of the control survives.
  expect(model.urineReportModel.report).toEqual({ tips: ['一', { text: '二', color: 'warn' }] });

  // Each fault spoils one reading of the results. The loop waits for that request, the second and
  // then the third in all, before it sets the next fault, or the two could meet the wrong
  // requests.
  for (const [nth, fault] of [{ status: 400 }, { withoutLength: true }].entries()) {
    server.next('GET', /quorvel\/results$/, fault);
    write(`later ${nth}`, { type: 'questionnaire' });
    await vi.waitFor(() => expect(server.requestsTo('GET', /quorvel\/results$/)).toHaveLength(2 + nth));
  }
  write('latest', { type: 'questionnaire', name: '心情' });
  // The two forms without a name came in while the results could not be read. They are listed all
  // the same, and `done` stays closed.
  await vi.waitFor(() => expect(model.forms.map(({ name }) => name)).toEqual(['心情', undefined, undefined, '运动', '饮食']));
  expect(shown).not.toContain('睡眠');
  model.stop();
});

test('a test that a toilet makes is followed from its start to its end', async () => {
  const { server, signIn, startApp } = await startWorld();
  const { uid, profile } = server.addPerson();
  const toilet = server.toilets.add({ serialNumber: '2301BBBK0099', owner: uid });
  toilet.pace.millis = 0;
  // No phase ends by itself, so the test stays in each until `goOn` is called and no status can
  // slip by between two looks.
  Object.assign(server.healthTests.phases, { START: Infinity, SAMPLING: Infinity, ANALYSIS: Infinity });
  const session = await signIn(await startApp(), profile.mobile);
  const model = new RiskAssessmentChannelModel({ name: 'quorvel', session });
  model.foreground();
  const { urineReportModel } = model;
  const status = () => urineReportModel.report?.procs?.map((proc) => proc.status).join();

  const { action_id: actionId } = toilet.start({ uid, type: 'urinalysis' });
  session.eventStream!.emit('urine_triggered', { actionId });
  // Nothing is awaited since the event, so this text can't come from the server. Only `catchUp`
  // below lets the server's own text replace it.
  expect(urineReportModel.report?.tips).toBe('正在启动检测');
  toilet.catchUp();
  await vi.waitFor(() => expect(urineReportModel.report?.tips).toBe('马桶正在准备'));
  for (const next of ['collecting', 'analyzing', 'success']) {
    server.healthTests.of(uid)[0]!.goOn!();
    await vi.waitFor(() => expect(status()).toBe(next));
  }
  model.stop();
});

test('a form is taken up where it was left, and asks only what fits the answers', async () => {
  const { server, signIn, startApp } = await startWorld();
  const { uid, profile } = server.addPerson();
  const session = await signIn(await startApp(), profile.mobile);
  const model = new RiskAssessmentChannelModel({ name: 'quorvel', session });
  // The conditions of `c1` and `c4` name `c9`, which is no control of this form. Such a condition
  // holds nothing back: `c1` is asked first, and `c4` can be reached.
  const controls = [
    { id: 'c1', conditions: [{ id: 'c9', expect_value: 1 }], options: [{ id: 'yes', value: 30 }] },
    { id: 'c2', conditions: [{ id: 'c1', expect_value: 'yes' }] },
    { id: 'c3', conditions: [{ id: 'c1', expect_value: ['a', 2] }] },
    { id: 'c4', conditions: [{ id: 'c9', expect_value: 1 }] },
  ];
  server.channels.writeAdvice(uid, 'quorvel', { type: 'questionnaire', controls }, 'form');
  model.foreground();
  await vi.waitFor(() => expect(model.forms).toHaveLength(1));
  const [form] = model.forms;
  expect(form!.currentControl?.options).toEqual([{ id: 'yes', value: '30' }]);
  const places = [];
  // `yes` leads to `c2` at place 1. `['a']` lacks the 2 that `c3` also expects and goes on to
  // place 3. `['2', 'x', 'a']` has both, whatever their order, the extra answer and the 2 being a
  // text, so it stops at place 2.
  for (const answer of ['yes', ['a'], ['2', 'x', 'a'], 'no']) {
    await form!.nextStep({ c1: answer });
    places.push(form!.currentIdx);
    await form!.preStep();
  }
  expect(places).toEqual([1, 3, 2, 3]);
  expect(form).toMatchObject({ currentIdx: 0, controlResults: [] });

  await form!.nextStep({ c1: 'no' });
  server.next('PUT', /results$/, { status: 400 });
  // A refused answer must reach the caller as an error, and must not count as given: the form
  // stands at place 3 again with only `c1` answered.
  await expect(form!.nextStep({ c4: 1 })).rejects.toMatchObject({ status: 400 });
  await vi.waitFor(() => expect(model.forms[0]).toMatchObject({ currentIdx: 3, controlResults: [{ c1: 'no' }] }));
  expect(model.forms[0]).not.toBe(form);
  // Whoever has closed it on a slow line can answer again while the first answer is on its way.
  const answer = server.next('PUT', /results$/, { hold: true, lost: true });
  const asked = server.requestsTo('PUT', /results$/).length;
  const first = model.forms[0]!.nextStep({ c4: 1 }).catch(() => {});
  // The second answer may start only once the first is at the server, or the two would not
  // overlap.
  await vi.waitFor(() => expect(server.requestsTo('PUT', /results$/).length).toBeGreaterThan(asked));
  const second = form!.nextStep({ c4: 2 });
  answer.release();
  await Promise.all([first, second]);
  // Just one answer to `c4` is kept, the later one, although the first was still under way when it
  // was given.
  expect(server.channels.resultsOf(`/users/${uid}/channels/quorvel`)).toMatchObject([
    { content: { controlResults: [{ c1: 'no' }, { c4: 2 }] } },
  ]);
  // One past the last of four controls: the form is finished.
  expect(form!.currentIdx).toBe(4);
  await form!.close();
  await vi.waitFor(() => expect(model.forms).toEqual([]));
  expect(model.getRisk('gout')).toBeUndefined();
  model.stop();
});

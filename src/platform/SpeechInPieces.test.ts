/*
 * Drives `SpeechInPieces` with a speaker whose pieces end or fail only when the test says so. The
 * events are gathered in order, which shows that several pieces still make one start and one end.
 */
import { expect, test } from 'vitest';

import { SpeechInPieces } from './SpeechInPieces';

function startSpeech() {
  const pieces: { text: string; end: () => void; fail: (error: Error) => void }[] = [];
  const events: string[] = [];
  const speech = new SpeechInPieces({
    speak: (text, onStart) =>
      new Promise((end, fail) => {
        pieces.push({ text, end, fail });
        onStart();
      }),
    // Ends the latest piece as if it had been spoken, so the waiting loop wakes and notices that
    // its speech is no longer the current one.
    silence: () => pieces.at(-1)!.end(),
  });
  for (const event of ['started', 'finished', 'cancelled'] as const) speech.on(event, () => events.push(event));
  const settle = () => new Promise((resolve) => setTimeout(resolve));
  return { speech, pieces, events, settle };
}

/**
 * Sentences of 61, 61 and 2 characters: the first two exceed the limit of 100 together, the last
 * two make 63, so two pieces result.
 */
const long = `${'甲'.repeat(60)}。${'乙'.repeat(60)}。丙。`;

test('a long text is spoken sentence by sentence, with one start and one end', async () => {
  const { speech, pieces, events, settle } = startSpeech();
  speech.say(long);
  pieces[0]!.end();
  await settle();
  expect(events).toEqual(['started']);
  pieces[1]!.end();
  await settle();
  expect(pieces.map(({ text }) => text).join('')).toBe(long);
  expect(events).toEqual(['started', 'finished']);
});

test('what is stopped, replaced or not possible ends once, and says no more', async () => {
  const { speech, pieces, events, settle } = startSpeech();
  speech.say(long);
  speech.say('丁。');
  await settle();
  speech.stop();
  speech.stop();
  await settle();
  expect(pieces.map(({ text }) => text.at(0))).toEqual(['甲', '丁']);
  speech.say('戊。');
  pieces[2]!.fail(new Error('not allowed'));
  await settle();
  expect(events).toEqual(['started', 'cancelled', 'started', 'cancelled', 'started', 'cancelled']);
});

/*
 * Speaks text through `SpeechInPieces`, either with the browser's speech synthesis or with the
 * virtual phone's own voice. Which one is decided by the `virtualVoice` setting, read again at
 * every call.
 */
import type { Speech } from '../speech';
import { SpeechInPieces, type Speaker } from '../SpeechInPieces';
import { virtualPhone } from './virtualPhone';

const VOICES_WAIT_MS = 1000;

const browserSpeaker: Speaker = {
  speak: (piece, onStart) =>
    new Promise((resolve, reject) => {
      const utterance = new SpeechSynthesisUtterance(piece);
      utterance.lang = document.documentElement.lang;
      utterance.onstart = onStart;
      utterance.onend = () => resolve();
      utterance.onerror = ({ error }) => reject(new Error(error));
      speechSynthesis.speak(utterance);
    }),
  silence: () => speechSynthesis.cancel(),
};

const speaker = () => (virtualPhone.settings.virtualVoice ? virtualPhone.voice : browserSpeaker);

/**
 * Passes on through `speaker()` instead of holding one speaker, so a changed setting counts from
 * the next piece on.
 */
const inPieces = new SpeechInPieces({
  speak: (piece, onStart) => speaker().speak(piece, onStart),
  silence: () => speaker().silence(),
});

export const speech: Speech = {
  async voices() {
    if (virtualPhone.settings.virtualVoice) return [{ id: 'virtual', language: virtualPhone.settings.virtualVoice }];
    const synthesis = globalThis.speechSynthesis;
    if (!synthesis) return [];
    // The list is empty until the browser has loaded it, and stays so where it has none.
    if (!synthesis.getVoices().length) {
      // Goes on with whichever comes first, the event or the end of the second; the later one has
      // no effect on a settled promise.
      await new Promise((resolve) => {
        synthesis.addEventListener('voiceschanged', resolve, { once: true });
        setTimeout(resolve, VOICES_WAIT_MS);
      });
    }
    return synthesis.getVoices().map((voice) => ({ id: voice.voiceURI, language: voice.lang }));
  },
  setDefaultLanguage(language) {
    // The page's language is also where `browserSpeaker` takes the language of each utterance
    // from.
    document.documentElement.lang = language;
  },
  async whenReady() {
    if (!(await speech.voices()).length) throw new Error('This browser has no voice');
  },
  say: (text) => inPieces.say(text),
  stop: () => inPieces.stop(),
  on: (event, listener) => inPieces.on(event, listener),
};

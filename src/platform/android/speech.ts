import { getAvailableVoicesAsync, speak, stop } from 'expo-speech';

import type { Speech } from '../speech';
import { SpeechInPieces } from '../SpeechInPieces';

let language: string | undefined;

const inPieces = new SpeechInPieces({
  speak: (piece, onStart) =>
    new Promise((resolve, reject) => speak(piece, { language, onStart, onDone: resolve, onStopped: resolve, onError: reject })),
  silence: () => void stop(),
});

export const speech: Speech = {
  voices: async () => (await getAvailableVoicesAsync()).map(({ identifier, language }) => ({ id: identifier, language })),
  // The package would take all of "zh-CN" for the name of a language, and fall back on the phone's own.
  setDefaultLanguage: (wanted) => void (language = wanted.split('-')[0]),
  async whenReady() {}, // a text waits in the engine until it can be spoken
  say: (text) => inPieces.say(text),
  stop: () => inPieces.stop(),
  on: (event, listener) => inPieces.on(event, listener),
};

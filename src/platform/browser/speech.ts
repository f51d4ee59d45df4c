import type { Speech } from '../speech';

const VOICES_WAIT_MS = 1000;

export const speech: Speech = {
  async voices() {
    const synthesis = globalThis.speechSynthesis;
    if (!synthesis) return [];
    // The list is empty until the browser has loaded it, and stays so where it has none.
    if (!synthesis.getVoices().length) {
      await new Promise((resolve) => {
        synthesis.addEventListener('voiceschanged', resolve, { once: true });
        setTimeout(resolve, VOICES_WAIT_MS);
      });
    }
    return synthesis.getVoices().map((voice) => ({ id: voice.voiceURI, language: voice.lang }));
  },
  setDefaultLanguage(language) {
    document.documentElement.lang = language;
  },
};

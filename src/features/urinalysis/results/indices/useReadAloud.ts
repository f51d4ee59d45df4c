import { useEffect, useState } from 'react';

import { useHasLeft } from '../../../../common/components/hooks/useHasLeft';
import { phone } from '../../../../platform/phone';

/** Reads a text aloud until it ends, the person stops it, leaves the page or goes to another app. */
export function useReadAloud(text: string, canSpeak: boolean) {
  const [isSpeaking, setIsSpeaking] = useState(false);
  const hasLeft = useHasLeft();

  useEffect(() => {
    if (!canSpeak) return;
    const { speech, appLife } = phone;
    const ends = [
      speech.on('started', () => setIsSpeaking(true)),
      speech.on('finished', () => setIsSpeaking(false)),
      speech.on('cancelled', () => setIsSpeaking(false)),
      appLife.onStateChange((state) => state !== 'active' && speech.stop()),
    ];
    return () => {
      speech.stop();
      ends.forEach((end) => end());
    };
  }, [canSpeak]);

  async function toggle() {
    if (isSpeaking) return phone.speech.stop();
    try {
      await phone.speech.whenReady();
      // The person can be somewhere else by now.
      if (!hasLeft() && phone.appLife.state === 'active') phone.speech.say(text.trim().replaceAll('\n', '。'));
    } catch (error) {
      console.warn('The phone cannot speak', error);
    }
  }

  return { isSpeaking, toggle };
}

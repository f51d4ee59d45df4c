import { useEffect, useState } from 'react';

const BUBBLE_MS = 3000;

/** What the garden says. Its words go when a plant comes or goes. */
export function useBubble(hasPlant: boolean) {
  const [bubbleText, setBubbleText] = useState<string | null>(null);

  function showBubble(text: string) {
    setBubbleText(text);
    // A newer text stays.
    setTimeout(() => setBubbleText((shown) => (shown === text ? null : shown)), BUBBLE_MS);
  }

  useEffect(() => {
    if (!hasPlant) showBubble('菜园空空如也，快种上菜吧');
    // eslint-disable-next-line react-hooks/exhaustive-deps -- only for who comes to an empty garden
  }, []);
  useEffect(() => () => setBubbleText(null), [hasPlant]);

  return { bubbleText, showBubble };
}

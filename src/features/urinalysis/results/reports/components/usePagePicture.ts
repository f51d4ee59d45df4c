import { useRef, useState } from 'react';

import { sleep } from '../../../../../ground/async';
import type { Capturable } from '../../../../../platform/views/CapturableView';

/** Makes a picture of a page, which grows to its whole length for it. `growthMillis` is how long that takes. */
export function usePagePicture(growthMillis: number) {
  const frame = useRef<Capturable>(null);
  const [isWhole, setIsWhole] = useState(false);
  const [picture, setPicture] = useState<Capturable | null>(null);

  async function take() {
    setPicture(null);
    setIsWhole(true);
    await sleep(growthMillis);
    setPicture(frame.current);
  }

  return { frame, isWhole, picture: isWhole ? picture : null, take, drop: () => setIsWhole(false) };
}

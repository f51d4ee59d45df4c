import type { View } from 'react-native';

import { keepCapture } from './captures';
import { phone } from './phone';

/** A phone's, so that the picture is as sharp as there; a desk's screen has fewer. */
const PIXELS_PER_POINT = 3;
/** Browsers draw nothing that is longer. */
const LONGEST_SIDE = 16384;

/** Long enough to draw what tells the person to wait: the picture keeps the browser busy. */
const FRAME_MS = 32;

/** React Native's images are backgrounds here; the `img` beside each is invisible, and would double the work. */
const isSeen = (node: Node) => !(node instanceof HTMLImageElement);

export async function captureView(view: View | null) {
  const element = view as unknown as HTMLElement | null;
  if (!element) throw new Error('The view is gone');
  const { domToBlob } = await import('modern-screenshot');
  await new Promise((resolve) => setTimeout(resolve, FRAME_MS));
  await document.fonts.ready;
  const scale = Math.min(PIXELS_PER_POINT, LONGEST_SIDE / Math.max(element.offsetWidth, element.offsetHeight));
  const picture = await domToBlob(element, { scale, filter: isSeen });
  return keepCapture((path) => phone.files.writeBlob(path, picture));
}

import type { Phone } from './Phone';

const LOOK_EVERY_MS = 200;

type Color = [red: number, green: number, blue: number];
const WHITE: Color = [255, 255, 255];

/** As on a phone, the app's colour goes on behind the status bar, and so does the veil of a dialog. */
export function keepColored(statusBar: HTMLElement, phone: Phone) {
  setInterval(() => {
    const body = phone.shownPage?.body;
    if (!body) return statusBar.removeAttribute('style');
    const [red, green, blue] = paintTop(WHITE, body);
    const isDark = 0.3 * red + 0.59 * green + 0.11 * blue < 160;
    Object.assign(statusBar.style, { background: `rgb(${red} ${green} ${blue})`, color: isDark ? '#fff' : '' });
  }, LOOK_EVERY_MS);
}

/** What a part makes of the colour in the middle of the upper edge. `elementsFromPoint` would miss all that takes no taps. */
function paintTop(ground: Color, part: Element): Color {
  if (part.matches('dialog:modal')) return fill(ground, getComputedStyle(part, '::backdrop'));
  const { top, bottom, left, right, height } = part.getBoundingClientRect();
  const middle = part.ownerDocument.body.clientWidth / 2;
  const isThere = top <= 0 && bottom > 0 && left <= middle && right > middle;
  const style = getComputedStyle(part);
  // One without a height can hold others that lie anywhere.
  if (style.display === 'none' || (height && !isThere)) return ground;
  const filled = isThere && style.visibility === 'visible' ? fill(ground, style) : ground;
  const inner = Array.from(part.children).sort((one, other) => levelOf(one) - levelOf(other));
  return mix(ground, inner.reduce(paintTop, filled), Number(style.opacity));
}

const levelOf = (part: Element) => Number(getComputedStyle(part).zIndex) || 0;

function fill(ground: Color, { backgroundColor }: CSSStyleDeclaration) {
  const [red = 0, green = 0, blue = 0, alpha = 1] = backgroundColor.match(/[\d.]+/g)?.map(Number) ?? [];
  return mix(ground, [red, green, blue], alpha);
}

const mix = (ground: Color, paint: Color, share: number) =>
  ground.map((below, index) => below + share * (paint[index]! - below)) as Color;

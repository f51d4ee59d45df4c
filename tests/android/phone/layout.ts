// Hands the styles of views to Yoga, which lays them out on a phone, too. Only the size of text is a guess.
import Yoga, { Edge, Errata, Gutter, MeasureMode, type MeasureFunction, type Node } from 'yoga-layout';

import type { View } from './View';

/**
 * In dp, with 2.75 pixels to each.
 */
export const WINDOW = { width: 393, height: 852, scale: 2.75, fontScale: 1 };
/** A status bar, and a navigation bar with three buttons. The window reaches under both. */
export const INSETS = { top: 32, bottom: 48, left: 0, right: 0 };
/**
 * The keyboard covers the window from here down. Above the navigation bar that makes 852 - 48 -
 * 520 = 284 dp.
 */
export const KEYBOARD_TOP = 520;

const config = Yoga.Config.create();
config.setErrata(Errata.All);
// Edges land on whole pixels: one at 10 dp, or 27.5 pixels, moves to pixel 28, which is 10.18 dp.
config.setPointScaleFactor(WINDOW.scale);
/**
 * Never given a style, so that copying from it resets another node.
 */
const unstyled = Yoga.Node.create(config);

/**
 * Styles without an entry here, such as colours, have no part in the layout and are passed over.
 */
const setters = new Map<string, (node: Node, value: never) => void>();
const setterOf = (style: string) => `set${style[0]!.toUpperCase()}${style.slice(1)}` as 'setFlex';

// The value "auto" is skipped, as a node that has just been reset has it already.
for (const style of 'width height minWidth minHeight maxWidth maxHeight flex flexGrow flexShrink flexBasis aspectRatio'.split(
  ' ',
))
  setters.set(style, (node, value) => value === 'auto' || node[setterOf(style)](value));

const CHOICES = {
  flexDirection: 'FLEX_DIRECTION',
  justifyContent: 'JUSTIFY',
  alignItems: 'ALIGN',
  alignSelf: 'ALIGN',
  alignContent: 'ALIGN',
  flexWrap: 'WRAP',
  overflow: 'OVERFLOW',
  display: 'DISPLAY',
  position: 'POSITION_TYPE',
};
for (const [style, kind] of Object.entries(CHOICES)) {
  setters.set(style, (node, value: string) => {
    // For example, `justifyContent` with "space-between" looks up JUSTIFY_SPACE_BETWEEN, and
    // `flexWrap` with "nowrap" looks up WRAP_NO_WRAP.
    const choice = Reflect.get(Yoga, `${kind}_${value.replace('nowrap', 'no-wrap').replaceAll('-', '_').toUpperCase()}`);
    if (choice === undefined) throw new Error(`Android knows no ${style} "${value}"`);
    // Yoga's `setPosition` is for the offsets of edges, so the kind of position needs the other
    // setter.
    node[setterOf(style === 'position' ? 'positionType' : style)](choice);
  });
}

for (const side of ['', 'Left', 'Right', 'Top', 'Bottom', 'Start', 'End', 'Horizontal', 'Vertical'] as const) {
  const edge = Edge[side || 'All'];
  setters.set(`margin${side}`, (node, value) => node.setMargin(edge, value));
  setters.set(`padding${side}`, (node, value) => node.setPadding(edge, value));
  setters.set(`border${side}Width`, (node, value) => node.setBorder(edge, value));
  // Styles and props arrive in one list, so a setter called `horizontal` would take a scroll
  // view's prop of that name for an offset.
  if (side !== 'Horizontal') setters.set(side.toLowerCase() || 'inset', (node, value) => node.setPosition(edge, value));
}

for (const [style, gutter] of Object.entries({ gap: Gutter.All, rowGap: Gutter.Row, columnGap: Gutter.Column }))
  setters.set(style, (node, value) => node.setGap(gutter, value));

const measureText =
  (view: View): MeasureFunction =>
  (room, mode) => {
    const { fontSize = 14, lineHeight = fontSize * 1.35, numberOfLines } = view.props as Record<string, number | undefined>;
    // At least 1, so that a width is never divided by zero.
    const widest = mode === MeasureMode.Undefined ? Infinity : Math.max(room, 1);
    // Letters beyond ÿ, such as Chinese ones, count as a full font size in width, and others as
    // 0.55 of it.
    const widths = String(view.text || view.props.text || '')
      .split('\n')
      .map((line) => [...line].reduce((sum, letter) => sum + (letter > 'ÿ' ? 1 : 0.55), 0) * fontSize);
    // Thirty Chinese letters at size 14 are 420 dp wide. In a room of 200 that is 2.1 lines, so 3,
    // and 3 × 18.9 = 56.7 dp high. The 0.01 keeps a tiny excess from starting another line, and an
    // empty line still counts as one.
    const lines = widths.reduce((sum, width) => sum + Math.max(1, Math.ceil(width / widest - 0.01)), 0);
    return { width: Math.min(widest, Math.max(...widths)), height: lineHeight * Math.min(lines, numberOfLines || lines) };
  };

export const isText = ({ kind }: View) => kind === 'RCTText' || kind === 'AndroidTextInput';

/** What native views decide for themselves. */
function nativeStyle({ kind, parent }: View) {
  // Its scale entries have no setter, so only width and height take effect.
  if (kind === 'RCTModalHostView') return WINDOW;
  if (kind === 'AndroidSwitch') return { width: 47, height: 27 };
  return parent?.kind === 'RNCViewPager' ? { width: '100%', height: '100%' } : {};
}

/** After a view has changed, and its children have been through here. */
export function restyle(view: View) {
  // The node stays with its view through all changes, so Yoga can reuse the layout of what is
  // unchanged.
  const node = (view.yoga ??= Yoga.Node.create(config));
  // Without this, a style that the view no longer has would stay in force.
  node.copyStyle(unstyled);
  // The native sizes come last and win over the view's own.
  for (const [style, value] of Object.entries({ ...view.props, ...nativeStyle(view) }))
    if (value != null) setters.get(style)?.(node, value as never);
  if (isText(view)) {
    node.setMeasureFunc(measureText(view));
    // Yoga cannot see that the text has changed, and would keep the old size.
    return node.markDirty();
  }
  // All are taken out first, because Yoga refuses to insert a node that still has a parent.
  while (node.getChildCount()) node.removeChild(node.getChild(0));
  view.children.forEach(({ yoga }, index) => node.insertChild(yoga!, index));
}

/** Gives each view its box, and returns those that have a new one. */
export function layOut(root: View) {
  const moved: View[] = [];
  function read(view: View) {
    // Without a new layout here there is none further in, so the whole branch is skipped.
    if (!view.yoga!.hasNewLayout()) return;
    view.yoga!.markLayoutSeen();
    const { left: x, top: y, width, height } = view.yoga!.getComputedLayout();
    const box = { x, y, width: width || 0, height: height || 0 };
    // A view can be laid out again and end up with the same box; it is not reported then.
    if (JSON.stringify(box) !== JSON.stringify(view.box)) moved.push(view);
    view.box = box;
    // Views within a text have no Yoga node to read.
    if (!isText(view)) view.children.forEach(read);
  }
  // The root must have been restyled before, as that is what gives it its node.
  root.yoga!.calculateLayout(WINDOW.width, WINDOW.height);
  read(root);
  return moved;
}

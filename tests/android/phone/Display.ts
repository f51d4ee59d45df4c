/*
 * Takes the place of the native side of React Native's renderer. React builds drawings through
 * `uiManager`, and a finished set of them is copied onto lasting views, which are then laid out.
 * Views that listen for their layout are told of a new box, and other events go the same way,
 * through the handler that the script has registered. Calls into the script pass through the
 * engine, which reports what they throw.
 */
import type { Engine } from './Engine';
import { isText, layOut, restyle } from './layout';
import { View, type Drawn, type Fiber, type Props } from './View';

type Measured = (...numbers: number[]) => void;

/**
 * The copy shares its view with the old drawing but has its own list of children, so appending to
 * it leaves the old one as it was. Changes go over the old props: `{ a: 1, b: 2 }` with `{ b: 3 }`
 * gives `{ a: 1, b: 3 }`.
 */
const redraw = ({ view, props, children }: Drawn, changes?: Props, newChildren = children): Drawn => ({
  view,
  props: changes ? { ...props, ...changes } : props,
  children: [...newChildren],
});

/**
 * The position is within the window, not within the parent.
 */
const rectangle = ({ view: { place, box } }: Drawn) => [place.x, place.y, box.width, box.height];

/** The native end of React Native's renderer: it keeps the views that React draws, and tells the script where they lie. */
export class Display {
  readonly root = new View(0, 'Root', { return: null, memoizedProps: null });
  /** A view has the touch, and lets no scroll view around it take it away. */
  blocksScrolling = false;
  private dispatch?: (fiber: Fiber, type: string, event: object) => void;

  constructor(private readonly engine: Engine) {}

  readonly measuring = {
    getBoundingClientRect: rectangle,
    measureInWindow: (drawn: Drawn, answer: Measured) => answer(...rectangle(drawn)),
    // The position within the parent comes first, and the one within the window last.
    measure: ({ view: { box, place } }: Drawn, answer: Measured) => answer(box.x, box.y, box.width, box.height, place.x, place.y),
    measureLayout({ view: { box, place } }: Drawn, { view: outer }: Drawn, _fail: unknown, answer: Measured) {
      // Both places count from the window, so a view at 120 in an outer one at 100 is answered
      // with 20.
      answer(place.x - outer.place.x, place.y - outer.place.y, box.width, box.height);
    },
    setNativeProps() {},
  };

  readonly uiManager = {
    ...this.measuring,
    createNode: (tag: number, kind: string, _root: number, props: Props | null, fiber: Fiber): Drawn => ({
      view: new View(tag, kind, fiber),
      props: { ...props },
      children: [],
    }),
    cloneNodeWithNewProps: (drawn: Drawn, changes: Props) => redraw(drawn, changes),
    // The list starts empty, because React appends the new children one by one afterwards.
    cloneNodeWithNewChildren: (drawn: Drawn) => redraw(drawn, undefined, []),
    cloneNodeWithNewChildrenAndProps: (drawn: Drawn, changes: Props) => redraw(drawn, changes, []),
    appendChild: ({ children }: Drawn, child: Drawn) => children.push(child),
    createChildSet: () => [],
    appendChildToSet: (children: Drawn[], child: Drawn) => children.push(child),
    completeRoot: (_root: number, children: Drawn[]) => this.engine.call(() => this.show(children)),
    registerEventHandler: (dispatch: Display['dispatch']) => (this.dispatch = dispatch),
    // Hidden views are not found, as `shown` leaves them out.
    findShadowNodeByTag_DEPRECATED: (wanted: number) => this.root.shown.find(({ tag }) => tag === wanted)?.drawn,
    dispatchCommand({ view }: Drawn, command: string, [, y = 0]: number[]) {
      if (command === 'scrollTo') view.scrollTo(y);
    },
    setIsJSResponder: (_: Drawn, hasTouch: boolean, blocks: boolean) => (this.blocksScrolling = hasTouch && blocks),
    sendAccessibilityEvent() {},
    configureNextLayoutAnimation() {},
  };

  /** An event of a view, such as "topClick". */
  tell({ fiber, tag }: View, type: string, event: object = {}) {
    // `target` comes first, so an event that brings its own keeps it.
    this.engine.call(() => this.dispatch?.(fiber, type, this.engine.own({ target: tag, ...event })));
  }

  private show(children: Drawn[]) {
    // This drawing of the root is new each time, so the root is never skipped as unchanged.
    this.update({ view: this.root, props: {}, children }, null);
    const listening = layOut(this.root).filter(({ props }) => props.onLayout);
    // Sent on a later turn, when React is done with the drawing that led here. The engine counts
    // it as work under way, so a frame does not end before it.
    void this.engine.promising(() => listening.forEach((view) => this.tell(view, 'topLayout', { layout: view.box })))();
  }

  private update(drawn: Drawn, parent: View | null) {
    const { view, props, children } = drawn;
    // React reuses the drawing of what has not changed, so all beneath it can be skipped.
    if (view.drawn === drawn) return view;
    Object.assign(view, { drawn, props, parent });
    // Children go first, since restyling a view hands their Yoga nodes to its own.
    view.children = children.map((child) => this.update(child, view));
    // What lies within a text gets no Yoga node: the outermost text is measured as a whole.
    const isInText = parent?.lineage.some(isText);
    if (!isInText && view.kind === 'RCTRawText') this.engine.report(`Text outside a Text: "${view.text}"`);
    if (!isInText) restyle(view);
    return view;
  }
}

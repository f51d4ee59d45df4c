import type { Node as YogaNode } from 'yoga-layout';

/** Styles arrive among them, flat. */
export type Props = Record<string, unknown>;

/** React's record of a component. */
export interface Fiber {
  return: Fiber | null;
  memoizedProps: Props | null;
}

/** A view as one drawing has it. React makes a new one for each change, and keeps all others. */
export interface Drawn {
  view: View;
  props: Props;
  children: Drawn[];
}

/** A native view, through all its drawings. Lengths are in dp; what moves it by a transform is left out. */
export class View {
  props: Props = {};
  parent: View | null = null;
  children: View[] = [];
  /** Within its parent. */
  box = { x: 0, y: 0, width: 0, height: 0 };
  drawn?: Drawn;
  yoga?: YogaNode;
  private scrolled = 0;

  constructor(
    readonly tag: number,
    readonly kind: string,
    readonly fiber: Fiber,
  ) {}

  get text(): string {
    return this.kind === 'RCTRawText' ? String(this.props.text) : this.children.map(({ text }) => text).join('');
  }

  get name() {
    return String(this.props.accessibilityLabel ?? this.text);
  }

  /** Within the window. A modal view has a window of its own, of the same size. */
  get place(): { x: number; y: number } {
    if (!this.parent || this.kind === 'RCTModalHostView') return { x: 0, y: 0 };
    const { place, scrolled } = this.parent;
    return { x: place.x + this.box.x, y: place.y - scrolled + this.box.y };
  }

  /** From where to where in the window's height. */
  get span() {
    return { top: this.place.y, bottom: this.place.y + this.box.height };
  }

  /** As far as the content of a scroll view allows. */
  scrollTo(y: number) {
    this.scrolled = Math.max(0, Math.min(y, this.children[0]!.box.height - this.box.height));
  }

  /** Itself, and all around it, innermost first. */
  get lineage(): View[] {
    return [this, ...(this.parent?.lineage ?? [])];
  }

  /** Itself and all in it, but for what is hidden, as the screens beneath the top one are. */
  get shown(): View[] {
    const isHidden = this.props.importantForAccessibility === 'no-hide-descendants' || this.props.display === 'none';
    return isHidden ? [] : [this, ...this.children.flatMap(({ shown }) => shown)];
  }
}

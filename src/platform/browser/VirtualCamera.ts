/** What somebody holds before the phone's camera. */
export class VirtualCamera {
  private code: string | null = null;
  private readonly listeners = new Set<() => void>();

  get heldCode() {
    return this.code;
  }

  /** Null takes it away. */
  hold(code: string | null) {
    this.code = code;
    this.listeners.forEach((listener) => listener());
  }

  readonly subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };
}

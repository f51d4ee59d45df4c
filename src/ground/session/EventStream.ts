type Listener = (payload?: unknown) => void;

/** A small event emitter. Listeners run at once, in the order in which they came. */
export class EventStream {
  private readonly listeners = new Map<string, readonly Listener[]>();

  on(event: string, listener: Listener = () => {}) {
    this.listeners.set(event, [...(this.listeners.get(event) ?? []), listener]);
    return () => {
      const left = (this.listeners.get(event) ?? []).filter((other) => other !== listener);
      if (left.length) this.listeners.set(event, left);
      else this.listeners.delete(event);
    };
  }

  emit(event: string, payload?: unknown) {
    this.listeners.get(event)?.forEach((listener) => listener(payload));
  }

  removeAllListeners() {
    this.listeners.clear();
  }
}

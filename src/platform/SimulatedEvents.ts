/** What a simulated module reports. Tests let it say anything. */
export class SimulatedEvents<Event extends string> {
  private readonly listeners = new Map<Event, Set<(...payload: unknown[]) => void>>();

  emit(event: Event, ...payload: unknown[]) {
    this.listeners.get(event)?.forEach((listener) => listener(...payload));
  }

  on(event: Event, listener: (...payload: unknown[]) => void) {
    const listeners = this.listeners.get(event) ?? new Set();
    // A set holds the same function once per event, so if it was added twice, the first removal
    // already silences it for both.
    this.listeners.set(event, listeners.add(listener));
    return () => void listeners.delete(listener);
  }
}

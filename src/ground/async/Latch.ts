/** A gate that opens once. Waiting loops race it against a `sleep`, so that an event ends the wait early. */
export class Latch<Value = void> {
  private freed = false;
  private release!: (value: Value) => void;
  private readonly result = new Promise<Value>((resolve) => (this.release = resolve));

  free(value: Value) {
    this.freed = true;
    this.release(value);
  }

  waitForFree() {
    return this.result;
  }

  isFree() {
    return this.freed;
  }
}

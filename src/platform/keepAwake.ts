export interface KeepAwake {
  /** Keeps the screen from sleeping until the returned function is called. */
  request(): () => void;
}

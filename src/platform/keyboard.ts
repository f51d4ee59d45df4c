/**
 * Puts the on-screen keyboard away, whatever the platform.
 */
export interface Keyboard {
  dismiss(): void;
}

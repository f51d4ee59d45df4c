export interface Vibration {
  vibrate(millis: number): void;
}

export type StatusBarStyle = 'light-content' | 'dark-content';

export interface StatusBar {
  setStyle(style: StatusBarStyle): void;
}

export interface AlertButton {
  text: string;
  onPress?: () => void;
}

/** The system's own dialog. It lies over everything, also over an app that failed to start. */
export interface Alert {
  show(alert: { title?: string; message?: string; buttons: AlertButton[]; cancelable?: boolean }): void;
}

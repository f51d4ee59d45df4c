export interface AlertButton {
  text: string;
  onPress?: () => void;
}

interface AlertDescription {
  title?: string;
  message?: string;
  buttons: AlertButton[];
  /** Takes it away without an answer. Android cannot do that: there it stays, and its buttons do nothing more. */
  withdrawal?: AbortSignal;
}

/** The system's own dialog. It lies over everything, also over an app that failed to start, until a button is pressed. */
export interface Alert {
  show(alert: AlertDescription): void;
}

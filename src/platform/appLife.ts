export type AppState = 'active' | 'inactive' | 'background';

export interface AppLife {
  readonly state: AppState;
  onStateChange(listener: (state: AppState) => void): () => void;
  /** Leaves the app at once. */
  exit(): void;
}

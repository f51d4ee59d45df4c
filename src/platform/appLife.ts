export type AppState = 'active' | 'inactive' | 'background';

export interface AppLife {
  readonly state: AppState;
  onStateChange(listener: (state: AppState) => void): () => void;
  exit(): void;
}

export interface Voice {
  id: string;
  language: string;
}

export type SpeechEvent = 'started' | 'finished' | 'cancelled';

export interface Speech {
  voices(): Promise<Voice[]>;
  setDefaultLanguage(language: string): void;
  /** Completes as soon as a text can be spoken, and fails where none can. */
  whenReady(): Promise<void>;
  /** Takes the place of what is being spoken. Only the events tell whether anybody hears it. */
  say(text: string): void;
  stop(): void;
  /** Until the returned function is called. */
  on(event: SpeechEvent, listener: () => void): () => void;
}

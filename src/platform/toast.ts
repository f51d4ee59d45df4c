/** A short text that the system shows for a moment. It takes no touches. */
export interface Toast {
  show(text: string, place?: 'bottom' | 'middle'): void;
}

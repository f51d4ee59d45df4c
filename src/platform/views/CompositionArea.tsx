import type { ReactNode } from 'react';

export interface CompositionAreaProps {
  /** Called with true when a text starts to be composed, as with pinyin, and with false once its characters are chosen. */
  onChange: (isComposing: boolean) => void;
  /** The text field. */
  children: ReactNode;
}

/** React Native does not tell what a keyboard still composes. */
export const CompositionArea = ({ children }: CompositionAreaProps) => children;

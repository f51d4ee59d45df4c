import type { ReactNode } from 'react';
import { View } from 'react-native';

export interface CompositionAreaProps {
  /** Called with true when a text starts to be composed, as with pinyin, and with false once its characters are chosen. */
  onChange: (isComposing: boolean) => void;
  /** The text field. */
  children: ReactNode;
}

/** React Native does not tell what a keyboard still composes. It surely does no more once the field is left. */
export const CompositionArea = ({ onChange, children }: CompositionAreaProps) => (
  <View onFocus={() => onChange(true)} onBlur={() => onChange(false)}>
    {children}
  </View>
);

import type { ReactNode } from 'react';
import { View } from 'react-native';

/** Hands nothing on to the view: what notes give their parts is no property of a view. */
export const NoteColumn = ({ children }: { children?: ReactNode }) => <View>{children}</View>;

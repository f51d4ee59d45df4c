import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { Button } from '../../../common/components/controls/Button';

interface PressableViewProps {
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Is a button only when there is something to press, so that nobody is told of a disabled one. */
export const PressableView = ({ onPress, ...props }: PressableViewProps) =>
  onPress ? <Button {...props} onPress={onPress} /> : <View {...props} />;

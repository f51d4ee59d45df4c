import type { ReactNode } from 'react';
import { Modal } from 'react-native';

import { useIsInFront } from './useIsInFront';

export interface ModalLayerProps {
  visible: boolean;
  /** The back action. Without it, that does nothing. */
  onRequestClose?: () => void;
  animationType?: 'none' | 'slide' | 'fade';
  /** What a screen reader calls it, unless its first text does. */
  'aria-label'?: string;
  children: ReactNode;
}

/**
 * A transparent layer over its screen that receives the back action while it shows. While another screen covers its own, it
 * cannot be seen either.
 */
export function ModalLayer({ visible, ...props }: ModalLayerProps) {
  const isInFront = useIsInFront();
  return <Modal transparent statusBarTranslucent animationType="none" visible={visible && isInFront} {...props} />;
}

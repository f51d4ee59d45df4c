import type { ReactNode } from 'react';
import { Modal } from 'react-native';

export interface ModalLayerProps {
  visible: boolean;
  /** The back action. Without it, that does nothing. */
  onRequestClose?: () => void;
  animationType?: 'none' | 'slide' | 'fade';
  children: ReactNode;
}

/** A transparent layer over the current screen that receives the back action while it shows. */
export function ModalLayer(props: ModalLayerProps) {
  return <Modal transparent statusBarTranslucent animationType="none" {...props} />;
}

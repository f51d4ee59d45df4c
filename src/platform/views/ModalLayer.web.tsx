import { useEffect, useEffectEvent } from 'react';
import { Modal } from 'react-native';

import { phone } from '../phone';
import type { ModalLayerProps } from './ModalLayer';

export function ModalLayer(props: ModalLayerProps) {
  const goBack = useEffectEvent(() => props.onRequestClose?.());

  useEffect(() => {
    if (!props.visible) return;
    return phone.backButton.subscribe(() => {
      goBack();
      return true;
    });
  }, [props.visible]);

  // Layers lie in the order in which they mount, and the one that opened last belongs on top.
  const isGone = !props.visible && !props.animationType;
  return isGone ? null : <Modal transparent animationType="none" {...props} />;
}

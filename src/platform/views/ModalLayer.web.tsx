import { useEffect, useEffectEvent, useState } from 'react';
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

  const [hasOpened, setOpened] = useState(props.visible);
  if (props.visible && !hasOpened) setOpened(true);

  // Layers lie in the order in which they mount, and the one that opened last belongs on top. One that was open stays to
  // move away; before that it would only take time.
  const isGone = !props.visible && !(hasOpened && props.animationType);
  return isGone ? null : <Modal transparent animationType="none" {...props} />;
}

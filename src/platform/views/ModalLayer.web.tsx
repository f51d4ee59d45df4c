import { useCallback, useEffect, useState } from 'react';
import { Modal, StyleSheet, View } from 'react-native';

import { phone } from '../phone';
import type { ModalLayerProps } from './ModalLayer';
import { useIsInFront } from './useIsInFront';
import { useLatest } from './useLatest';

export function ModalLayer(props: ModalLayerProps) {
  const visible = useIsInFront() && props.visible;
  const goBack = useLatest(props.onRequestClose);

  useEffect(() => {
    if (!visible) return;
    return phone.backButton.subscribe(() => {
      goBack.current?.();
      return true;
    });
  }, [goBack, visible]);

  const [hasOpened, setOpened] = useState(visible);
  if (visible && !hasOpened) setOpened(true);

  const [name, setName] = useState('');
  const readName = useCallback((layer: unknown) => {
    if (layer instanceof HTMLElement) setName(nameOf(layer));
  }, []);

  // Layers lie in the order in which they mount, and the one that opened last belongs on top. One that was open stays to
  // move away; before that it would only take time.
  const isGone = !visible && !(hasOpened && props.animationType);
  if (isGone) return null;
  return (
    <Modal transparent animationType="none" aria-label={name} {...props} visible={visible}>
      {/* It takes the focus, which the browser would draw around the first button. */}
      <View ref={readName} tabIndex={-1} style={styles.layer}>
        {props.children}
      </View>
    </Modal>
  );
}

/** What a screen reader calls it: its first text, but for those on buttons. */
function nameOf(layer: HTMLElement) {
  const texts = document.createTreeWalker(layer, NodeFilter.SHOW_TEXT);
  while (texts.nextNode()) {
    const { parentElement, textContent } = texts.currentNode;
    if (textContent?.trim() && !parentElement?.closest('[role=button]')) return textContent;
  }
  return layer.querySelector('[aria-label]')?.ariaLabel ?? layer.textContent;
}

const styles = StyleSheet.create({ layer: { flex: 1, outlineStyle: 'solid', outlineWidth: 0 } });

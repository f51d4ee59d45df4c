/*
 * Slides its content up over a dark backdrop and back down as `visible` changes. `isShown` keeps
 * the modal mounted after `visible` turns false, until the content has sunk.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ModalLayer } from '../../../platform/views/ModalLayer';
import { Motion, MovingView } from '../../../platform/views/Motion';
import { useBottomEdge } from '../edges/bottomEdge';
import { DeviceHeight } from '../edges/deviceSize';

const RISE_MS = 200;
const SINK_MS = 50;

/** Shows its content at the bottom of a darkened screen while `visible` is true. */
export function CustomActionSheet({ visible, children }: { visible: boolean; children?: ReactNode }) {
  const [isShown, setIsShown] = useState(visible);
  const [motion] = useState(() => new Motion({ translateY: DeviceHeight }));
  const edge = useBottomEdge();
  // Set while rendering, so the modal is there before the effect below starts to raise the
  // content.
  if (visible && !isShown) setIsShown(true);

  useEffect(() => {
    // If `visible` turns true again during the sinking, the cleanup clears this flag. Otherwise
    // the end of the old movement would hide a sheet that is open again.
    let isCurrent = true;
    const moved = visible ? motion.glideTo({ translateY: 0 }, RISE_MS) : motion.glideTo({ translateY: DeviceHeight }, SINK_MS);
    void moved.then(() => !visible && isCurrent && setIsShown(false));
    return () => void (isCurrent = false);
  }, [visible, motion]);

  return (
    <ModalLayer visible={isShown} animationType="fade">
      <View style={styles.backdrop}>
        <MovingView motion={motion} style={[styles.content, { marginBottom: edge }]}>
          {children}
        </MovingView>
      </View>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.7)' },
  content: { flex: 1, justifyContent: 'flex-end' },
});

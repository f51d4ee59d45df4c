import { Suspense } from 'react';
import { StyleSheet, View } from 'react-native';

import { ModalLayer } from '../../../platform/views/ModalLayer';
import { lazyScreen } from '../../lazyScreen';
import { TapsAround } from '../gestures/TapsAround';
import { LoadingView } from '../placeholders/LoadingView';

interface PictureViewerProps {
  /** Their addresses, "file://" ones among them. Without any there is nothing to see. */
  pictures: readonly string[];
  onClose: () => void;
}

/** Shows pictures in full size over everything, the first one first. A tap closes it. */
export function PictureViewer({ pictures, onClose }: PictureViewerProps) {
  if (!pictures.length) return null;
  return (
    <ModalLayer visible aria-label="图片" onRequestClose={onClose}>
      <View style={styles.ground}>
        <TapsAround onPress={onClose} />
        <Suspense fallback={<LoadingView style={styles.loading} />}>
          <PicturePages pictures={pictures} onClose={onClose} />
        </Suspense>
      </View>
    </ModalLayer>
  );
}

const PicturePages = lazyScreen(() => import('./PicturePages'));

const styles = StyleSheet.create({ ground: { flex: 1, backgroundColor: 'black' }, loading: { pointerEvents: 'none' } });

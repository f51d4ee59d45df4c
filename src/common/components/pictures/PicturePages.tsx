/*
 * Lays the pictures side by side on a strip that `PageMotion` moves, one screen width for each.
 * The motion reports the page through `setPlace`, and `place` then decides which pages are mounted
 * and what the counter says. `ZoomArea` notes in `isEnlarged` whether a picture is magnified,
 * which the motion can ask about.
 */
import { useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { MovingView } from '../../../platform/views/Motion';
import { ZoomArea } from '../../../platform/views/ZoomArea';
import { useBottomEdge } from '../edges/bottomEdge';
import { DeviceWidth } from '../edges/deviceSize';
import { PageMotion } from '../gestures/PageMotion';
import { swipedSideways } from '../gestures/swipeSideways';
import { useSecondTap } from '../hooks/useSecondTap';
import { UnScaleText } from '../text/UnScaleText';
import { ServerImage } from './ServerImage';

interface PicturePagesProps {
  pictures: readonly string[];
  onClose: () => void;
}

export default function PicturePages({ pictures, onClose }: PicturePagesProps) {
  const [place, setPlace] = useState(0);
  // A ref, since the motion is made once and its function has to read the present value, and since
  // nothing drawn depends on it.
  const isEnlarged = useRef(false);
  // Held in state so that one motion lasts through all redraws; its width and last index come from
  // the first drawing.
  const [motion] = useState(() => new PageMotion(DeviceWidth, pictures.length - 1, setPlace, () => !isEnlarged.current));
  const isSecondTap = useSecondTap();
  const edge = useBottomEdge();

  const count = pictures.length;
  // Only the current page and its neighbours are mounted: at place 3 of ten these are 2, 3 and 4,
  // at place 0 just 0 and 1. The index is attached before filtering, because it sets each page's
  // key and its `left`.
  const near = pictures.map((uri, index) => ({ uri, index })).filter(({ index }) => Math.abs(index - place) <= 1);
  return (
    <View {...motion.handlers} style={[styles.window, swipedSideways]}>
      <MovingView motion={motion.track} style={styles.window}>
        {near.map(({ uri, index }) => (
          <View key={index} aria-hidden={index !== place} style={[styles.page, { left: index * DeviceWidth }]}>
            <ZoomArea onTap={() => isSecondTap() || onClose()} onZoom={(enlarged) => (isEnlarged.current = enlarged)}>
              <ServerImage
                accessibilityLabel={count > 1 ? `图片 ${index + 1}/${count}` : '图片'}
                uri={uri}
                resizeMode="contain"
                instead={<ActivityIndicator color="white" style={StyleSheet.absoluteFill} />}
                style={styles.picture}
              />
            </ZoomArea>
          </View>
        ))}
      </MovingView>
      {count > 1 && <UnScaleText style={[styles.place, { bottom: 32 + edge }]}>{`${place + 1}/${count}`}</UnScaleText>}
    </View>
  );
}

/**
 * The counter lies over the picture, so it ignores touches and lets them through to the page.
 */
const styles = StyleSheet.create({
  window: { flex: 1 },
  page: { position: 'absolute', top: 0, bottom: 0, width: DeviceWidth },
  picture: { width: '100%', height: '100%' },
  place: { position: 'absolute', alignSelf: 'center', color: 'white', fontSize: 14, pointerEvents: 'none' },
});

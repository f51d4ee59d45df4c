import { Suspense } from 'react';
import { StyleSheet, View } from 'react-native';

import { lazyScreen } from '../../../common/lazyScreen';
import type { JourneyActionLook } from './journeyActionLooks';

// The pictures of all actions lie behind it, and load once for all screens.
const ActionDrawingOnColor = lazyScreen(() => import('./ActionDrawingOnColor'));

export const ActionPicture = ({ look, width }: { look: JourneyActionLook; width: number }) => (
  <View style={[styles.picture, { width }]}>
    <Suspense>
      <ActionDrawingOnColor name={look.actionBgImg} />
    </Suspense>
  </View>
);

const styles = StyleSheet.create({ picture: { aspectRatio: 4 / 3 } });

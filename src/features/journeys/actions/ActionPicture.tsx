import { StyleSheet, View } from 'react-native';

import { Drawing } from '../../../platform/views/Drawing';
import { actionDrawings } from './journeyActionDrawings';
import type { JourneyActionLook } from './journeyActionLooks';

export const ActionPicture = ({ look, width }: { look: JourneyActionLook; width: number }) => (
  <View style={[styles.picture, { width }]}>
    <Drawing viewBox="0 0 240 180" body={actionDrawings[look.actionBgImg]} />
  </View>
);

const styles = StyleSheet.create({ picture: { aspectRatio: 4 / 3 } });

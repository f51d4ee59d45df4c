import { View } from 'react-native';

import { Drawing } from '../../../platform/views/Drawing';
import { moodLookOf } from './moods';

/** The face of a mood, or of none. */
export const MoodPicture = ({ mood, size }: { mood?: string; size: number }) => (
  <View style={{ width: size, height: size }}>
    <Drawing viewBox="0 0 48 48" body={moodLookOf(mood).pic} />
  </View>
);

import { View } from 'react-native';

import { Drawing } from '../../../platform/views/Drawing';
import { deviceDrawings } from './deviceDrawings';

/** Nothing for a kind that the app does not know. */
export function DevicePicture({ type, width }: { type: string; width: number }) {
  const drawing = deviceDrawings.get(type);
  if (!drawing) return null;
  return (
    <View style={{ width, height: width }}>
      <Drawing viewBox="0 0 32 32" body={drawing.body} />
    </View>
  );
}

import type { View } from 'react-native';

import { dropCapture, keepCapture } from './captures';
import { phone } from './phone';

export async function captureView(view: View | null) {
  const { captureRef } = await import('react-native-view-shot');
  // It lies where a killed app would not find it again.
  const drawn = await captureRef(view, { format: 'png', quality: 1, result: 'tmpfile' });
  return keepCapture((path) => phone.files.copy(drawn.replace(/^file:\/\//, ''), path)).finally(() => dropCapture(drawn));
}

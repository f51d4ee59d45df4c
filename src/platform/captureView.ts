import type { View } from 'react-native';

export async function captureView(view: View | null) {
  const { captureRef } = await import('react-native-view-shot');
  return captureRef(view, { format: 'png', quality: 1, result: 'tmpfile' });
}

/*
 * Draws a small picture of a code between four camera corners, tinted with the main colour of the
 * theme.
 */
import { View } from 'react-native';

import { useTheme } from '../../../common/components/theme';
import { Drawing } from '../../../platform/views/Drawing';

/**
 * The shapes are written for 40 units, and the viewBox grows with this value. At 80 they would
 * fill only a quarter of the area.
 */
const SIZE = 40;

/** A code in the frame of a camera. */
export function ScanHint() {
  const { colors } = useTheme();
  return (
    <View style={{ width: SIZE, height: SIZE }}>
      <Drawing
        viewBox={`0 0 ${SIZE} ${SIZE}`}
        color={colors.main}
        body={`
<rect width="40" height="40" rx="12" fill="currentColor" fill-opacity=".12"/>
<path fill="none" stroke="currentColor" stroke-width="2" stroke-linecap="round" stroke-linejoin="round" d="M9 14v-3a2 2 0 0 1 2-2h3M26 9h3a2 2 0 0 1 2 2v3M31 26v3a2 2 0 0 1-2 2h-3M14 31h-3a2 2 0 0 1-2-2v-3"/>
<path fill="currentColor" d="M14 14h5v5h-5zM21 14h5v5h-5zM14 21h5v5h-5zM21 21h2v2h-2zM24 24h2v2h-2z"/>`}
      />
    </View>
  );
}

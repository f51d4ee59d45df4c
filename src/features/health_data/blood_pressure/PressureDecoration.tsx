/*
 * Draws a heart with a pulse line over it, tinted with the theme's blood pressure colour.
 */
import { View } from 'react-native';

import { useTheme } from '../../../common/components/theme';
import { Drawing } from '../../../platform/views/Drawing';

/** A heart that beats, pale enough to lie under text. */
export function PressureDecoration() {
  const { colors } = useTheme();
  return (
    <View style={{ width: 132, height: 88 }}>
      <Drawing body={heart + pulse} viewBox="0 0 132 88" color={colors.bloodPressureMain} />
    </View>
  );
}

const heart =
  '<path fill="currentColor" fill-opacity=".14" d="M84 94C62 78 46 64 46 45c0-13 10-23 22-23 7 0 13 3 16 9 3-6 9-9 16-9 12 0 22 10 22 23 0 19-16 33-38 49z"/>';
/**
 * The line leaves 4 56, and its steps add up to a return to height 56 at x 83, from where it runs
 * to the right edge at 132.
 */
const pulse =
  '<path fill="none" stroke="currentColor" stroke-opacity=".45" stroke-width="3" stroke-linecap="round" stroke-linejoin="round" d="M4 56h36l7-12 10 26 11-40 9 34 6-8h49"/>';

/*
 * Draws two drops and a highlight as one SVG body, tinted with the theme's blood glucose colour
 * through currentColor.
 */
import { View } from 'react-native';

import { useTheme } from '../../../common/components/theme';
import { Drawing } from '../../../platform/views/Drawing';

/** Drops of blood, pale enough to lie under text. */
export function GlucoseDecoration() {
  const { colors } = useTheme();
  return (
    <View style={{ width: 132, height: 88 }}>
      <Drawing body={drops + shine} viewBox="0 0 132 88" color={colors.bloodGlucoseMain} />
    </View>
  );
}

/**
 * The tip is at 0 0, so translate sets where the tip goes. The round part has radius 20, which the
 * scales turn into 28 and 15.
 */
const drop = 'M0 0c2 11 8 17 14 23a20 20 0 1 1-28 0C-8 17-2 11 0 0z';
const drops = `<g fill="currentColor"><path fill-opacity=".16" transform="translate(92 14) scale(1.4)" d="${drop}"/><path fill-opacity=".12" transform="translate(42 46) scale(.75)" d="${drop}"/></g>`;
const shine =
  '<path fill="none" stroke="currentColor" stroke-opacity=".4" stroke-width="3" stroke-linecap="round" d="M105 63a15 15 0 0 1-12 8"/>';

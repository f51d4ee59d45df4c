/*
 * Draws a scale and a ruler as one SVG body, tinted with a theme colour through currentColor.
 */
import { View } from 'react-native';

import { useTheme } from '../../../common/components/theme';
import { Drawing } from '../../../platform/views/Drawing';

/** A scale and a ruler, pale enough to lie under text. */
export function BodyDecoration() {
  const { colors } = useTheme();
  return (
    <View style={{ width: 132, height: 88 }}>
      <Drawing body={scale + ruler} viewBox="0 0 132 88" color={colors.extra2} />
    </View>
  );
}

/**
 * Scale and ruler both end at y 96 while the view box is 88 high, so their lower edges lie outside
 * it.
 */
const scale =
  '<g fill="currentColor" fill-opacity=".05"><rect x="18" y="30" width="74" height="66" rx="14"/><path d="M36 42h38a4 4 0 0 1 4 5 24 24 0 0 1-46 0 4 4 0 0 1 4-5z"/></g><path fill="none" stroke="currentColor" stroke-opacity=".12" stroke-width="3" stroke-linecap="round" d="M55 58l7-9"/>';
/**
 * The marks are 12 apart, 8 and 5 long in turn.
 */
const ruler =
  '<rect x="102" y="6" width="18" height="90" rx="4" fill="currentColor" fill-opacity=".06"/><path fill="none" stroke="currentColor" stroke-opacity=".12" stroke-width="2" stroke-linecap="round" d="M103 18h8M103 30h5M103 42h8M103 54h5M103 66h8M103 78h5"/>';

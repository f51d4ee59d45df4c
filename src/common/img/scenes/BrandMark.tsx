/*
 * Draws the logo in lines on a rounded square with a teal gradient, scaled from 64 × 64 to the
 * wanted size. The lines are in `currentColor`, so their white comes from the `color` given to
 * Drawing.
 */
import { useId } from 'react';
import { View } from 'react-native';

import { Drawing } from '../../../platform/views/Drawing';
import { startDrawings } from '../startIcons';

/** The app's own mark, a drop that holds the sea. */
export function BrandMark({ size = 44 }: { size?: number }) {
  // Gradient ids are shared by a whole web page, so each mark needs its own.
  const sea = useId();
  const body = `
<linearGradient id="${sea}" x2=".6" y2="1"><stop stop-color="#5ddad2"/><stop offset="1" stop-color="#1fa8a6"/></linearGradient>
<rect width="64" height="64" rx="15" fill="url(#${sea})"/>
<g transform="translate(8 6.5) scale(2)" fill="none" stroke="currentColor" stroke-width="1.5" stroke-linejoin="round">${startDrawings.FILL_LOGO}</g>`;
  return (
    <View style={{ width: size, height: size }}>
      <Drawing body={body} viewBox="0 0 64 64" color="white" />
    </View>
  );
}

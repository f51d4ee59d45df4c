/*
 * Puts an icon's bare SVG shapes into unfilled, rounded strokes on a 24 by 24 canvas, tinted
 * through `currentColor`.
 */
import { Drawing } from '../../../platform/views/Drawing';

export const IconDrawing = ({ drawing, color }: { drawing: string; color?: string }) => (
  <Drawing
    body={`<g fill="none" stroke="currentColor" stroke-width="1.75" stroke-linecap="round" stroke-linejoin="round">${drawing}</g>`}
    viewBox="0 0 24 24"
    color={color}
  />
);

import type { DrawingProps } from './Drawing';

const fill = { display: 'block', width: '100%', height: '100%' };

/** The browser draws SVG by itself; the phone's SVG package would add 17 KB to the first load. */
export function Drawing({ body, viewBox, color }: DrawingProps) {
  return <svg aria-hidden viewBox={viewBox} color={color} style={fill} dangerouslySetInnerHTML={{ __html: body }} />;
}

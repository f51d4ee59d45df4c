import { SvgXml } from 'react-native-svg';

export interface DrawingProps {
  /** SVG elements. They go into the page as they are, so only text of our own may come here. */
  body: string;
  /** The space they are drawn in, from its left top corner. */
  viewBox: string;
  /** What `currentColor` stands for in them. */
  color?: string;
}

/** Draws SVG over the whole of the view around it. */
export function Drawing({ body, viewBox, color }: DrawingProps) {
  return <SvgXml xml={`<svg viewBox="${viewBox}">${body}</svg>`} width="100%" height="100%" color={color} />;
}

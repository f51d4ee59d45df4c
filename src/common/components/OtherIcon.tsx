import { iconDrawings } from '../img/iconDrawings';
import type { IconName } from '../img/iconNames';
import { IconDrawing } from './IconDrawing';

/** An icon out of the whole table. Use `Icon`, which loads this when it is needed. */
export default function OtherIcon({ icon, color }: { icon: IconName; color?: string }) {
  const drawing: string | undefined = iconDrawings[icon];
  return drawing ? <IconDrawing drawing={drawing} color={color} /> : null;
}

import type { ComponentProps } from 'react';

import { HeadlineTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';

/** How much the headlines of the kit grow with big text. */
const GROWTH = 6;

/** A heading on the dark pages about screenings, which have sizes of their own. */
export function ScreeningHeading({ size, style, ...props }: ComponentProps<typeof HeadlineTextV2> & { size: number }) {
  const fontSize = useTheme().bigText ? size + GROWTH : size;
  return <HeadlineTextV2 role="heading" color="white" {...props} style={[{ fontSize, lineHeight: fontSize + 8 }, style]} />;
}

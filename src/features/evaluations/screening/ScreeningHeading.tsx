import type { ComponentProps } from 'react';

import { HeadlineTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';

/** Each with its size in big text, where the longest heading still fits on one line. */
const SIZES = { 22: 28, 28: 30 };

/** A heading on the dark pages about screenings, which have sizes of their own. */
export function ScreeningHeading({
  size,
  style,
  ...props
}: ComponentProps<typeof HeadlineTextV2> & { size: keyof typeof SIZES }) {
  const fontSize = useTheme().bigText ? SIZES[size] : size;
  return <HeadlineTextV2 role="heading" color="white" {...props} style={[{ fontSize, lineHeight: fontSize + 8 }, style]} />;
}

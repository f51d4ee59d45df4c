import { memo, type ComponentPropsWithRef } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

import { phone } from '../../../platform/phone';
import { loadNumberFont } from '../../fonts/loadNumberFont';
import { resolveColor, useTheme, type ColorName, type FontStyleName } from '../theme';
import { UnScaleText } from './UnScaleText';
import { UnScaleTextInput } from './UnScaleTextInput';

loadNumberFont();

const TEXT_FAMILY = phone.platformName === 'ios' ? undefined : 'PingFang Bold';

interface KitTextProps {
  /** A colour name of the theme, or a literal that begins with "#" or "rgba(". */
  color?: string;
  /** Keeps the normal size when the person has asked for big text. */
  fixedScale?: boolean;
  style?: StyleProp<TextStyle>;
}

type TextProps = ComponentPropsWithRef<typeof UnScaleText> & KitTextProps;
type InputProps = ComponentPropsWithRef<typeof UnScaleTextInput> & KitTextProps;

/** Who asks for big text can't read the palest ones either. */
const STRONGER: Record<string, ColorName> = { white30: 'white50', gray30: 'gray50', gray35: 'gray50' };

function useKitStyle(font: FontStyleName, { color: wanted, fixedScale, style }: KitTextProps): StyleProp<TextStyle> {
  const theme = useTheme();
  const color = (theme.bigText && wanted && STRONGER[wanted]) || wanted;
  const fonts = fixedScale ? theme.fontsNormal : theme.fonts;
  return [{ fontFamily: TEXT_FAMILY, ...fonts[font], color: resolveColor(theme, color) }, style];
}

const text = (font: FontStyleName) =>
  memo(function KitText({ color, fixedScale, style, ...props }: TextProps) {
    return <UnScaleText {...props} style={useKitStyle(font, { color, fixedScale, style })} />;
  });

const input = (font: FontStyleName) =>
  memo(function KitInput({ color, fixedScale, style, ...props }: InputProps) {
    return <UnScaleTextInput {...props} style={useKitStyle(font, { color, fixedScale, style })} />;
  });

export const HeadlineText = text('headline');
export const Title1Text = text('title1');
export const Title2Text = text('title2');
export const Title3Text = text('title3');
export const Title4Text = text('title4');
export const HeadText = text('head');
export const BodyText = text('body');
export const BodyInput = input('body');
export const Body2Text = text('body2');
export const Body3Text = text('body3');
export const FootnoteText = text('footnote');
export const CaptionText = text('caption');
export const LabelText = text('label');

export const LargeDataText = text('largeData');
export const BigerDataText = text('bigerData');
export const BigDataText = text('bigData');
export const BigDataInput = input('bigDataInput');
export const DataText = text('data');
export const DataInput = input('dataInput');
export const DataUnitText = text('dataUnit');
export const DataSmallText = text('dataSmall');

export const HeadlineTextV2 = text('headlineV2');
export const Title1TextV2 = text('title1V2');
export const Title2TextV2 = text('title2V2');
export const Title3TextV2 = text('title3V2');
export const Title4TextV2 = text('title4V2');
export const HeadTextV2 = text('headV2');
export const BodyTextV2 = text('bodyV2');
export const Footnote1TextV2 = text('footnote1V2');
export const Footnote2TextV2 = text('footnote2V2');
export const CaptionTextV2 = text('captionV2');
export const BigDataTextV2 = text('bigDataV2');

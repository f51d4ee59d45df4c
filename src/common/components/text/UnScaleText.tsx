import type { ComponentPropsWithRef } from 'react';
import { Text } from 'react-native';

import { phoneFont } from '../../../platform/phoneFont';
import { drawable } from './drawable';

/** A text that the phone's own font-size setting leaves alone. */
export const UnScaleText = ({ style, children, ...props }: ComponentPropsWithRef<typeof Text>) => (
  <Text allowFontScaling={false} {...props} style={phoneFont(style)}>
    {drawable(children)}
  </Text>
);

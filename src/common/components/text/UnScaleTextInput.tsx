import type { ComponentPropsWithRef } from 'react';
import { StyleSheet, TextInput } from 'react-native';

import { phoneFont } from '../../../platform/phoneFont';
import { colorsDefault } from '../theme';

/** A text field that the phone's own font-size setting leaves alone, without the system's decorations. */
export const UnScaleTextInput = ({ style, ...props }: ComponentPropsWithRef<typeof TextInput>) => (
  <TextInput
    allowFontScaling={false}
    underlineColorAndroid="transparent"
    placeholderTextColor={colorsDefault.gray35}
    {...props}
    style={phoneFont([styles.field, style])}
  />
);

const styles = StyleSheet.create({ field: { outlineStyle: 'solid', outlineWidth: 0 } });

import type { StyleProp, TextStyle } from 'react-native';

import { DataInput } from '../typography';
import { digitsOf, formatMobile, MOBILE_DIGITS } from './mobileNumber';

interface PhoneInputProps {
  /** The digits alone. */
  mobile?: string;
  onPhoneInput?: (digits: string, isComplete: boolean) => void;
  style?: StyleProp<TextStyle>;
  /** Used instead of `style` while the field is empty. */
  placeholderStyle?: StyleProp<TextStyle>;
  focus?: () => void;
  blur?: () => void;
}

/** The field for a mobile number. */
export const PhoneInput = ({ mobile = '', onPhoneInput, style, placeholderStyle, focus, blur }: PhoneInputProps) => (
  <DataInput
    keyboardType="numeric"
    placeholder="请输入手机号"
    maxLength={MOBILE_DIGITS + 2} // with the blanks between the groups
    style={mobile ? style : placeholderStyle}
    value={formatMobile(mobile)}
    onChangeText={(text) => {
      const digits = digitsOf(text);
      onPhoneInput?.(digits, digits.length === MOBILE_DIGITS);
    }}
    onFocus={focus}
    onBlur={blur}
  />
);

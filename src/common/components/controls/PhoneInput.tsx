/*
 * Shows a mobile number in groups while the caller holds it as plain digits. An edit goes through
 * editMobile, which returns the new digits and the caret's place; the digits go up to the caller,
 * and the text changes once they come back as `mobile`.
 */
import type { Ref } from 'react';
import type { StyleProp, TextInput, TextStyle } from 'react-native';

import { DataInput } from '../text/typography';
import { useCaret } from '../text/useCaret';
import { editMobile, formatMobile, MOBILE_DIGITS } from './mobileNumber';

interface PhoneInputProps {
  /** The digits alone. */
  mobile?: string;
  onPhoneInput?: (digits: string, isComplete: boolean) => void;
  onSubmit?: () => void;
  style?: StyleProp<TextStyle>;
  /** Used instead of `style` while the field is empty. */
  placeholderStyle?: StyleProp<TextStyle>;
  focus?: () => void;
  blur?: () => void;
  ref?: Ref<TextInput>;
}

export function PhoneInput({ mobile = '', onPhoneInput, onSubmit, style, placeholderStyle, focus, blur, ref }: PhoneInputProps) {
  const shown = formatMobile(mobile);
  const { placeBefore, moveTo, caretProps } = useCaret(shown);

  function edit(typed: string) {
    const { digits, caret } = editMobile(shown, placeBefore(typed), typed);
    // Counted in the regrouped text, not in the typed one: "138" with a 0 added shows as "138 0",
    // so the caret goes to 5, not 4.
    moveTo(caret);
    onPhoneInput?.(digits, digits.length === MOBILE_DIGITS);
  }

  return (
    <DataInput
      ref={ref}
      keyboardType="numeric"
      placeholder="请输入手机号"
      style={mobile ? style : placeholderStyle}
      value={shown}
      {...caretProps}
      onChangeText={edit}
      onSubmitEditing={onSubmit}
      onFocus={focus}
      onBlur={blur}
    />
  );
}

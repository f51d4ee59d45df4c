import { useRef, useState, type Ref } from 'react';
import type { StyleProp, TextInput, TextStyle } from 'react-native';

import { DataInput } from '../text/typography';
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
  const caret = useRef(0);
  // Set for a moment after each edit: the new grouping would leave the caret at the end.
  const [selection, setSelection] = useState<{ start: number; end: number }>();

  function edit(typed: string) {
    const edited = editMobile(shown, caret.current, typed);
    caret.current = edited.caret;
    setSelection({ start: edited.caret, end: edited.caret });
    onPhoneInput?.(edited.digits, edited.digits.length === MOBILE_DIGITS);
  }

  return (
    <DataInput
      ref={ref}
      keyboardType="numeric"
      placeholder="请输入手机号"
      style={mobile ? style : placeholderStyle}
      value={shown}
      selection={selection}
      onSelectionChange={({ nativeEvent }) => {
        caret.current = nativeEvent.selection.end;
        setSelection(undefined);
      }}
      onChangeText={edit}
      onSubmitEditing={onSubmit}
      onFocus={focus}
      onBlur={blur}
    />
  );
}

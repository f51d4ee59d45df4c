import { useState, type ComponentPropsWithRef } from 'react';
import { StyleSheet, TextInput } from 'react-native';

import { phoneFont } from '../../../platform/phoneFont';
import { colorsDefault } from '../theme';
import { keptOf, numberIn } from './typedNumber';
import { useCaret } from './useCaret';

interface UnScaleTextInputProps extends ComponentPropsWithRef<typeof TextInput> {
  /** Its value is the number that people mean, while it shows what they have typed: "70，" is 70, and ".5" is 0.5. */
  isNumber?: boolean;
  /** A number takes nothing but digits then, and so many behind its point. */
  decimals?: number;
  /** It takes smaller numbers only. */
  limit?: number;
}

/** A text field that the phone's own font-size setting leaves alone, without the system's decorations. */
export const UnScaleTextInput = ({ isNumber, ...props }: UnScaleTextInputProps) =>
  isNumber ? <NumberInput {...props} /> : <PlainInput {...props} />;

function NumberInput({ decimals, limit = Infinity, maxLength, value = '', onChangeText, ...props }: UnScaleTextInputProps) {
  const [typed, setTyped] = useState(value);
  const shown = numberIn(typed) === value ? typed : value;
  // Zeros in front are not saved. Did they take up room, 0120 would end as 12.
  const zeros = /^0+(?=\d)/.exec(shown)?.[0] ?? '';
  const { placeBefore, moveTo, caretProps } = useCaret(shown);
  const keep = (text: string) => (decimals === undefined ? text : keptOf(text, decimals));

  function change(text: string) {
    const kept = keep(text);
    if (Number(numberIn(kept)) >= limit) return moveTo();
    const changed = text.slice(0, text.length - shown.slice(placeBefore(text)).length);
    moveTo(keep(changed).length, kept === text);
    setTyped(kept);
    onChangeText?.(numberIn(kept));
  }

  return (
    <PlainInput
      {...props}
      {...caretProps}
      maxLength={maxLength && maxLength + zeros.length}
      value={shown}
      onChangeText={change}
    />
  );
}

const PlainInput = ({ style, ...props }: ComponentPropsWithRef<typeof TextInput>) => (
  <TextInput
    allowFontScaling={false}
    underlineColorAndroid="transparent"
    placeholderTextColor={colorsDefault.gray35}
    {...props}
    style={phoneFont([styles.field, style])}
  />
);

const styles = StyleSheet.create({ field: { outlineStyle: 'solid', outlineWidth: 0 } });

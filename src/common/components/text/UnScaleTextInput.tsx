import { useRef, useState, type ComponentPropsWithRef } from 'react';
import { StyleSheet, TextInput } from 'react-native';

import { phoneFont } from '../../../platform/phoneFont';
import { colorsDefault } from '../theme';
import { keptOf, numberIn } from './typedNumber';

interface UnScaleTextInputProps extends ComponentPropsWithRef<typeof TextInput> {
  /** Its value is the number that people mean, while it shows what they have typed: "70，" is 70, and ".5" is 0.5. */
  isNumber?: boolean;
  /** A number takes nothing but digits then, and so many behind its point. */
  decimals?: number;
  /** It takes smaller numbers only. */
  limit?: number;
  /** What any other field keeps of a typed text. */
  keep?: (typed: string) => string;
}

/** A text field that the phone's own font-size setting leaves alone, without the system's decorations. */
export const UnScaleTextInput = ({ isNumber, keep, ...props }: UnScaleTextInputProps) =>
  isNumber || keep ? <KeepingInput isNumber={isNumber} keep={keep} {...props} /> : <PlainInput {...props} />;

function KeepingInput({
  isNumber,
  decimals,
  limit = Infinity,
  keep = (typed) => (decimals === undefined ? typed : keptOf(typed, decimals)),
  maxLength,
  value = '',
  onChangeText,
  ...props
}: UnScaleTextInputProps) {
  const valueOf = isNumber ? numberIn : String;
  const [typed, setTyped] = useState(value);
  const shown = valueOf(typed) === value ? typed : value;
  // Zeros in front are not saved. Did they take up room, 0120 would end as 12.
  const zeros = /^0+(?=\d)/.exec(shown)?.[0] ?? '';
  const caret = useRef(value.length);
  const [selection, setSelection] = useState<{ start: number; end: number }>();

  function change(text: string) {
    const kept = keep(text);
    if (isNumber && Number(numberIn(kept)) >= limit) return setSelection({ start: caret.current, end: caret.current });
    const place = keep(text.slice(0, text.length - shown.slice(caret.current).length)).length;
    caret.current = place; // a browser tells of it only when a key was pressed
    setTyped(kept);
    onChangeText?.(valueOf(kept));
    // What is left out would leave the caret at the end, where the next digit makes another number.
    if (kept !== text) setSelection({ start: place, end: place });
  }

  return (
    <PlainInput
      {...props}
      maxLength={maxLength && maxLength + zeros.length}
      value={shown}
      selection={selection}
      onSelectionChange={({ nativeEvent }) => {
        caret.current = nativeEvent.selection.end;
        setSelection(undefined);
      }}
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

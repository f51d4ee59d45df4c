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
}

/** A text field that the phone's own font-size setting leaves alone, without the system's decorations. */
export const UnScaleTextInput = ({ isNumber, ...props }: UnScaleTextInputProps) =>
  isNumber ? <NumberInput {...props} /> : <PlainInput {...props} />;

function NumberInput({ decimals, value = '', onChangeText, ...props }: UnScaleTextInputProps) {
  const [typed, setTyped] = useState(value);
  const shown = numberIn(typed) === value ? typed : value;
  const caret = useRef(value.length);
  const [selection, setSelection] = useState<{ start: number; end: number }>();

  function change(text: string) {
    const keep = (part: string) => (decimals === undefined ? part : keptOf(part, decimals));
    const kept = keep(text);
    setTyped(kept);
    onChangeText?.(numberIn(kept));
    if (kept === text) return;
    // What is left out would leave the caret at the end, where the next digit makes another number.
    const place = keep(text.slice(0, text.length - shown.slice(caret.current).length)).length;
    setSelection({ start: place, end: place });
  }

  return (
    <PlainInput
      {...props}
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

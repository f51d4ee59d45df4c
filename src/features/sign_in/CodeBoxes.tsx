/*
 * Shows a code digit by digit in separate boxes while a single invisible input does the typing.
 * That input covers all the boxes, so a tap on any of them focuses it, and autofill can put in the
 * whole code at once. The text belongs to the parent; only the focus is kept here, to colour the
 * borders.
 */
import { useState, type RefObject } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';

import { DataText } from '../../common/components/text/typography';
import { useTheme } from '../../common/components/theme';
import { useFocusOnArrival } from '../../navigation/useFocusOnArrival';

export const CODE_LENGTH = 6;

interface CodeBoxesProps {
  /**
   * Created by the parent, so that it can reach the input too.
   */
  input: RefObject<TextInput | null>;
  code: string;
  onChange: (text: string) => void;
}

/** One box a digit, over an input that is there but not seen. */
export function CodeBoxes({ input, code, onChange }: CodeBoxesProps) {
  const { colors } = useTheme();
  const [focused, setFocused] = useState(false);
  useFocusOnArrival(input);

  // With "123" and the focus, boxes 0 to 2 are gray, box 3 has the main colour and the rest are
  // pale. A full code has no next box, so none is highlighted.
  function borderOf(index: number) {
    if (index < code.length) return colors.gray;
    return focused && index === code.length ? colors.main : colors.lineGray;
  }

  return (
    <View style={styles.boxes}>
      {Array.from({ length: CODE_LENGTH }, (_, index) => (
        <View key={index} style={[styles.box, { borderColor: borderOf(index) }]}>
          <DataText>{code[index] ?? ''}</DataText>
        </View>
      ))}
      <TextInput
        ref={input}
        accessibilityLabel="验证码"
        autoComplete="one-time-code"
        caretHidden
        keyboardType="number-pad"
        style={styles.input}
        value={code}
        onChangeText={onChange}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  boxes: { flexDirection: 'row', justifyContent: 'space-between', gap: 8, marginTop: 32 },
  box: {
    flex: 1,
    maxWidth: 46,
    height: 56,
    borderRadius: 12,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
  },
  input: { ...StyleSheet.absoluteFill, opacity: 0 },
});

/*
 * Draws a number field that its parent controls: typed text goes out through `onChange`, and the
 * field shows the `answer` that comes back. It takes the focus once `hasFocus` is true.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';

import { useTheme } from '../../../../common/components/theme';
import { BigDataInput, HeadTextV2 } from '../../../../common/components/typography';
import type { AnswerValue, QnrQuestion } from '../questions';

interface NumericAnswerProps {
  question: QnrQuestion;
  answer: AnswerValue | null;
  color: string;
  disabled: boolean;
  /** Whether the person can type at once. A screen that still slides in would jump to the field. */
  hasFocus: boolean;
  onChange: (typed: string) => void;
}

/** A field for a number, with its unit. */
export function NumericAnswer({ question, answer, color, disabled, hasFocus, onChange }: NumericAnswerProps) {
  const { colors } = useTheme();
  const input = useRef<TextInput>(null);
  // Runs after mounting and whenever `hasFocus` changes, so a field that was mounted too early
  // still gets the focus later. Going back to false does not take the focus away.
  useEffect(() => {
    if (hasFocus) input.current?.focus();
  }, [hasFocus]);

  // With `??` an answer of 0 still shows as "0"; only a missing answer empties the field.
  return (
    <View style={[styles.field, { borderColor: colors.lineGray }]}>
      <BigDataInput
        ref={input}
        inputMode="decimal"
        maxLength={7}
        accessibilityLabel={question.question}
        editable={!disabled}
        color={color}
        style={styles.input}
        value={String(answer ?? '')}
        onChangeText={onChange}
      />
      <HeadTextV2 color="gray70">{question.unit}</HeadTextV2>
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: 80,
    paddingHorizontal: 20,
    borderWidth: 1,
    borderRadius: 16,
    backgroundColor: 'white',
  },
  input: { flex: 1, minWidth: 0 },
});

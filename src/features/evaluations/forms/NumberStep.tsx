import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';

import { useTheme } from '../../../common/components/theme';
import { BigDataInput, HeadlineTextV2, HeadTextV2 } from '../../../common/components/typography';
import { useSecondTap } from '../../../common/components/useSecondTap';
import { ActionButton } from '../components/ActionButton';
import type { StepProps } from './ChoiceStep';

/** A question for a weight. */
export function NumberStep({ control: { name }, isStoring, hasFocus, onAnswer }: StepProps) {
  const { colors } = useTheme();
  const input = useRef<TextInput>(null);
  const isSecondTap = useSecondTap(); // on the question before
  const [typed, setTyped] = useState('');
  const number = parseFloat(typed);
  useEffect(() => {
    if (hasFocus) input.current?.focus();
  }, [hasFocus]);

  return (
    <>
      <HeadlineTextV2 role="heading" style={styles.question}>
        {name}
      </HeadlineTextV2>
      <View style={[styles.field, { borderColor: colors.lineGray }]}>
        <BigDataInput
          ref={input}
          inputMode="decimal"
          maxLength={5}
          accessibilityLabel={name}
          editable={!isStoring}
          style={styles.input}
          value={typed}
          onChangeText={setTyped}
          onBlur={() => number === 0 && setTyped('1')}
        />
        <HeadTextV2 color="gray70">Kg</HeadTextV2>
      </View>
      <ActionButton title="确定" disabled={!number} isBusy={isStoring} onPress={() => isSecondTap() || onAnswer(typed)} />
    </>
  );
}

const styles = StyleSheet.create({
  // Where the way back stands on other questions.
  question: { marginTop: 60 },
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

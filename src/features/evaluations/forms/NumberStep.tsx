/*
 * Asks for a weight in kilograms and hands it on as the text that was typed. The text is kept here
 * until the button is pressed.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { useSecondTap } from '../../../common/components/hooks/useSecondTap';
import { HeadlineTextV2 } from '../../../common/components/text/typography';
import { ActionButton } from '../components/ActionButton';
import { NumberField } from '../components/NumberField';
import type { StepProps } from './ChoiceStep';

/** A question for a weight. */
export function NumberStep({ control: { name }, canType, onAnswer }: StepProps) {
  const isSecondTap = useSecondTap(); // on the question before
  const [typed, setTyped] = useState('');
  // Used only for checks. An empty field gives NaN and "0" gives 0, and both disable the button.
  // On leaving the field a zero becomes "1", while "72.5" is passed on as it stands.
  const number = parseFloat(typed);

  return (
    <>
      <HeadlineTextV2 role="heading" style={styles.question}>
        {name}
      </HeadlineTextV2>
      <NumberField
        unit="Kg"
        hasFocus={canType}
        editable={canType}
        maxLength={5}
        accessibilityLabel={name}
        value={typed}
        onChangeText={setTyped}
        onBlur={() => number === 0 && setTyped('1')}
      />
      <ActionButton title="确定" disabled={!number} onPress={() => isSecondTap() || onAnswer(typed)} />
    </>
  );
}

const styles = StyleSheet.create({
  // Where the way back stands on other questions.
  question: { marginTop: 60 },
});

/*
 * Draws a question's options and marks the chosen ones. It keeps no choice itself: a tap reports
 * the option's place, and the mark follows the `answer` that comes back as a prop.
 */
import { StyleSheet, View } from 'react-native';

import { Icon, IconNames } from '../../../../common/components/icons/Icon';
import { AnswerOption } from '../../components/AnswerOption';
import type { EvaluationColors } from '../colorsOf';
import type { AnswerValue, QnrQuestion } from '../questions';

/** The letter that looks like a one is left out, and later options have none. */
const LETTERS = 'ABCDEFGHIKLMN';

interface ChoiceAnswerProps {
  question: QnrQuestion;
  answer: AnswerValue | null;
  colors: EvaluationColors;
  disabled: boolean;
  onChoose: (place: number) => void;
}

/** The options of a question, of which one or several can be chosen. */
export function ChoiceAnswer({ question: { type, options = [] }, answer, colors, disabled, onChoose }: ChoiceAnswerProps) {
  const isSingle = type === 'radio';
  return (
    <View role={isSingle ? 'radiogroup' : 'group'} style={styles.options}>
      {options.map(({ text }, place) => {
        // A radio answer is one place, a multi_choice answer a list, and `flat` makes a list of
        // either: 2 becomes [2], [0, 2] stays as it is, and null becomes [null], which holds no
        // place.
        const isChosen = [answer].flat().includes(place);
        // Place 0 gives "A." and place 12 gives "N."; from 13 on the lookup is undefined and the
        // text stands alone.
        const letter = isSingle && LETTERS[place] ? `${LETTERS[place]}.` : '';
        return (
          <AnswerOption
            key={place}
            text={`${letter}${text ?? ''}`}
            colors={isChosen ? colors : undefined}
            role={isSingle ? 'radio' : 'checkbox'}
            aria-checked={isChosen}
            disabled={disabled}
            onPress={() => onChoose(place)}
          >
            {!isSingle && isChosen && <Icon icon={IconNames.RIGHT} size={20} color={colors.color} />}
          </AnswerOption>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  options: { gap: 12 },
});

import { StyleSheet, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../../common/components/Icon';
import { useTheme } from '../../../../common/components/theme';
import { HeadTextV2 } from '../../../../common/components/typography';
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
  const { lineGray } = useTheme().colors;
  const isSingle = type === 'radio';
  return (
    <View role={isSingle ? 'radiogroup' : 'group'} style={styles.options}>
      {options.map(({ text }, place) => {
        const isChosen = [answer].flat().includes(place);
        const letter = isSingle && LETTERS[place] ? `${LETTERS[place]}.` : '';
        return (
          <Button
            key={place}
            role={isSingle ? 'radio' : 'checkbox'}
            aria-checked={isChosen}
            disabled={disabled}
            style={[
              styles.option,
              { borderColor: lineGray },
              isChosen && { borderColor: colors.color, backgroundColor: colors.bgColor },
            ]}
            onPress={() => onChoose(place)}
          >
            <HeadTextV2 color={isChosen ? colors.color : 'gray'} style={styles.text}>
              {letter}
              {text}
            </HeadTextV2>
            {!isSingle && isChosen && <Icon icon={IconNames.RIGHT} size={20} color={colors.color} />}
          </Button>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  options: { gap: 12 },
  option: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 56,
    paddingVertical: 12,
    paddingHorizontal: 20,
    borderWidth: 1,
    borderRadius: 16,
    backgroundColor: 'white',
  },
  text: { flexShrink: 1 },
});

/*
 * Shows a question with its options and a way back to the question before. A tap hands the
 * option's id to onAnswer, and the screen that owns the form stores it. The option on its way is
 * marked through given, so nothing is selected in here.
 */
import { StyleSheet, View } from 'react-native';

import { asChosen } from '../../../common/components/controls/asChosen';
import { Button } from '../../../common/components/controls/Button';
import { useSecondTap } from '../../../common/components/hooks/useSecondTap';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { BodyTextV2, HeadlineTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import type { FormControl } from '../ChannelForm';
import { AnswerOption } from '../components/AnswerOption';
import { colorsOf } from '../questionnaires/colorsOf';

export interface StepProps {
  control: FormControl;
  /** Not while an answer is on its way: the next question comes however late that arrives. */
  canType: boolean;
  /** The answer that is on its way. */
  given: { value: unknown } | null;
  onAnswer: (value: unknown) => void;
  /** Absent on the first question. */
  onBack?: () => void;
}

/** A question with its options. A tap on one answers it. */
export function ChoiceStep({ control: { name, options = [] }, given, onAnswer, onBack }: StepProps) {
  const { colors } = useTheme();
  // Both the way back and the options ask this first, so a tap it counts as a second one does
  // nothing.
  const isSecondTap = useSecondTap(); // on the question before

  // The button for the way back is rendered on the first question too, empty and disabled. Its
  // minimum size keeps the place, so the heading stands at the same height on each question.
  return (
    <>
      <Button
        disabled={!onBack}
        style={[styles.back, onBack && { backgroundColor: colors.gray10 }]}
        onPress={() => isSecondTap() || onBack?.()}
      >
        {onBack && (
          <>
            <Icon icon={IconNames.ARROW_LEFT} size={16} color="gray70" />
            <BodyTextV2 color="gray70">上一步</BodyTextV2>
          </>
        )}
      </Button>
      <HeadlineTextV2 role="heading">{name}</HeadlineTextV2>
      <View style={styles.options}>
        {options.map(({ id, value }, place) => {
          // The answer is wrapped in an object, so that null means none is on its way, whatever
          // value an option's id has.
          const isGiven = given !== null && given.value === id;
          return (
            <AnswerOption
              key={place}
              text={value}
              colors={isGiven ? colorsOf() : undefined}
              {...asChosen(isGiven)}
              onPress={() => isSecondTap() || onAnswer(id)}
            />
          );
        })}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  back: {
    flexDirection: 'row',
    alignSelf: 'flex-start',
    gap: 4,
    minWidth: 84,
    minHeight: 36,
    paddingHorizontal: 12,
    borderRadius: 18,
  },
  options: { gap: 12 },
});

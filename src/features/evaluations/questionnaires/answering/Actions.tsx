/*
 * Shows the buttons under a question, with a hint when earlier answers cover the rest. It reads
 * the questionnaire while rendering, so MobX renders it again as the current answer changes, and
 * it leaves every press to its parent.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { BodyTextV2 } from '../../../../common/components/text/typography';
import { ActionButton } from '../../components/ActionButton';
import type { Questionnaire } from '../Questionnaire';

interface ActionsProps {
  questionnaire: Questionnaire;
  color: string;
  submitText: string;
  onNext: () => void;
  onSubmit: () => void;
}

/** The ways on from a question: to the next one, and to the result as soon as that is possible. */
export const Actions = observer(function Actions({ questionnaire, color, submitText, ...props }: ActionsProps) {
  const { current, next, isCovered } = questionnaire;
  // A radio question gets no next button, since the tap on an option already moves on, and neither
  // does a question without a type.
  const isAnsweredByTap = !['numeric', 'multi_choice'].includes(current.question.type ?? '');
  // Without a next question only the submit button is left, and it is then no longer the second
  // one.
  return (
    <View style={styles.actions}>
      {isCovered && (
        <BodyTextV2 color="gray70" style={styles.hint}>
          {next ? '剩余问题已根据您以往选项选择，您可以继续修改或直接提交' : '已根据您以往选项选择'}
        </BodyTextV2>
      )}
      {next && !isAnsweredByTap && <ActionButton title="下一题" color={color} disabled={!current.valid} onPress={props.onNext} />}
      {(isCovered || !next) && (
        <ActionButton
          title={submitText}
          color={color}
          isSecond={Boolean(next)}
          disabled={!current.valid}
          onPress={props.onSubmit}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({ actions: { gap: 12 }, hint: { textAlign: 'center' } });

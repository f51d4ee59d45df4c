/*
 * Shows the current question of a questionnaire with the field or the options for its answer. A
 * tap or a typed text changes the questionnaire, which holds the answers, and MobX then renders
 * the page again. The outer component keeps the submission and its HUD, while the inner one is
 * mounted anew for each step.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';

import { Hud } from '../../../../common/components/dialogs/Hud';
import { useSecondTap } from '../../../../common/components/hooks/useSecondTap';
import { Title1TextV2 } from '../../../../common/components/text/typography';
import { text } from '../../../../ground/readers';
import { HEADER_HEIGHT } from '../../../../navigation/headerHeight';
import { useHeaderScroll } from '../../../../navigation/useHeaderScroll';
import { FormScrollView } from '../../../../platform/views/FormScrollView';
import { ActionButton } from '../../components/ActionButton';
import { NumberField } from '../../components/NumberField';
import { colorsOf } from '../colorsOf';
import { Actions } from './Actions';
import { ChoiceAnswer } from './ChoiceAnswer';
import { Progress } from './Progress';
import { useSubmission, type SubmissionParts } from './useSubmission';

interface QuestionPageProps extends SubmissionParts {
  /** The answers can be looked at, not changed. */
  isReadOnly: boolean;
  onRefill: () => void;
  hasArrived: boolean;
}

interface StepProps extends QuestionPageProps {
  submit: () => Promise<void>;
}

/** One question after another. */
export const QuestionPage = observer(function QuestionPage(props: QuestionPageProps) {
  const { hud, submit } = useSubmission(props);
  // The key is the length of the way, so a step forward or back mounts a new `Step` with its own
  // scroll and tap state. Changing an answer keeps the length, so a text field stays mounted while
  // somebody types.
  return (
    <>
      <Hud ref={hud} />
      <Step key={props.questionnaire.data.length} {...props} submit={submit} />
    </>
  );
});

/**
 * A type without an entry, such as numeric, gets neither the suffix in the heading nor the list of
 * options.
 */
const CHOICES: Record<string, string | undefined> = { radio: ' (单选题)', multi_choice: ' (多选题)' };

const Step = observer(function Step({ questionnaire, isReadOnly, hasArrived, submit, ...props }: StepProps) {
  const scrollProps = useHeaderScroll(props.navigation);
  const isSecondTap = useSecondTap(); // on the question before, where an answer or a button lay in the same place
  const { current, questions } = questionnaire;
  const { idx, question, answer, valid } = current;
  const kind = CHOICES[question.type ?? ''];
  const colors = colorsOf(questionnaire.id);

  // Wraps what a tap does, so that nothing happens when the guard takes it for a second tap.
  const onTap =
    <Given extends unknown[]>(act: (...given: Given) => void) =>
    (...given: Given) => {
      if (!isSecondTap()) act(...given);
    };
  const goNext = onTap(() => questionnaire.goNext());

  function choose(place: number) {
    questionnaire.changeAnswer(place);
    // The answer must be stored before this, because `goNext` follows the `skip_to` or `end` of
    // the chosen option. Without a next question it does nothing, and the page stays for
    // submitting.
    if (question.type === 'radio') questionnaire.goNext();
  }
  // Clears the answers and returns to the first question before the page becomes editable.
  function refill() {
    questionnaire.refreshData();
    props.onRefill();
  }

  // A read-only page can go on even where the step is not valid, as the first one is not at the
  // start.
  return (
    <FormScrollView {...scrollProps} contentContainerStyle={styles.content}>
      <Progress
        place={idx}
        count={questions.length}
        colors={colors}
        onBack={idx > 0 ? onTap(() => questionnaire.goPrev()) : undefined}
        onNext={idx < questions.length - 1 && (isReadOnly || valid) ? goNext : undefined}
      />
      <Title1TextV2 role="heading">
        {idx + 1}.{question.question}
        {kind}
      </Title1TextV2>
      {question.type === 'numeric' && (
        <NumberField
          unit={question.unit}
          hasFocus={hasArrived && !isReadOnly}
          maxLength={7}
          accessibilityLabel={question.question}
          editable={!isReadOnly}
          color={colors.color}
          value={String(answer ?? '')}
          onChangeText={(typed) => questionnaire.changeAnswer(typed)}
        />
      )}
      {kind && (
        <ChoiceAnswer question={question} answer={answer} colors={colors} disabled={isReadOnly} onChoose={onTap(choose)} />
      )}
      {isReadOnly ? (
        <ActionButton title="重新填写问卷" color={colors.color} onPress={onTap(refill)} />
      ) : (
        <Actions
          questionnaire={questionnaire}
          color={colors.color}
          submitText={text(props.route.params?.submitText) || '完成测评'}
          onNext={goNext}
          onSubmit={onTap(() => void submit())}
        />
      )}
    </FormScrollView>
  );
});

const styles = StyleSheet.create({
  content: { gap: 24, paddingTop: HEADER_HEIGHT + 16, paddingHorizontal: 20, paddingBottom: 40 },
});

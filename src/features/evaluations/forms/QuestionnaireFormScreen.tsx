/*
 * Leads through the controls of one form, a question at a time. The control's type picks the step,
 * the step reports an answer to give, and the form's nextStep stores it and moves on. After the
 * last question the thanks show while finish closes the form and then the screen. The form holds
 * the position; this component adds only what concerns an answer on its way.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Hud } from '../../../common/components/dialogs/Hud';
import { runUnderHud } from '../../../common/components/dialogs/runUnderHud';
import { NothingToShow } from '../../../common/components/placeholders/NothingToShow';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { sleep } from '../../../ground/async';
import type { ChannelsManager } from '../../../ground/channels/ChannelsManager';
import { closeScreen } from '../../../navigation/closeScreen';
import { HEADER_HEIGHT } from '../../../navigation/headerHeight';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useArrival } from '../../../navigation/useArrival';
import { FormScrollView } from '../../../platform/views/FormScrollView';
import { ChannelForm } from '../ChannelForm';
import type { RiskAssessmentChannelModel } from '../RiskAssessmentChannelModel';
import { ChoiceStep, type StepProps } from './ChoiceStep';
import { FormGround } from './FormGround';
import { NumberStep } from './NumberStep';
import { ThankYou } from './ThankYou';

/** How long the thanks can be read. */
const THANKS_MS = 3000;

/**
 * A control of another type finds no step here, and no question is drawn for it.
 */
const steps = { Select: ChoiceStep, NumInput: NumberStep };

type Props = ScreenProps<'Questionnaire'> & FromAppContext<'channels'>;

/** Asks what the server wants to know of somebody's health. Each answer is stored before the next question comes. */
function QuestionnaireFormScreen({ channels, navigation, route }: Props) {
  const { colors } = useTheme();
  const form = useForm(channels, route.params?.formData);
  const hasArrived = useArrival();
  const hud = useRef<Hud>(null);
  const [isStoring, setStoring] = useState(false);
  const [given, setGiven] = useState<StepProps['given']>(null);
  // A ref, because an answer already on its way must see a later tap at once. State would stay as
  // it was when that call began.
  const last = useRef<unknown>(undefined);
  if (!form) return <NothingToShow />;

  const { currentControl: control, currentIdx, controls } = form;
  const Step = control && steps[control.type as keyof typeof steps];

  async function store(change: () => Promise<unknown>) {
    setStoring(true);
    const isDone = await runUnderHud(hud, change, undefined, { mask: false, offset: HEADER_HEIGHT + 8 });
    // Only the call that ran may reset the state. If a second tap did so, the field would open and
    // the mark vanish while the first answer is still being stored.
    if (isDone === undefined) return; // an earlier one is still on its way
    setStoring(false);
    setGiven(null);
  }

  /** The last tap counts, also while a slip is on its way. */
  function give(value: unknown) {
    last.current = value;
    if (!isStoring || given) setGiven({ value }); // else the way leads back
    void store(answer);
  }

  async function answer(): Promise<void> {
    const value = last.current;
    const isLast = () => value === last.current;
    // If B is tapped while A is being stored, A's failure no longer matters and is dropped. The
    // check below then sends B, for the same question, as control is the one from the render of
    // the tap.
    await form!.nextStep({ [control!.id]: value }, isLast).catch((error: unknown) => {
      if (isLast()) throw error;
    });
    if (!isLast()) return answer();
    // Reads the position from the form again, since currentIdx above dates from before the step.
    // Nothing waits for finish, so storing ends without the three seconds of thanks.
    if (form!.currentIdx === controls.length) void finish();
  }

  async function finish() {
    try {
      // The form is closed before the pause. Nobody awaits this function, so a failure has to be
      // caught here.
      await form!.close();
      await sleep(THANKS_MS);
      closeScreen(navigation, route.key);
    } catch (error) {
      console.warn('Cannot close a form', error);
    }
  }

  // The scroll view has the position as its key, so each question starts with a new step: scrolled
  // to the top, and with no number left from the one before.
  return (
    <View style={[styles.screen, { backgroundColor: colors.mainGround }]}>
      <Hud ref={hud} />
      <FormGround />
      <FormScrollView key={currentIdx} contentContainerStyle={styles.content}>
        {Step && (
          <Step
            control={control}
            canType={hasArrived && !isStoring}
            given={given}
            onAnswer={give}
            onBack={currentIdx > 0 ? () => void store(() => form.preStep()) : undefined}
          />
        )}
        {currentIdx > 0 && currentIdx === controls.length && <ThankYou />}
      </FormScrollView>
    </View>
  );
}

export default withAppContext(['channels'])(QuestionnaireFormScreen);

/** The form that the screen was given, or the first that waits. It stays, though each change of the channel brings others. */
function useForm(channels: ChannelsManager, given: unknown) {
  const [first = null] = channels.getChannelModel<RiskAssessmentChannelModel>('quorvel')?.forms ?? [];
  const [form, setForm] = useState(given instanceof ChannelForm ? given : first);
  // Setting state during render is fine here, as it happens only while there is no form. A screen
  // opened before the channel has any shows the placeholder, then takes the first that comes and
  // keeps it.
  if (!form && first) setForm(first);
  return form;
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flexGrow: 1, gap: 24, paddingTop: HEADER_HEIGHT + 8, paddingHorizontal: 24, paddingBottom: 32 },
});

/*
 * Runs an action by a clock and sends what was counted. One `TimedAction` owns the clock and does
 * the saving, while the visit carries each check-in out. Pausing or reaching the end saves and
 * waits for the answer; editing, leaving and the closing of the screen save in passing and wait
 * for nothing. Only the button and the progress watch the clock.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';

import { DeviceBack } from '../../../common/components/phone/DeviceBack';
import { ActionFrame } from '../frame/ActionFrame';
import { ActionProgress, type ActionProgressProps } from '../frame/ActionProgress';
import { actionScreen, type ActionScreenProps } from '../frame/actionScreen';
import { useActionVisit } from '../frame/useActionVisit';
import { calendarLookOf } from '../shared/looks/actionLooks';
import { TimeProcessActionButton } from '../shared/TimeProcessActionButton';
import { TimedAction } from '../TimedAction';
import { useLeaving } from '../useLeaving';

/** An action that takes some time, which a clock counts. */
function TimeProcessActionScreen(props: ActionScreenProps) {
  const { action, term, visited, navigation } = props;
  const visit = useActionVisit(props);
  // Kept in state because the running clock lives in it: another one at the next draw would begin
  // anew.
  const [timed] = useState(() => new TimedAction({ visited, term, onEnd: () => void rest() }));
  const { clock } = timed;

  async function rest() {
    const isDone = await timed.save((send) => visit.change('打卡', send));
    // A pause short of the target saves too, but stays here: 300 of 600 seconds does not open the
    // calendar.
    if (isDone && clock.progress >= clock.target) visit.openCalendar();
  }
  const saveInPassing = () => void timed.save((send) => visit.changeInPassing('打卡', send));

  // A link or the end of the account closes the screen, too.
  useEffect(
    () => () => {
      saveInPassing();
      clock.stop();
    },
    // eslint-disable-next-line react-hooks/exhaustive-deps -- another action has another screen
    [],
  );

  // Whether the clock runs is asked at the moment of leaving, not at the last draw. The save is
  // started before the screen goes.
  const askAndLeave = useLeaving(
    () => clock.isRunning,
    () => {
      saveInPassing();
      visit.leave();
    },
  );
  const leave = () => void askAndLeave();

  function press() {
    const { buttonState } = timed;
    // A running clock is stopped by way of the save. In any state but running, idle and paused,
    // the button leaves.
    if (buttonState === 'running') void rest();
    else if (buttonState === 'idle' || buttonState === 'paused') clock.start();
    else leave();
  }

  function edit() {
    saveInPassing();
    // The edit screen reports minutes and the clock counts seconds: 30 becomes 1800.
    const callback = (minutes: number) => clock.changeTarget(60 * minutes);
    navigation.navigate('EditActionScreen', { action, actionTerm: term, callback });
  }

  // The frame gets `leave` in place of the visit's own, and the device's back button gets the same
  // one, so both ways out ask and save.
  return (
    <ActionFrame
      {...props}
      visit={{ ...visit, leave }}
      controls={<Control action={action} timed={timed} onPress={press} />}
      onEdit={edit}
    >
      <DeviceBack onPress={leave} />
      <Progress term={term} visit={visit} timed={timed} />
    </ActionFrame>
  );
}

export default actionScreen(TimeProcessActionScreen);

// Each second draws these two, and not the whole page.

interface ControlProps extends Pick<ActionScreenProps, 'action'> {
  timed: TimedAction;
  onPress: () => void;
}

/**
 * Takes `timed` and not its numbers: an observer is drawn again for what it reads itself, and
 * reading `progress` further up would tie the whole page to the clock.
 */
const Control = observer(function Control({ action: { type, state }, timed, onPress }: ControlProps) {
  const { actionBgColor, actionButtonColor } = calendarLookOf(type);
  return (
    <TimeProcessActionButton
      state={state}
      progress={timed.clock.progress}
      buttonState={timed.buttonState}
      color={actionButtonColor}
      textColor={actionBgColor}
      text="计时"
      onPress={onPress}
    />
  );
});

const Progress = observer(function Progress({
  timed: { clock },
  ...props
}: Omit<ActionProgressProps, 'progress' | 'target'> & { timed: TimedAction }) {
  return <ActionProgress {...props} progress={clock.progress} target={clock.target} />;
});

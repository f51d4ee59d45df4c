/*
 * Picks what stands at the foot of a page with a clock or amounts, from the state of the visited
 * day and then of the action. It holds no state itself: presses go to the `PersistentAction`,
 * whose observed changes lead to the next set of buttons.
 */
import { StyleSheet, View } from 'react-native';

import { IconNames } from '../../../common/components/icons/Icon';
import { observing } from '../../../common/context/observing';
import { AwaitedDays } from '../../calendar/shared/AwaitedDays';
import type { VisitedAction } from '../../calendar/VisitedAction';
import { ControlButton } from './ControlButton';
import type { JourneyActionLook } from './journeyActionLooks';
import { MakeUp } from './MakeUp';
import type { PersistentAction } from './PersistentAction';

interface ControlProps {
  action: PersistentAction;
  visited: VisitedAction;
  look: JourneyActionLook;
  onLeave: () => void;
}

const beginnings: Record<string, string | undefined> = { drink_water: '喝水', meditation: '开始冥想' };

/** Starts and stops the clock, or adds an amount. */
export const Control = observing(function Control({ action, visited, look, onLeave }: ControlProps) {
  const { amounts, buttonState, detail } = action;
  const days = visited.calendarActions.growth;
  // The order of these returns matters. Amounts and clock stay out of reach until today's progress
  // is known, and an expired action gets `MakeUp` even if it has amounts.
  if (!visited.isKnown) return <AwaitedDays days={days} button={(button) => <ControlButton look={look} {...button} />} />;
  if (visited.action.state === 'expired') return <MakeUp visited={visited} look={look} onLeave={onLeave} />;
  // `amounts` is undefined once the target is reached, so a finished drink falls through to the
  // button that leads back.
  if (amounts) {
    return (
      <View style={styles.amounts}>
        {amounts.map((amount) => (
          <ControlButton
            key={amount}
            title={`+${amount}ml`}
            look={look}
            style={styles.amount}
            onPress={() => action.add(amount)}
          />
        ))}
      </View>
    );
  }
  const start = () => action.start();
  const button = {
    ready: { title: beginnings[detail.id] ?? '开始计时', onPress: start },
    running: { title: '暂停', icon: IconNames.PAUSE, onPress: () => action.pause() },
    paused: { title: '继续', icon: IconNames.CONTINUE, onPress: start },
    finished: { title: '返回旅程', onPress: onLeave },
  }[buttonState];
  // Keyed by state, so that the second half of a double tap on start does not pause at once.
  return <ControlButton key={buttonState} {...button} look={look} />;
});

const styles = StyleSheet.create({
  amounts: { flexDirection: 'row', gap: 16, alignSelf: 'stretch' },
  amount: { flex: 1, minWidth: 0 },
});

/*
 * Offers the answers and footnotes of an action that one tap completes, and swaps them for a way
 * back and a celebration once it is reported. `useActionReport` holds the outcome: its flags
 * choose the control, and `report` takes whatever `PickActions` hands up. The page body follows
 * `isDone` alone, so an action that is over but not done keeps its picture.
 */
import { StyleSheet, View } from 'react-native';

import { closeScreen } from '../../../navigation/closeScreen';
import { ActionPage } from './ActionPage';
import { ActionPicture } from './ActionPicture';
import { Celebration } from './Celebration';
import { ControlButton } from './ControlButton';
import { journeyActionLookOf } from './journeyActionLooks';
import { journeyActionScreen, type JourneyActionProps } from './journeyActionScreen';
import { MakeUp } from './MakeUp';
import { PickActions } from './PickActions';
import { Tips } from './Tips';
import { useActionReport } from './useActionReport';
import { WaterPicture } from './WaterPicture';

/** An action that is done with one tap. */
function DisposableJourneyAction({ navigation, route: { key }, detail, descriptor, ...stores }: JourneyActionProps) {
  const { visited, isOver, isDone, report } = useActionReport(detail, stores);
  const { pick_action: choices = [] } = descriptor;
  // Takes the first group of that type; later ones of the same type are ignored. Without an answer
  // group the list is empty, and `PickActions` falls back to a plain check-in.
  const buttonsOf = (kind: string) => choices.find(({ type }) => type === kind)?.buttons ?? [];
  const look = journeyActionLookOf(detail.id);
  const leave = () => closeScreen(navigation, key);

  // `isDone` is asked first, so a finished action shows the way back even when it is also over.
  const control = isDone ? (
    <ControlButton title="返回旅程" look={look} onPress={leave} />
  ) : isOver ? (
    <MakeUp visited={visited} look={look} onLeave={leave} />
  ) : (
    <PickActions
      answers={buttonsOf('answer')}
      footnotes={buttonsOf('footnote')}
      look={look}
      onPick={(choice) => void report(choice)}
    />
  );
  return (
    <ActionPage look={look} control={control}>
      <View style={styles.head}>{isDone ? <Celebration ink={look.ink} /> : <ActionPicture look={look} width={300} />}</View>
      <Tips detail={detail} color={look.actionBgColor} picture={<WaterPicture />} />
    </ActionPage>
  );
}

export default journeyActionScreen(DisposableJourneyAction);

const styles = StyleSheet.create({ head: { alignItems: 'center', justifyContent: 'center', height: 300 } });

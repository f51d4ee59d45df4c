import { StyleSheet, View } from 'react-native';

import { NothingToShow } from '../../../common/components/NothingToShow';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { closeScreen } from '../../../navigation/closeScreen';
import { renewedBy } from '../../../navigation/renewedBy';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { readActionDetail, readPlanAction } from '../journeyPlans';
import { useActionReport } from '../useActionReport';
import { ActionPage } from './ActionPage';
import { ActionPicture } from './ActionPicture';
import { Celebration } from './Celebration';
import { ControlButton } from './ControlButton';
import { journeyActionLookOf } from './journeyActionLooks';
import { PickActions } from './PickActions';
import { Tips } from './Tips';
import { WaterPicture } from './WaterPicture';

type Props = ScreenProps<'DisposableJourneyAction'> & FromAppContext<'session' | 'journeyManager'>;

/** An action that is done with one tap. */
function DisposableJourneyAction({ navigation, route: { key, params }, ...stores }: Props) {
  const { isDone, report } = useActionReport(stores);
  const detail = readActionDetail(params?.detail);
  if (!detail) return <NothingToShow />;

  const { state = 'active' } = readPlanAction(params?.action) ?? {};
  const choices = detail.actions?.[state]?.pick_action ?? [];
  const buttonsOf = (kind: string) => choices.find(({ type }) => type === kind)?.buttons ?? [];
  const look = journeyActionLookOf(detail.id);

  const control = isDone ? (
    <ControlButton title="返回旅程" look={look} onPress={() => closeScreen(navigation, key)} />
  ) : (
    <PickActions
      answers={buttonsOf('answer')}
      footnotes={buttonsOf('footnote')}
      look={look}
      onPick={(choice) => void report(detail, choice)}
    />
  );
  return (
    <ActionPage look={look} control={control}>
      <View style={styles.head}>{isDone ? <Celebration ink={look.ink} /> : <ActionPicture look={look} width={300} />}</View>
      <Tips detail={detail} color={look.actionBgColor} picture={<WaterPicture />} />
    </ActionPage>
  );
}

export default renewedBy(['detail', 'action'], withAppContext(['session', 'journeyManager'])(DisposableJourneyAction));

const styles = StyleSheet.create({ head: { alignItems: 'center', justifyContent: 'center', height: 300 } });

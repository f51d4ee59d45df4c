import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DeviceBack } from '../../../common/components/DeviceBack';
import { Dialog } from '../../../common/components/Dialog';
import { IconNames } from '../../../common/components/Icon';
import { NothingToShow } from '../../../common/components/NothingToShow';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { closeScreen } from '../../../navigation/closeScreen';
import { NavigationIconButton } from '../../../navigation/headerButtons';
import { renewedBy } from '../../../navigation/renewedBy';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { readActionDetail, readPlanAction, type ActionDetail } from '../journeyPlans';
import { ActionPage } from './ActionPage';
import { ActionPicture } from './ActionPicture';
import { Celebration } from './Celebration';
import { Control } from './Control';
import { journeyActionLookOf } from './journeyActionLooks';
import { PersistentAction } from './PersistentAction';
import { Readout } from './Readout';
import { Tips } from './Tips';

const QUESTION = { title: '行动未完成', message: '你还未完成本行动，确定退出吗？', confirmText: '结束', cancelText: '继续' };

type Screen = ScreenProps<'PersistentJourneyAction'>;

/** Doing an action for some time, or bit by bit. */
function PersistentJourneyAction(screen: Screen) {
  const detail = readActionDetail(screen.route.params?.detail);
  return detail ? <Action {...screen} detail={detail} /> : <NothingToShow />;
}

export default renewedBy(['detail', 'action'], PersistentJourneyAction);

type ActionProps = Screen & FromAppContext<'session' | 'journeyManager'> & { detail: ActionDetail };

const Action = withAppContext(['session', 'journeyManager'])(function Action({
  navigation,
  route: { key, params },
  detail,
  ...stores
}: ActionProps) {
  const [action] = useState(() => new PersistentAction(detail, readPlanAction(params?.action), stores));
  useEffect(() => () => action.stop(), [action]);
  const look = journeyActionLookOf(detail.id);
  const leave = useLeaving(() => {
    action.leave();
    closeScreen(navigation, key);
  }, action);

  useLayoutEffect(() => {
    const headerLeft = () => (
      <NavigationIconButton
        left
        icon={IconNames.BACKWARD}
        color={look.ink}
        accessibilityLabel="返回"
        onPress={() => void leave()}
      />
    );
    navigation.setOptions({ headerLeft });
    // eslint-disable-next-line react-hooks/exhaustive-deps -- it reads what holds when it is pressed
  }, [navigation]);

  return (
    <ActionPage look={look} control={<Control action={action} look={look} onLeave={() => void leave()} />}>
      <DeviceBack onPress={() => void leave()} />
      {action.buttonState === 'finished' ? (
        <Celebration ink={look.ink} />
      ) : (
        <>
          <View style={styles.picture}>
            <ActionPicture look={look} width={190} />
          </View>
          <Readout action={action} ink={look.ink} />
        </>
      )}
      <Tips detail={detail} color={look.actionBgColor} />
    </ActionPage>
  );
});

/** Asks whoever would leave something undone. */
function useLeaving(leave: () => void, action: PersistentAction) {
  const isAsking = useRef(false);
  return async function askAndLeave() {
    if (isAsking.current) return;
    isAsking.current = true;
    const answer = action.isUnfinished ? await Dialog.confirm(QUESTION) : 'confirm';
    isAsking.current = false;
    if (answer === 'confirm') leave();
  };
}

const styles = StyleSheet.create({ picture: { position: 'absolute', top: 0, right: 0 } });

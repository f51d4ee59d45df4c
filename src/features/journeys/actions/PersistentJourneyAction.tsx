import { useEffect, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DeviceBack } from '../../../common/components/DeviceBack';
import { IconNames } from '../../../common/components/Icon';
import { NothingToShow } from '../../../common/components/NothingToShow';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { closeScreen } from '../../../navigation/closeScreen';
import { NavigationIconButton } from '../../../navigation/headerButtons';
import { renewedBy } from '../../../navigation/renewedBy';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useLeaving } from '../../calendar/useLeaving';
import { readActionDetail, readPlanAction, type ActionDetail } from '../journeyPlans';
import { ActionPage } from './ActionPage';
import { ActionPicture } from './ActionPicture';
import { Celebration } from './Celebration';
import { Control } from './Control';
import { journeyActionLookOf } from './journeyActionLooks';
import { PersistentAction } from './PersistentAction';
import { Readout } from './Readout';
import { Tips } from './Tips';

type Screen = ScreenProps<'PersistentJourneyAction'>;

/** Doing an action for some time, or bit by bit. */
function PersistentJourneyAction(screen: Screen) {
  const detail = readActionDetail(screen.route.params?.detail);
  return detail ? <Action {...screen} detail={detail} /> : <NothingToShow />;
}

export default renewedBy(['detail', 'action'], PersistentJourneyAction);

type ActionProps = Screen & FromAppContext<'journeyManager' | 'calendarActions'> & { detail: ActionDetail };

const Action = withAppContext(['journeyManager', 'calendarActions'])(function Action({
  navigation,
  route: { key, params },
  detail,
  ...stores
}: ActionProps) {
  const [action] = useState(() => new PersistentAction(detail, readPlanAction(params?.action), stores));
  useEffect(() => () => action.stop(), [action]);
  const look = journeyActionLookOf(detail.id);
  const leave = useLeaving(
    () => action.isUnfinished,
    () => {
      action.leave();
      closeScreen(navigation, key);
    },
  );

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

const styles = StyleSheet.create({ picture: { position: 'absolute', top: 0, right: 0 } });

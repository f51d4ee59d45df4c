/*
 * Runs the screen of an action that builds up by a clock or by amounts, and sees to it that
 * progress is reported on the way out. One visit and one `PersistentAction` live as long as the
 * screen and are shared by the control and the readout. The header, the device's back button and
 * the finished control all go through the same `leave`; a screen that is removed some other way is
 * covered by `stop`.
 */
import { useEffect, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { show } from '../../../common/components/dialogs/toast';
import { IconNames } from '../../../common/components/icons/Icon';
import { DeviceBack } from '../../../common/components/phone/DeviceBack';
import { closeScreen } from '../../../navigation/closeScreen';
import { NavigationIconButton } from '../../../navigation/headerButtons';
import { useLeaving } from '../../calendar/useLeaving';
import { ActionPage } from './ActionPage';
import { ActionPicture } from './ActionPicture';
import { Celebration } from './Celebration';
import { Control } from './Control';
import { journeyActionLookOf } from './journeyActionLooks';
import { journeyActionScreen, type JourneyActionProps } from './journeyActionScreen';
import { PersistentAction } from './PersistentAction';
import { Readout } from './Readout';
import { Tips } from './Tips';
import { visitOf } from './visitOf';

/** Doing an action for some time, or bit by bit. */
function PersistentJourneyAction({ navigation, route: { key }, detail, action: planned, ...stores }: JourneyActionProps) {
  // The initialisers run on mount only. Building these on each render would drop the running clock
  // and the link to the day.
  const [visited] = useState(() => visitOf(stores.calendarActions, detail, planned));
  const [action] = useState(() => new PersistentAction(detail, { ...stores, visited, onFailure: () => show('操作失败') }));
  // Unmounting pauses a clock that still runs, which reports its time, and then stops it for good.
  useEffect(() => () => action.stop(), [action]);
  const look = journeyActionLookOf(detail.id);
  const leave = useLeaving(
    () => action.isUnfinished,
    () => {
      // Has to come before the screen closes: for an action with a clock it pauses and reports.
      // For one that still offers amounts it does nothing, as each press has already reported
      // itself.
      action.leave();
      closeScreen(navigation, key);
    },
  );

  // A layout effect puts the button into the header before the first paint, so the default one
  // does not flash up.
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
    <ActionPage look={look} control={<Control action={action} visited={visited} look={look} onLeave={() => void leave()} />}>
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
}

export default journeyActionScreen(PersistentJourneyAction);

const styles = StyleSheet.create({ picture: { position: 'absolute', top: 0, right: 0 } });

import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { BodyTextV2 } from '../../../../common/components/text/typography';
import { RepeatingTask } from '../../../../ground/async';
import type { Navigation } from '../../../../navigation/routeTypes';
import type { ToiletDevice } from '../../../toilets/ToiletDevice';
import { DeviceTestController } from '../controller/DeviceTestController';
import type { HealthTestManager } from '../HealthTestManager';
import { GAP } from './StartSlider';
import { StateLine } from './StateLine';
import { TestItemCard } from './TestItemCard';
import { ToiletIllustration } from './ToiletIllustration';

/** People close a door, and wait until they can begin. */
const LOOK_EVERY_MS = 4000;

interface ToiletAreaProps {
  device: ToiletDevice;
  healthTestManager: HealthTestManager;
  checkBle: () => boolean;
}

/** The tests of one toilet, or why it cannot test now. */
export const ToiletArea = observer(function ToiletArea({ device, healthTestManager, checkBle }: ToiletAreaProps) {
  const [controller] = useState(() => new DeviceTestController(device, healthTestManager));
  const { modules, testItems } = controller;
  useFreshState(controller);
  // With a single module there is nothing else to offer, so what keeps it from testing keeps the toilet.
  const levels = controller.available && modules.length === 1 ? [controller, ...modules] : [controller];

  if (testItems.length && levels.every(({ available }) => available)) {
    return (
      <View style={styles.cards}>
        {testItems.slice(0, 2).map((item, index) => (
          <TestItemCard
            key={index}
            model={item}
            device={controller}
            checkBle={checkBle}
            mode={testItems.length === 1 ? 'whole' : index ? 'right' : 'left'}
          />
        ))}
      </View>
    );
  }
  const states = levels.flatMap((level) => level.states);
  return (
    <ToiletIllustration device={controller}>
      <View style={styles.states}>
        {(states.length ? states : [{ text: '暂无芯片' }]).map((state) => (
          <StateLine key={state.text} state={state} />
        ))}
      </View>
    </ToiletIllustration>
  );
});

/** Asks how the toilet is whenever people come to it, and again and again while something is in the way. */
function useFreshState(controller: DeviceTestController) {
  useFocusEffect(
    useCallback(() => {
      let isNew = true;
      const looking = new RepeatingTask(
        async () => {
          if (isNew || controller.isBlocked) await controller.device.reload();
          isNew = false;
        },
        { repeatMillis: LOOK_EVERY_MS },
      );
      looking.start();
      return () => looking.stop();
    }, [controller]),
  );
}

/** Takes the place of the first toilet. */
export function NoToilet() {
  const navigation = useNavigation<Navigation>();
  return (
    <Button onPress={() => navigation.navigate('DeviceDiscovery')}>
      <ToiletIllustration>
        <BodyTextV2 color="white" style={styles.add}>
          添加马桶
        </BodyTextV2>
      </ToiletIllustration>
    </Button>
  );
}

const styles = StyleSheet.create({
  cards: { flexDirection: 'row', gap: GAP },
  states: { marginTop: 44 },
  add: { marginTop: 240 },
});

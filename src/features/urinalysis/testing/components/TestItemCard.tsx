import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import type { DeviceTestController } from '../controller/DeviceTestController';
import type { DeviceTestItem } from '../controller/DeviceTestItem';
import { startOnCard } from '../startOnCard';
import { RunningTest } from './RunningTest';
import { CARD_WIDTH, StartSlider } from './StartSlider';
import { StateLine } from './StateLine';
import { HEIGHT, ToiletIllustration, WIDTH } from './ToiletIllustration';

interface TestItemCardProps {
  model: DeviceTestItem;
  device: DeviceTestController;
  /** Whether Bluetooth keeps nobody from starting. Else the screen says what is missing. */
  checkBle: () => boolean;
  /** How much of the toilet shows behind it. */
  mode?: 'left' | 'right' | 'whole';
}

/** One test of a toilet: the slider that starts it or, while it runs, how far it is. */
export const TestItemCard = observer(function TestItemCard({ model, device, checkBle, mode = 'left' }: TestItemCardProps) {
  const { currentTest, available, module } = model;
  return (
    <View style={mode === 'whole' ? styles.whole : styles.card}>
      <View style={[styles.toilet, mode === 'right' ? { right: 0 } : { left: 0 }]}>
        <ToiletIllustration device={device} />
      </View>
      <View style={styles.card}>
        {currentTest ? (
          <RunningTest test={currentTest} statusList={model.statusList} isOutOfTouch={module.testMgr.isOutOfTouch} />
        ) : (
          <StartSlider
            icon={model.icon}
            title={model.title}
            disabled={!available || module.isWorking}
            disabledInfo={available ? '工作中' : undefined}
            onStart={() => startOnCard(model, checkBle)}
          >
            {model.states.map((state) => (
              <StateLine key={state.text} state={state} />
            ))}
          </StartSlider>
        )}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  card: { width: CARD_WIDTH, height: HEIGHT, overflow: 'hidden', borderRadius: 8 },
  whole: { width: WIDTH, height: HEIGHT, alignItems: 'center' },
  toilet: { position: 'absolute' },
});

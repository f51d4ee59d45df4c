/*
 * Draws the toilet with a mark for each module of the controller, or a target mark when there is
 * no controller. The drawing and the marks share a canvas of fixed size that is scaled as a whole
 * to the available width. Children lie outside that canvas, so they keep their own size.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { DeviceWidth } from '../../../../common/components/edges/deviceSize';
import { Drawing } from '../../../../platform/views/Drawing';
import type { DeviceTestController } from '../controller/DeviceTestController';
import { Electrodes } from './Electrodes';
import { SamplingPort } from './SamplingPort';
import { TargetMark } from './TargetMark';
import { toiletDrawing } from './toiletDrawing';

const CANVAS = { width: 343, height: 364 };

export const WIDTH = DeviceWidth - 32;
/**
 * Keeps the proportions of the canvas. A device width of 375 gives a WIDTH of 343, a HEIGHT of 364
 * and a scale of 1.
 */
export const HEIGHT = (WIDTH * CANVAS.height) / CANVAS.width;

interface ToiletIllustrationProps {
  /** Without one, a toilet can be added here. */
  device?: DeviceTestController;
  children?: ReactNode;
}

/** The toilet from above. What tests right now moves. */
export const ToiletIllustration = ({ device: controller, children }: ToiletIllustrationProps) => (
  <View style={styles.box}>
    <View style={styles.canvas}>
      <View style={styles.toilet}>
        <Drawing body={toiletDrawing} viewBox={`0 0 ${CANVAS.width} ${CANVAS.height}`} />
      </View>
      {controller ? <Sensors controller={controller} /> : <TargetMark />}
    </View>
    {children}
  </View>
);

const Sensors = observer(function Sensors({ controller: { modules, testItems } }: { controller: DeviceTestController }) {
  return modules.map((module) => {
    const Sensor = module.testType === 'ecg' ? Electrodes : SamplingPort;
    // A module counts as active as soon as one of its own items has a current test. Reading this
    // inside the observer redraws the marks when a test starts or ends.
    const isActive = testItems.some((item) => item.module === module && item.currentTest);
    return <Sensor key={module.testType} isActive={isActive} />;
  });
});

const styles = StyleSheet.create({
  box: { width: WIDTH, height: HEIGHT, alignItems: 'center' },
  canvas: {
    position: 'absolute',
    left: 0,
    ...CANVAS,
    overflow: 'hidden',
    borderRadius: 8,
    backgroundColor: 'black',
    transform: [{ scale: WIDTH / CANVAS.width }],
    transformOrigin: 'left top',
  },
  toilet: { position: 'absolute', ...CANVAS, opacity: 0.1 },
});

/*
 * Builds the stack of the device tool and hands its screens the theme and the task manager through
 * `Context`. The fixed routes stand first, then one for each entry of `TASK_TYPES`. The provider
 * lies outside the navigation container, so whatever the stack renders can reach it.
 */
import { useTheme } from '../common/components/theme';
import { bluetoothHeader, rising } from '../features/toilets/bluetoothHeader';
import FingerprintRegister from '../features/toilets/reader/shared/FingerprintRegister';
import { AppNavigationContainer } from '../navigation/AppNavigationContainer';
import { kyvCreateStackNavigator } from '../navigation/kyvCreateStackNavigator';
import { Context } from './Context';
import { TestingRCPairing } from './pairing/TestingRCPairing';
import type { TaskManager } from './TaskManager';
import { TASK_TYPES } from './taskTypes';
import { TestingHome, testingHomeHeader } from './TestingHome';
import { TestingScan } from './TestingScan';

/**
 * Later keys win in this literal: a task type whose route had the name of a fixed one would take
 * its place. At present the spread adds `TestingToiletTask`.
 */
const ToolStack = kyvCreateStackNavigator(
  {
    TestingHome: { screen: TestingHome, options: testingHomeHeader },
    TestingScan: { screen: TestingScan, options: { headerShown: false } },
    TestingRCPairing: { screen: TestingRCPairing, options: bluetoothHeader('指纹识别仪配对测试', () => rising) },
    TestingFingerprintRegister: { screen: FingerprintRegister, options: bluetoothHeader('添加指纹', () => rising) },
    ...Object.fromEntries(Object.values(TASK_TYPES).map(({ route, screen, options }) => [route, { screen, options }])),
  },
  { initialRouteName: 'TestingHome' },
);

export function DeviceToolNavigator({ taskManager }: { taskManager: TaskManager }) {
  const theme = useTheme();
  return (
    <Context value={{ theme, taskManager }}>
      <AppNavigationContainer>
        <ToolStack />
      </AppNavigationContainer>
    </Context>
  );
}

/*
 * Leads from a scanned code to the tests of one toilet, in a stack of its own within the
 * `TestingScan` route. The camera step takes the serial number out of the code and passes it to
 * the task screen. That screen's `goBack` and the phone's back button both lead to `TestingHome`,
 * not to the camera.
 */
import { useIsFocused } from '@react-navigation/native';
import { useRef } from 'react';

import { Dialog } from '../common/components/dialogs/Dialog';
import { IconNames } from '../common/components/icons/Icon';
import { DeviceBack } from '../common/components/phone/DeviceBack';
import { CodeCamera } from '../features/scanner/CodeCamera';
import { appStackNavigationOptions } from '../navigation/appStackNavigationOptions';
import { NavigationIconButton } from '../navigation/headerButtons';
import { kyvCreateStackNavigator } from '../navigation/kyvCreateStackNavigator';
import type { ScreenProps } from '../navigation/routeTypes';
import { ToiletTestTaskScreen, toiletTestTaskHeader } from './toilet_test/ToiletTestTaskScreen';

const SERIAL_NUMBER = /^(?:SN|sn):\/\/(.+)/;

const scannerHeader = appStackNavigationOptions(({ navigation }) => ({
  title: '二维码',
  float: true,
  dark: true,
  gestureEnabled: false,
  headerLeft: (
    <NavigationIconButton
      left
      icon={IconNames.BACKWARD}
      color="white"
      accessibilityLabel="返回"
      onPress={() => navigation.goBack()}
    />
  ),
}));

/** Reads the code of one toilet. For another one the scanner is opened anew. */
function TestingScanStep({ navigation }: ScreenProps<'TestingScanStep'>) {
  // A ref and not state, because another code can arrive before the next render and has to see the
  // change at once.
  const isBusy = useRef(false);

  async function read(code: string) {
    if (isBusy.current) return;
    isBusy.current = true;
    const [, serialNumber] = SERIAL_NUMBER.exec(code) ?? [];
    if (serialNumber) {
      navigation.navigate('TestingSNStep', { serialNumber, goBack: () => navigation.navigate('TestingHome') });
      // The flag stays set here, so this camera step takes no further code once a toilet was
      // found.
      return;
    }
    // Codes are ignored until this alert has settled. Otherwise the same wrong code, still in
    // view, could open one alert after another.
    await Dialog.alert({ title: '无效的设备二维码' });
    isBusy.current = false;
  }

  // A camera that runs on below the tests would only warm the phone.
  if (!useIsFocused()) return null;
  return <CodeCamera onCode={(code) => void read(code)} onRefused={() => navigation.isFocused() && navigation.goBack()} />;
}

const ScanStack = kyvCreateStackNavigator({
  TestingScanStep: { screen: TestingScanStep, options: scannerHeader },
  TestingSNStep: { screen: ToiletTestTaskScreen, options: toiletTestTaskHeader },
});

/** From the code on a toilet to its tests. */
export const TestingScan = ({ navigation }: ScreenProps<'TestingScan'>) => (
  <>
    <DeviceBack onPress={() => navigation.navigate('TestingHome')} />
    <ScanStack />
  </>
);

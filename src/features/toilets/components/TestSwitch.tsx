import { observer } from 'mobx-react-lite';

import { SwitchButton } from '../../../common/components/controls/SwitchButton';
import { Dialog } from '../../../common/components/dialogs/Dialog';
import { changeUntilReported } from '../changeUntilReported';
import { DeviceSettingRow } from '../shared/DeviceSettingRow';
import type { ToiletDevice } from '../ToiletDevice';
import type { ScreenState } from './ScreenState';

const TESTS = {
  urinalysis: {
    title: '尿检功能开关',
    name: '尿液检测功能',
    pending: 'urinalysisNextEnabled',
    isOn: (device: ToiletDevice) => device.urinalysisSwitchEnabled,
    change: (device: ToiletDevice, on: boolean) => device.setUrinalysisSwitch(on),
  },
  ecg: {
    title: '生物电检测功能开关',
    name: '生物电检测功能',
    pending: 'ecgNextEnabled',
    isOn: (device: ToiletDevice) => Boolean(device.ecg?.enable),
    change: (device: ToiletDevice, on: boolean) => device.setEcgSwitch(on),
  },
} as const;

interface TestSwitchProps {
  test: keyof typeof TESTS;
  device: ToiletDevice;
  screenState: ScreenState;
}

export const TestSwitch = observer(function TestSwitch({ test, device, screenState }: TestSwitchProps) {
  const { title, name, pending, isOn, change } = TESTS[test];

  async function toggle() {
    const next = !isOn(device);
    screenState.setExtra({ [pending]: next });
    const answer = await Dialog.confirm({ title: `确认要${next ? '打开' : '关闭'}${name}吗？` });
    if (answer === 'confirm') {
      await screenState.doProgress(() =>
        changeUntilReported(
          device,
          () => change(device, next),
          () => isOn(device) === next,
        ),
      );
    }
    screenState.setExtra(null);
  }

  return (
    <DeviceSettingRow title={title}>
      <SwitchButton
        accessibilityLabel={title}
        value={screenState.extra?.[pending] ?? isOn(device)}
        onValueChange={() => void toggle()}
      />
    </DeviceSettingRow>
  );
});

/*
 * Shows the toilet's self-cleaning time and lets the person change it. The screen's shared extra
 * moves from an open picker to the pending time and then to null.
 */
import { observer } from 'mobx-react-lite';

import { TimePicker } from '../../../common/components/dates/TimePicker';
import { changeUntilReported } from '../changeUntilReported';
import { dayTimeOf, showDayTime, todayAt } from '../dayTime';
import { DeviceSettingRow } from '../shared/DeviceSettingRow';
import type { ToiletDevice } from '../ToiletDevice';
import type { ScreenState } from './ScreenState';

export const AutocleanTime = observer(function AutocleanTime({
  device,
  screenState,
}: {
  device: ToiletDevice;
  screenState: ScreenState;
}) {
  const { extra } = screenState;
  // The pending time goes first, so the row shows the choice while the device still reports the
  // old time.
  const time = extra?.nextTime ?? device.autocleanTime ?? '';

  async function change(chosen: Date) {
    const nextTime = dayTimeOf(chosen);
    // This replaces the whole of extra, so showPicker is gone and the picker closes.
    screenState.setExtra({ nextTime });
    await screenState.doProgress(() =>
      changeUntilReported(
        device,
        () => device.setAutocleanTime(nextTime),
        () => device.autocleanTime === nextTime,
      ),
    );
    // With the pending time dropped, the row shows again whatever the device reports.
    screenState.setExtra(null);
  }

  return (
    <>
      <DeviceSettingRow
        title="自洁时间"
        detail="(尽量选择晨尿前自洁)"
        value={showDayTime(time)}
        onPress={() => screenState.setExtra({ showPicker: true })}
      />
      <TimePicker
        title="自洁时间"
        visible={extra?.showPicker ?? false}
        value={todayAt(time)}
        onConfirm={(chosen) => void change(chosen)}
        onCancel={() => screenState.setExtra(null)}
      />
    </>
  );
});

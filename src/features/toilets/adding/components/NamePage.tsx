import { Dialog } from '../../../../common/components/dialogs/Dialog';
import { NewDeviceNameForm } from '../../shared/NewDeviceNameForm';
import type { ToiletDevice } from '../../ToiletDevice';
import type { ProcedurePageHandle } from '../ProcedurePageHandle';
import { serverFailure } from '../serverFailure';

export function NamePage({ device, procedure }: { device: ToiletDevice; procedure: ProcedurePageHandle }) {
  function tellOf(error: unknown) {
    if (!procedure.settled) void Dialog.alert({ title: '操作失败', message: serverFailure(error).message });
  }

  return (
    <NewDeviceNameForm
      headerText="添加设备"
      deviceName="设备"
      initial={device.name}
      save={(name) => device.update({ name })}
      onFailure={tellOf}
      onSaved={() => procedure.next()}
    />
  );
}

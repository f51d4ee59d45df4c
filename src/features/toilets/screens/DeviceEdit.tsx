import { withToilet, type ToiletScreenProps } from '../components/withToilet';
import { DeviceNameForm } from '../shared/DeviceNameForm';

/** Gives a toilet another name. */
function DeviceEdit({ device, ...screen }: ToiletScreenProps<'DeviceEdit'>) {
  async function save(name: string) {
    await device.update({ name });
    const { onSuccess } = screen.route.params ?? {};
    if (typeof onSuccess === 'function') onSuccess();
  }
  return <DeviceNameForm {...screen} name={device.name} save={save} />;
}

export default withToilet(DeviceEdit);

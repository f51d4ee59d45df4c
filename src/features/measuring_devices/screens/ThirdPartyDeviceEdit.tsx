/*
 * Renames a measuring device through the shared name form.
 */
import { DeviceNameForm } from '../../toilets/shared/DeviceNameForm';
import { withTPDevice, type TPDeviceScreenProps } from './withTPDevice';

function ThirdPartyDeviceEdit({ device, ...screen }: TPDeviceScreenProps<'ThirdPartyDeviceEdit'>) {
  async function save(name: string) {
    await device.update({ name });
    const { onSuccess } = screen.route.params ?? {};
    // Reached only when the update has succeeded; a failure goes to the form as a rejected
    // promise.
    if (typeof onSuccess === 'function') onSuccess(device);
  }
  return <DeviceNameForm {...screen} name={device.name} save={save} />;
}

export default withTPDevice(ThirdPartyDeviceEdit);

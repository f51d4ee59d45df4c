/*
 * Picks one of three pages by the `mode` in the route params: ask for the password, bind the
 * toilet or name it. The pages share the procedure handle, and this screen adds the calls to the
 * device manager that they need.
 */
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import type { ToiletDevice } from '../../ToiletDevice';
import type { DeviceInfo } from '../AddDeviceProcedure';
import { BindingPage } from '../components/BindingPage';
import { NamePage } from '../components/NamePage';
import { PasswordPage } from '../components/PasswordPage';
import { liveHandle, type ProcedurePageHandle } from '../ProcedurePageHandle';

type PageParams = { procedure: ProcedurePageHandle; deviceInfo: DeviceInfo } & (
  { mode: 'validOnly' } | { mode: 'add'; password: string; bindCode?: string } | { mode: 'rename'; device: ToiletDevice }
);

/** The pages with which a toilet is added. They show nothing without the live procedure that opens them. */
function AddDevicePage({ deviceManager, route }: FromAppContext<'deviceManager'> & { route: { params?: object } }) {
  // The cast below checks nothing at run time, so this guard has to come before it.
  if (!liveHandle(route.params)) return null;
  const page = route.params as PageParams;
  const { procedure, deviceInfo } = page;
  switch (page.mode) {
    case 'validOnly':
      return (
        <PasswordPage
          deviceInfo={deviceInfo}
          procedure={procedure}
          button="验证"
          send={async (password) => {
            // A rejection skips `next` and lands in the catch of PasswordPage, which tells of it.
            await deviceManager.validDevicePassword(deviceInfo.id, password);
            procedure.next(password);
          }}
        />
      );
    // The last argument of bindDevice is a function, so `settled` is read when it is called, not
    // when the page is drawn.
    case 'add':
      return (
        <BindingPage
          {...page}
          bind={(password) => deviceManager.bindDevice(deviceInfo.id, page.bindCode, password, () => !procedure.settled)}
        />
      );
    case 'rename':
      return <NamePage {...page} />;
  }
}

export default withAppContext(['deviceManager'])(AddDevicePage);

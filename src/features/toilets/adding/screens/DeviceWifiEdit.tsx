/*
 * Collects the name, the password and the kind of security of a network, and has a
 * WifiConfigureAction bring the toilet into it. A network from the list brings its name and kind
 * along, so at most the password is asked for; otherwise the person gives them all. `join` runs in
 * a fixed order: configure, wait, then either `next` with the function that closes the form, or a
 * dialog with the error and the close. Leaving the form stops the action.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { withBleEnv } from '../../../../bluetooth';
import { BasicTypography } from '../../../../bluetooth/states';
import type { WifiNetwork } from '../../../../bluetooth/ToiletBleConnection';
import { Dialog } from '../../../../common/components/dialogs/Dialog';
import { IconNames } from '../../../../common/components/icons/Icon';
import { ActionSheet } from '../../../../common/components/sheets/ActionSheet';
import { closeScreen } from '../../../../navigation/closeScreen';
import type { ScreenProps } from '../../../../navigation/routeTypes';
import { phone } from '../../../../platform/phone';
import { DeviceSettingRow } from '../../shared/DeviceSettingRow';
import { FormButton } from '../../shared/FormButton';
import { FormField } from '../../shared/FormField';
import { WifiConfigureAction } from '../WifiConfigureAction';

/** What the toilet is told for each kind of network. */
const ENCRYPTIONS = { 无: '', WEP: 'wep', WAP: 'wap', WAP2: 'wap2' };
/**
 * In the order of the sheet's options, so that an index chosen there can be looked up here.
 */
const KINDS = Object.keys(ENCRYPTIONS) as (keyof typeof ENCRYPTIONS)[];

/** Completes the choice of a network for a toilet. Without a live action, which no link can hand over, it shows nothing. */
function DeviceWifiEdit({ navigation, route }: ScreenProps<'DeviceWifiEdit'>) {
  const { wifi, action, next } = route.params ?? {};
  // The hooks live in WifiForm, so this early return can't change their order.
  if (!(action instanceof WifiConfigureAction)) return null;
  return (
    <WifiForm
      wifi={wifi as WifiNetwork | undefined}
      action={action}
      next={next as WifiFormProps['next']}
      close={() => closeScreen(navigation, route.key)}
    />
  );
}

export default withBleEnv(DeviceWifiEdit);

interface WifiFormProps {
  /** The network from the toilet's list; else the person names one. */
  wifi?: WifiNetwork;
  action: WifiConfigureAction;
  /**
   * Gets the close as an argument and has to call it, since the form doesn't close itself after a
   * success.
   */
  next: (closeForm: () => void) => void;
  close: () => void;
}

const WifiForm = observer(function WifiForm({ wifi, action, next, close }: WifiFormProps) {
  const [ssid, setSsid] = useState(wifi?.ssid ?? '');
  const [password, setPassword] = useState('');
  // A kind that comes with a network that is not encrypted is dropped.
  const [encryptionType, setEncryptionType] = useState((wifi?.encrypted && wifi.encryptionType) || '');
  // For a listed network `encrypted` decides, even if no type came with it; for a typed one the
  // chosen kind does.
  const isSecured = wifi ? Boolean(wifi.encrypted) : encryptionType !== '';
  // Includes the success, so the fields stay locked between the join and the close.
  const isHeld = action.working || action.succeed;
  // Runs when the form goes away, and also when it is given another action, for the one before.
  useEffect(() => () => action.stop(), [action]);

  async function join() {
    // Catches only a rejection of `configure`. A join that fails later doesn't throw but is found
    // in action.error.
    try {
      await action.configure({ ssid, password, encryptionType });
    } catch (error) {
      return console.warn('The toilet has not taken the network', error);
    }
    // Resolves after a success, a failure and a stop alike, so the lines below have to tell them
    // apart. `stopped` must be asked first: a stopped action has no error, and a form that was
    // left would otherwise call `next` as if the toilet had joined.
    await action.waitForReady();
    if (action.stopped) return;
    if (!action.error) return next(close);
    await Dialog.alert({ title: '配置WIFI失败', message: action.error.message });
    close();
  }

  function chooseKind() {
    phone.keyboard.dismiss();
    // Cancel stands behind the four kinds, at index 4, where KINDS holds nothing, so the guard
    // leaves the choice as it was. Index 1 is WEP and sets "wep".
    ActionSheet.showActionSheetWithOptions(
      { title: '请选择安全性', options: [...KINDS, '取消'], cancelButtonIndex: KINDS.length },
      (index) => KINDS[index] && setEncryptionType(ENCRYPTIONS[KINDS[index]]),
    );
  }

  return (
    <BasicTypography headerText="配置设备WIFI" descriptionText={wifi ? `请输入“${ssid}”的密码` : '请输入需要连接的WIFI信息'}>
      <View style={styles.fields}>
        {!wifi && (
          <FormField autoFocus editable={!isHeld} placeholder="请输入要连接WIFI的SSID" value={ssid} onChangeText={setSsid} />
        )}
        {isSecured && (
          <FormField
            isSecret
            autoFocus={Boolean(wifi)}
            editable={!isHeld}
            placeholder="请输入WIFI密码"
            value={password}
            onChangeText={setPassword}
          />
        )}
        {!wifi && (
          <View style={styles.kind}>
            <DeviceSettingRow
              title="安全性"
              value={KINDS.find((kind) => ENCRYPTIONS[kind] === encryptionType)}
              icon={IconNames.FORWARD}
              onPress={isHeld ? undefined : chooseKind}
            />
          </View>
        )}
      </View>
      <FormButton
        title="加入"
        busyTitle="配置中"
        isBusy={isHeld}
        disabled={!ssid || (isSecured && !password)}
        onPress={() => void join()}
      />
    </BasicTypography>
  );
});

const styles = StyleSheet.create({
  fields: { gap: 12, marginVertical: 32 },
  kind: { paddingHorizontal: 16, borderRadius: 12, backgroundColor: 'white' },
});

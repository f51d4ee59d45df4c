/*
 * Asks for a toilet's password in a single secret field and hands it to the `send` of whoever
 * renders the page. While `send` runs, the field is locked and the button is told that it is busy.
 * After a success it stays so, because `send` itself leads on to what comes next; a failure opens
 * the form again and is told in a dialog.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { BasicTypography } from '../../../../bluetooth/states';
import { Dialog } from '../../../../common/components/dialogs/Dialog';
import { FormButton } from '../../shared/FormButton';
import { FormField } from '../../shared/FormField';
import type { DeviceInfo } from '../AddDeviceProcedure';
import type { ProcedurePageHandle } from '../ProcedurePageHandle';
import { serverFailure } from '../serverFailure';

interface PasswordPageProps {
  deviceInfo: DeviceInfo;
  procedure: ProcedurePageHandle;
  button: string;
  /** Hands the password to the server, and leads on when it is right. */
  send: (password: string) => Promise<void>;
}

/** Asks for the password that the last owner has given to the toilet. */
export function PasswordPage({ deviceInfo, procedure, button, send }: PasswordPageProps) {
  const [password, setPassword] = useState('');
  const [networking, setNetworking] = useState(false);

  async function confirm() {
    setNetworking(true);
    try {
      await send(password);
    } catch (error) {
      // Not done after a success, so the field doesn't open again while the next page is on its
      // way.
      setNetworking(false);
      const { status, message } = serverFailure(error);
      // A procedure that has settled in the meantime gets no dialog. The 403 is worded here, since
      // serverFailure would tell a plain "Forbidden" as a server error.
      if (!procedure.settled) void Dialog.alert({ title: '验证失败', message: status === 403 ? '密码错误' : message });
    }
  }

  return (
    <BasicTypography headerText="添加设备" descriptionText={`请输入“${deviceInfo.serialNumber}”的密码`}>
      <View style={styles.field}>
        <FormField
          autoFocus
          isSecret
          editable={!networking}
          placeholder="请输入密码"
          value={password}
          onChangeText={setPassword}
        />
      </View>
      <FormButton title={button} busyTitle="验证中" isBusy={networking} isPale={!password} onPress={() => void confirm()} />
    </BasicTypography>
  );
}

const styles = StyleSheet.create({ field: { marginVertical: 32 } });

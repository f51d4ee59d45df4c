import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { BasicTypography } from '../../../../bluetooth/states';
import { Dialog } from '../../../../common/components/dialogs/Dialog';
import { Hud } from '../../../../common/components/dialogs/Hud';
import { saveUnderHud } from '../../../../common/components/dialogs/saveUnderHud';
import { FormButton } from '../../shared/FormButton';
import { FormField } from '../../shared/FormField';
import type { ToiletDevice } from '../../ToiletDevice';
import type { ProcedurePageHandle } from '../ProcedurePageHandle';
import { serverFailure } from '../serverFailure';

export function NamePage({ device, procedure }: { device: ToiletDevice; procedure: ProcedurePageHandle }) {
  const [name, setName] = useState(device.name);
  const hud = useRef<Hud>(null);

  function tellOf(error: unknown) {
    if (!procedure.settled) void Dialog.alert({ title: '操作失败', message: serverFailure(error).message });
  }

  async function save() {
    if (await saveUnderHud(hud, () => device.update({ name }), tellOf)) procedure.next();
  }

  return (
    <>
      <Hud ref={hud} />
      <BasicTypography headerText="添加设备" descriptionText="为您的设备添加备注">
        <View style={styles.field}>
          <FormField autoFocus placeholder="请输入您的备注" value={name} onChangeText={setName} />
        </View>
        <FormButton title="开始使用" disabled={!name} onPress={() => void save()} />
      </BasicTypography>
    </>
  );
}

const styles = StyleSheet.create({ field: { marginVertical: 32 } });

import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { withBleEnv, type BleEnvProps } from '../../../bluetooth';
import { BasicTypography, BleEnvNotReadyState, IdleState, SuccessState } from '../../../bluetooth/states';
import { isBleMissing } from '../../../bluetooth/states/BleMissingSheet';
import { Hud } from '../../../common/components/dialogs/Hud';
import { saveUnderHud } from '../../../common/components/dialogs/saveUnderHud';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { Moment } from '../../../common/img/scenes/Moment';
import { closeScreen } from '../../../navigation/closeScreen';
import type { Routes, ScreenProps } from '../../../navigation/routeTypes';
import { FormButton } from '../../toilets/shared/FormButton';
import { FormField } from '../../toilets/shared/FormField';
import { deviceKinds } from '../deviceKinds';
import { deviceDrawings } from '../shared/deviceDrawings';
import type { TPDeviceBinder } from './TPDeviceBinder';

type BindProps = FromAppContext<'tpDeviceManager'> & BleEnvProps & ScreenProps<'TPDeviceBind'>;

/** Adds a device as soon as it opens, then lets people give it a name. */
function TPDeviceBindScreen({ tpDeviceManager, navigation, route, ...env }: BindProps) {
  const { peripheral, deviceName } = route.params as Routes['TPDeviceBind']; // no link opens it
  const close = () => closeScreen(navigation, route.key);
  const [binder] = useState(() => new (deviceKinds.get(peripheral.type)!.Binder)(peripheral, tpDeviceManager, close));
  const [isNaming, setNaming] = useState(false);
  useEffect(() => {
    void binder.bind();
    return () => binder.leave();
  }, [binder]);

  const headerText = `添加${deviceName}`;
  if (isNaming) return <Remark {...{ binder, headerText, deviceName }} initial={peripheral.name} onDone={close} />;
  if (isBleMissing(env)) return <BleEnvNotReadyState {...env} headerText={headerText} />;

  const picture = deviceDrawings.get(peripheral.type)!;
  if (binder.status === 'SUCCESS') {
    return (
      <SuccessState
        headerText={headerText}
        descriptionText={`${deviceName}添加成功`}
        image={<Moment picture={picture} sign="tick" size={120} />}
        tips={`您的${deviceName}已添加成功`}
        buttonText="下一步"
        onButtonPress={() => setNaming(true)}
      />
    );
  }
  const hasFailed = binder.status === 'FAIL';
  return (
    <IdleState
      headerText={headerText}
      descriptionText={`${deviceName}添加${hasFailed ? '失败' : '中...'}`}
      animating={!hasFailed}
      image={<Moment picture={picture} sign="plus" size={120} />}
      tips={`您的${deviceName}${hasFailed ? '添加失败，请重试' : '正在添加中...'}`}
    >
      {hasFailed && <FormButton title="重新尝试" onPress={() => void binder.bind()} />}
    </IdleState>
  );
}

interface RemarkProps {
  binder: TPDeviceBinder;
  headerText: string;
  deviceName: string;
  initial: string;
  onDone: () => void;
}

function Remark({ binder, headerText, deviceName, initial, onDone }: RemarkProps) {
  const [name, setName] = useState(initial);
  const hud = useRef<Hud>(null);

  async function save() {
    const isSaved = await saveUnderHud(hud, async () => binder.getBoundDevice()!.update({ name }), '设定备注失败');
    if (isSaved) onDone();
  }

  return (
    <>
      <Hud ref={hud} />
      <BasicTypography headerText={headerText} descriptionText={`为您的${deviceName}添加备注`}>
        <View style={styles.field}>
          <FormField autoFocus placeholder="请输入您的备注" value={name} onChangeText={setName} />
        </View>
        <FormButton title="开始使用" disabled={!name} onPress={() => void save()} />
      </BasicTypography>
    </>
  );
}

export default withBleEnv(withAppContext(['tpDeviceManager'])(TPDeviceBindScreen));

const styles = StyleSheet.create({ field: { marginVertical: 32 } });

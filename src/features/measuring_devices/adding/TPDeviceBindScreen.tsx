import { useEffect, useState } from 'react';

import { withBleEnv, type BleEnvProps } from '../../../bluetooth';
import { BleEnvNotReadyState, IdleState, SuccessState } from '../../../bluetooth/states';
import { isBleMissing } from '../../../bluetooth/states/BleMissingSheet';
import { inToast } from '../../../common/components/dialogs/runUnderHud';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { Moment } from '../../../common/img/scenes/Moment';
import { closeScreen } from '../../../navigation/closeScreen';
import type { Routes, ScreenProps } from '../../../navigation/routeTypes';
import { FormButton } from '../../toilets/shared/FormButton';
import { NewDeviceNameForm } from '../../toilets/shared/NewDeviceNameForm';
import { deviceKinds } from '../deviceKinds';
import { deviceDrawings } from '../shared/deviceDrawings';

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
  if (isNaming) {
    return (
      <NewDeviceNameForm
        headerText={headerText}
        deviceName={deviceName}
        initial={peripheral.name}
        save={(name) => binder.getBoundDevice()!.update({ name })}
        onFailure={inToast('设定备注失败')}
        onSaved={close}
      />
    );
  }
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

export default withBleEnv(withAppContext(['tpDeviceManager'])(TPDeviceBindScreen));

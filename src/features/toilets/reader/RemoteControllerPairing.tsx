import { useEffect } from 'react';

import { withBleEnv, type BleEnvProps } from '../../../bluetooth';
import { BleEnvNotReadyState, ErrorTipsState, IdleState, SuccessState } from '../../../bluetooth/states';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { closeScreen } from '../../../navigation/closeScreen';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { AdviceIds } from '../LocalAdvices';
import { liveToilet } from '../ToiletDevice';
import { RemoteControllerPairingProcedure } from './RemoteControllerPairingProcedure';
import { ReaderPaired, ReaderPairing } from './shared/moments';
import { useReaderProcedure } from './shared/useReaderProcedure';

const headerText = '添加指纹识别仪';

type Props = FromAppContext<'deviceManager' | 'localAdvices'> & BleEnvProps & ScreenProps<'RemoteControllerPairing'>;

/** Puts a fingerprint reader beside a toilet. */
function RemoteControllerPairing({ deviceManager, localAdvices, navigation, route, ...env }: Props) {
  useEffect(() => localAdvices.findCurrentAdvice(AdviceIds.ADD_REMOTE_CONTROLLER)?.finish(), [localAdvices]);
  const { procedure, retry, isBlocked } = useReaderProcedure(
    env,
    () => new RemoteControllerPairingProcedure({ device: liveToilet(route.params), deviceManager }),
  );

  if (isBlocked) return <BleEnvNotReadyState {...env} headerText={headerText} />;
  if (procedure?.status === 'succeed') {
    return (
      <SuccessState
        headerText={headerText}
        descriptionText="添加指纹识别仪成功"
        image={<ReaderPaired />}
        onButtonPress={() => closeScreen(navigation, route.key)}
      />
    );
  }
  if (procedure?.status === 'failed') {
    return (
      <ErrorTipsState
        headerText={headerText}
        descriptionText="添加指纹识别仪失败"
        tips={procedure.error?.tips}
        onButtonPress={retry}
      />
    );
  }
  const isPairing = procedure?.status === 'progress';
  return (
    <IdleState
      animating
      headerText={headerText}
      descriptionText={isPairing ? '正在配对...' : '等待连接...'}
      image={<ReaderPairing />}
      tips={
        isPairing
          ? '请保持长按，等待配对成功'
          : ['请长按指纹识别仪背面', { type: 'icon', iconName: 'RECOGNIZER_BLUETOOTH' }, '按钮']
      }
    />
  );
}

export default withBleEnv(withAppContext(['deviceManager', 'localAdvices'])(RemoteControllerPairing));

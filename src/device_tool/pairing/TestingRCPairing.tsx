/*
 * Shows the pairing of a reader with the toilet of a task, and reports the outcome to whoever
 * opened the screen when it closes. `useReaderProcedure` runs the attempts, and the status of the
 * current one picks the view. `latest` holds the newest attempt for the report at the end.
 */
import { useEffect, useRef } from 'react';

import { withBleEnv, type BleEnvProps } from '../../bluetooth';
import { BleEnvNotReadyState, ErrorTipsState, IdleState } from '../../bluetooth/states';
import { ReaderPaired, ReaderPairing } from '../../features/toilets/reader/shared/moments';
import { useReaderProcedure } from '../../features/toilets/reader/shared/useReaderProcedure';
import type { ScreenProps } from '../../navigation/routeTypes';
import type { DeviceToolRoutes } from '../routes';
import { RCPairingProgress } from './RCPairingProgress';

const headerText = '指纹识别仪配对测试';

/** Tries whether a reader takes a toilet. Whoever has opened it hears what came of that once it closes. */
export const TestingRCPairing = withBleEnv(function TestingRCPairing({
  route,
  ...env
}: ScreenProps<'TestingRCPairing'> & BleEnvProps) {
  // Without params there is no task and nobody to tell, so the calls at the end are optional.
  const { task, resolve, reject } = (route.params ?? {}) as Partial<DeviceToolRoutes['TestingRCPairing']>;
  // The cleanup below is created once and would see the values of the first render. Through the
  // ref it finds the attempt made last.
  const latest = useRef<RCPairingProgress>(undefined);
  const { procedure, retry, isBlocked } = useReaderProcedure(env, () => (latest.current = new RCPairingProgress({ task })));

  useEffect(
    () => () => {
      // A failure followed by a successful retry resolves. Closing before there is an attempt, or
      // in the middle of one, counts as a cancel.
      const { status, error } = latest.current ?? {};
      if (status === 'succeed') resolve?.();
      else if (status === 'failed') reject?.(error);
      else resolve?.({ cancel: true });
    },
    // eslint-disable-next-line react-hooks/exhaustive-deps -- once, when the screen closes
    [],
  );

  if (isBlocked) return <BleEnvNotReadyState {...env} headerText={headerText} />;
  if (procedure?.status === 'succeed') {
    return <IdleState headerText={headerText} descriptionText="指纹识别仪配对成功" image={<ReaderPaired />} />;
  }
  if (procedure?.status === 'failed') {
    return (
      <ErrorTipsState
        headerText={headerText}
        descriptionText="指纹识别仪配对失败"
        tips={[procedure.error!.message]}
        buttonText="重试"
        onButtonPress={retry}
      />
    );
  }
  // Before the first attempt exists the screen already asks for the button to be held. Any other
  // status that gets this far shows as pairing.
  const isWaiting = !procedure || procedure.status === 'connecting';
  return (
    <IdleState
      animating
      headerText={headerText}
      descriptionText={isWaiting ? '等待连接...' : '正在配对...'}
      image={<ReaderPairing />}
      tips={isWaiting ? '请长按指纹识别仪背面蓝牙按钮' : '请保持长按，等待配对成功'}
    />
  );
});

import { useEffect, useState } from 'react';

import type { Tips } from '../../../../bluetooth/procedures/tipsFor';
import { ErrorTipsState, IdleState, SuccessState } from '../../../../bluetooth/states';
import { ToiletAdded, ToiletAdding } from '../../../../common/img/scenes/ToiletMoments';
import { sleep } from '../../../../ground/async';
import type { DeviceInfo } from '../AddDeviceProcedure';
import type { ProcedurePageHandle } from '../ProcedurePageHandle';
import { serverFailure } from '../serverFailure';
import { PasswordPage } from './PasswordPage';

/** Short enough to wait for, long enough to read. */
const SHORTEST_MS = 1000;

interface BindingPageProps {
  deviceInfo: DeviceInfo;
  procedure: ProcedurePageHandle;
  password: string;
  bind: (password: string | null) => Promise<void>;
}

/** Adds the toilet as soon as it opens, and says how that went. */
export function BindingPage({ deviceInfo, procedure, password, bind }: BindingPageProps) {
  const [state, setState] = useState<'binding' | 'needsPassword' | 'succeed' | Tips>('binding');

  useEffect(() => {
    if (state !== 'binding') return;
    Promise.all([bind(password), sleep(SHORTEST_MS)]).then(
      () => setState('succeed'),
      (error: unknown) => {
        const { status, message } = serverFailure(error);
        setState(status === 403 ? 'needsPassword' : { tips: [`1. ${message}`, '2. 请重试'] });
      },
    );
    // eslint-disable-next-line react-hooks/exhaustive-deps -- once for each time that the person waits for it
  }, [state]);

  if (state === 'needsPassword') {
    return (
      <PasswordPage
        deviceInfo={deviceInfo}
        procedure={procedure}
        button="添加设备"
        send={async (typed) => {
          await bind(typed || null);
          setState('succeed');
        }}
      />
    );
  }
  if (state === 'succeed') {
    return (
      <SuccessState
        headerText="添加设备"
        descriptionText="设备添加成功"
        image={<ToiletAdded />}
        tips="您的设备已添加成功"
        buttonText="下一步"
        onButtonPress={() => procedure.next()}
      />
    );
  }
  if (state !== 'binding') {
    return (
      <ErrorTipsState
        headerText="添加设备"
        descriptionText={`添加设备“${deviceInfo.serialNumber}”失败`}
        tips={state.tips}
        buttonText="重试"
        onButtonPress={() => setState('binding')}
      />
    );
  }
  return (
    <IdleState
      headerText="添加设备"
      descriptionText="设备添加中..."
      animating
      image={<ToiletAdding />}
      tips="您的设备正在添加中…"
    />
  );
}

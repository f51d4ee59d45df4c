/*
 * A screen that teaches a fingerprint reader a new finger, shown as a series of pages. The outer
 * component chooses how the plan is made, for the toilet in the route or for a trial, and
 * `Teaching` runs a procedure with it. The page follows from the Bluetooth environment first and
 * the procedure's status second. After a failure the button calls `retry`; after a success it
 * closes the screen.
 */
import { useEffect } from 'react';

import { withBleEnv, type BleEnvProps } from '../../../../bluetooth';
import { BleEnvNotReadyState, ErrorTipsState, IdleState, SuccessState } from '../../../../bluetooth/states';
import { KeepScreenAwake } from '../../../../common/components/phone/KeepScreenAwake';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import { closeScreen } from '../../../../navigation/closeScreen';
import type { ScreenProps } from '../../../../navigation/routeTypes';
import { AdviceIds } from '../../LocalAdvices';
import { liveToilet } from '../../ToiletDevice';
import type { UrineTestItem } from '../../toiletRecords';
import { planFingerprint, trialPlan, type FingerprintPlan } from '../fingerprintPlan';
import { FingerprintRegisterProcedure } from '../FingerprintRegisterProcedure';
import { TouchState } from '../TouchState';
import { FingerKnown, ReaderWanted } from './moments';
import { useReaderProcedure } from './useReaderProcedure';

const headerText = '添加指纹';

/** Teaches a toilet's reader a finger of the person. The test tool tries readers with it, where nobody is signed in. */
export default function FingerprintRegister({ navigation, route }: ScreenProps<'FingerprintRegister'>) {
  const { debugDeviceMode, testItems } = (route.params ?? {}) as { debugDeviceMode?: unknown; testItems?: UrineTestItem[] };
  const device = liveToilet(route.params);
  const close = () => closeScreen(navigation, route.key);
  // Comes before the toilet is looked at, since a trial needs none. Only the value `true` counts.
  if (debugDeviceMode === true) return <Teaching close={close} makePlan={async () => trialPlan} />;
  // Shows nothing without a toilet. The plan is passed as a function, so it is made during an
  // attempt and not while rendering.
  return device && <Teaching close={close} makePlan={() => planFingerprint(device, testItems ?? [])} />;
}

interface TeachingProps extends BleEnvProps, Partial<FromAppContext<'localAdvices'>> {
  close: () => void;
  makePlan: () => Promise<FingerprintPlan>;
}

/**
 * Wrapped once, outside any render. Wrapping during a render would give a new component type each
 * time, and React would mount it anew and lose the procedure.
 */
const Teaching = withBleEnv(
  withAppContext(['localAdvices'])(function Teaching({ localAdvices, close, makePlan, ...env }: TeachingProps) {
    // Opening the screen is enough to finish the advice to add a fingerprint, whatever comes of
    // the attempt. In a trial there may be no advices at all.
    useEffect(() => localAdvices?.findCurrentAdvice(AdviceIds.ADD_FINGERPRINT)?.finish(), [localAdvices]);
    const { procedure, retry, isBlocked } = useReaderProcedure(env, () => new FingerprintRegisterProcedure(makePlan));

    function content() {
      // Has to be first: while the environment blocks, no status of the procedure may show.
      if (isBlocked) return <BleEnvNotReadyState {...env} headerText={headerText} />;
      if (procedure?.status === 'progress') return <TouchState headerText={headerText} procedure={procedure} />;
      if (procedure?.status === 'succeed') {
        return (
          <SuccessState
            headerText={headerText}
            descriptionText="指纹添加成功"
            image={<FingerKnown />}
            tips="现在可以通过指纹来启动尿检了"
            onButtonPress={close}
          />
        );
      }
      if (procedure?.status === 'failed') {
        return (
          <ErrorTipsState
            headerText={headerText}
            descriptionText="添加指纹失败"
            tips={procedure.error?.tips}
            onButtonPress={retry}
          />
        );
      }
      // What is left is the search: no procedure yet, or one that has neither reached `progress`
      // nor ended.
      return (
        <IdleState
          animating
          headerText={headerText}
          descriptionText="等待连接..."
          image={<ReaderWanted />}
          tips={['长按指纹识别仪背面', { type: 'icon', iconName: 'RECOGNIZER_ADD' }, '按钮']}
        />
      );
    }

    // `KeepScreenAwake` stands outside the pages, so it stays mounted while they change.
    return (
      <>
        <KeepScreenAwake />
        {content()}
      </>
    );
  }),
);

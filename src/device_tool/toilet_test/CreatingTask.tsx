/*
 * Creates the task for a serial number and hands it to `onCreated`. An attempt runs while
 * Bluetooth is ready and `problem` is empty. A failure fills `problem`, which ends the attempt and
 * shows the error, and the retry button empties it, which allows the next one.
 */
import { useContext, useState } from 'react';

import { withBleEnv, type BleEnvProps } from '../../bluetooth';
import { Steps } from '../../bluetooth/procedures/Steps';
import { problemOf } from '../../bluetooth/procedures/tipsFor';
import { useWhile } from '../../bluetooth/procedures/useWhile';
import { ActivityState, BleEnvNotReadyState, ErrorTipsState } from '../../bluetooth/states';
import { Context } from '../Context';
import { ToiletTestTask } from './ToiletTestTask';

interface CreatingTaskProps {
  serialNumber: string;
  onCreated: (task: ToiletTestTask) => void;
}

/** Looks for the toilet while Bluetooth can be used and the screen is open. */
export const CreatingTask = withBleEnv(function CreatingTask({
  serialNumber,
  onCreated,
  ...env
}: CreatingTaskProps & BleEnvProps) {
  const { taskManager } = useContext(Context);
  const [problem, setProblem] = useState('');
  // Until this holds, the activity view shows, whatever `ready` or an earlier problem says.
  const isSettled = env.inited && !env.onGuide;

  useWhile(isSettled && env.ready && !problem, () => {
    const steps = new Steps();
    // The promise can still settle after the stop, so both branches ask `haveEnded` first. A
    // screen that has closed then neither gets a task nor shows a failure.
    ToiletTestTask.create(serialNumber, taskManager.context, steps).then(
      (task) => steps.haveEnded || onCreated(task),
      (error: unknown) => steps.haveEnded || setProblem(problemOf(error) || '未知错误'),
    );
    return [steps, () => steps.stop()];
  });

  if (isSettled && !env.ready) return <BleEnvNotReadyState {...env} headerText="马桶测试" />;
  if (isSettled && problem) {
    return (
      <ErrorTipsState
        headerText="操作失败"
        descriptionText={`连接设备“${serialNumber}”失败`}
        tips={['1. 创建任务失败', `2. ${problem}`]}
        buttonText="重试"
        onButtonPress={() => setProblem('')}
      />
    );
  }
  return <ActivityState descriptionText="设备连接中..." tips="请将马桶连接电源并移步马桶附近" />;
});

/*
 * Buttons that show, replace and dismiss messages on the Hud they are handed, or run short jobs
 * under it. The Hud belongs to the caller, so the ref is read at each press, and a press does
 * nothing while it is null.
 */
import { Hud } from '../../common/components/dialogs/Hud';
import { runUnderHud } from '../../common/components/dialogs/runUnderHud';
import { sleep } from '../../ground/async';
import { ExampleButton } from './ExampleButton';
import type { ExamplesProps } from './examples';

/**
 * Rejects only after 600 ms, so the job is under way for a while before it fails.
 */
const fail = async () => {
  await sleep(600);
  throw new Error('网络连接失败，请检查网络');
};

export function HudExamples({ hud }: ExamplesProps) {
  return (
    <>
      <ExampleButton title="短消息" onPress={() => hud.current?.show({ title: '保存失败', duration: Hud.DURATION_SHORT })} />
      <ExampleButton title="留下的消息" onPress={() => hud.current?.show({ title: '设备已连接' })} />
      <ExampleButton title="收起" onPress={() => hud.current?.dismiss()} />
      <ExampleButton title="加载 2 秒" onPress={() => hud.current?.show({ loading: true, title: '保存中', duration: 2000 })} />
      <ExampleButton title="快速完成的工作" onPress={() => void runUnderHud(hud, () => sleep(100))} />
      <ExampleButton title="失败的工作" onPress={() => void runUnderHud(hud, fail)} />
    </>
  );
}

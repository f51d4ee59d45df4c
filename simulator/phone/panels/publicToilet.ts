import type { PublicToiletCondition } from '../../world/toilets/PublicToilets';
import { element, hint, optionsOf, panel } from '../dom';
import type { Phone } from '../Phone';

const conditions: Record<PublicToiletCondition, string> = {
  ready: '可用',
  busy: '正在检测',
  silent: '很久没有消息',
  empty: '没有芯片',
  deaf: '收不到启动指令',
};

/** How the toilet is whose code can be held before the camera. */
export function publicToilet(_phone: Phone, events: EventSource) {
  const condition = element('select', {}, ...optionsOf(conditions));
  condition.onchange = () =>
    void fetch('/simulator/public_toilet', {
      method: 'PUT',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ condition: condition.value }),
    });
  events.addEventListener('publicToilet', ({ data }: MessageEvent<string>) => (condition.value = JSON.parse(data) as string));
  return panel('公共马桶', element('label', {}, '状态', condition), hint('它的检测码在“扫一扫”里。'));
}

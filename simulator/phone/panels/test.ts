import type { ToiletDeviceInfo } from '../../../src/features/toilets/toiletRecords';
import type { HealthTest } from '../../world/toilets/HealthTests';
import type { outcomes } from '../../world/toilets/outcomes';
import { element, hint, optionsOf, panel } from '../dom';
import type { Phone } from '../Phone';

type TestingToilet = ToiletDeviceInfo & { isFree: boolean; tests: HealthTest[] };

const turns: Record<keyof typeof outcomes, string> = {
  good: '一切正常',
  alert: '轻微异常',
  dangerous: '明显异常',
  failed: '检测失败',
};
const phases = { START: '马桶正在准备', SAMPLING: '正在采样', ANALYSIS: '正在分析' };

/** What the toilets test right now. Nobody has to wait for it here, and everybody can see a bad report. */
export function test(_phone: Phone, events: EventSource) {
  const running = element('div');
  const outcome = element('select', {}, ...optionsOf(turns));
  outcome.onchange = () =>
    void fetch('/simulator/next_outcome', {
      method: 'PUT',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ outcome: outcome.value }),
    });
  events.addEventListener('nextOutcome', ({ data }: MessageEvent<string>) => (outcome.value = JSON.parse(data) as string));

  events.addEventListener('toilets', ({ data }: MessageEvent<string>) => {
    const toilets = JSON.parse(data) as TestingToilet[];
    const busy = toilets.filter(({ tests }) => tests.length);
    running.replaceChildren(...(busy.length ? busy.map(runningTest) : [howToStart(toilets)]));
  });
  return panel('正在进行的检测', running, element('label', {}, '检测结果', outcome));
}

function howToStart(toilets: TestingToilet[]) {
  const free = toilets.find(({ isFree }) => isFree)?.serial_number;
  return hint(`在应用的“检测”里启动一次，它就会出现在这里。新账号请先添加马桶：${free} 还没有人绑定。`);
}

function runningTest({ device_id, name, tests }: TestingToilet) {
  const goOn = () => void fetch(`/simulator/toilets/${device_id}/go_on`, { method: 'POST' });
  const steps = new Set(tests.flatMap(({ status }) => (status ? phases[status.status] : [])));
  return element(
    'div',
    { className: 'running' },
    element('strong', {}, [...steps].join('、')),
    element('span', {}, name ?? ''),
    element('button', { onclick: goOn }, '快进'),
  );
}

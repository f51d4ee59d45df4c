import type { UsageEvent } from '../../world/UsageEvents';
import { element, hint, panel } from '../dom';
import type { Phone } from '../Phone';

const names: Record<string, string | undefined> = {
  app_setup: '应用启动',
  session_begin: '开始使用',
  session_end: '结束使用',
  page_view: '浏览页面',
  custom: '操作',
  error: '错误',
};
/** What only some kinds of events say, in the order in which it reads well. */
const details = ['kind', 'name', 'attributes', 'text'];

/** All that the app has told the server of how it is used, newest first. */
export function usageEvents(_phone: Phone, events: EventSource) {
  const list = element('ul', { className: 'messages shares' });
  const note = hint('应用每十分钟上报一次使用记录，离开应用时马上上报。');
  events.addEventListener('usageEvents', ({ data }: MessageEvent<string>) =>
    list.replaceChildren(...(JSON.parse(data) as UsageEvent[]).map(eventItem)),
  );
  return panel('使用记录', note, list);
}

function eventItem(event: UsageEvent) {
  const { from, to } = (event.session ?? event) as { from?: number; to?: number };
  const said = details.map((name) => event[name]).filter(Boolean);
  const texts = said.map((value) => (typeof value === 'string' ? value : JSON.stringify(value)));
  if (from && to) texts.push(`${to - from} 秒`);
  const time = new Date(event.at * 1000).toLocaleTimeString('zh-CN');
  return element(
    'li',
    {},
    element('small', {}, event.user ? `用户 ${event.user}` : '未登录', element('time', {}, time)),
    element('span', {}, names[event.type] ?? event.type),
    element('code', {}, texts.join('，')),
  );
}

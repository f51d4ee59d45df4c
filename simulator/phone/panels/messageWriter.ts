import { accountField } from '../accountField';
import { element, optionsOf, panel } from '../dom';
import type { Phone } from '../Phone';

const channels = { service: '澜栖服务', pura_vexa_strategy: '璞曜环攻略' };

/** Writes to a person as the server does. */
export function messageWriter(_phone: Phone, events: EventSource) {
  const account = accountField(events);
  const known = element('datalist', { id: 'channels' }, ...optionsOf(channels));
  const channel = element('input', { value: 'service', required: true });
  channel.setAttribute('list', known.id);
  const title = element('input', { value: '本周的健康提示', required: true });
  const message = element('textarea', { rows: 2 }, '记得每天多喝水，早点休息。');
  const form = element(
    'form',
    {},
    element('label', {}, '收件人', account),
    element('label', {}, '频道', channel, known),
    element('label', {}, '标题', title),
    element('label', { className: 'wide' }, '内容', message),
    element('div', { className: 'buttons single' }, element('button', {}, '发送')),
  );

  form.onsubmit = async (event) => {
    event.preventDefault();
    await fetch('/simulator/messages', {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ uid: account.value, channel: channel.value, title: title.value, message: message.value }),
    });
  };
  return panel('发送消息', form);
}

import { element, panel } from '../dom';
import type { Phone } from '../Phone';

interface Writer {
  convid: string;
  from: string;
  name: string;
}

/** Lets people answer in the app's chats, as a doctor or as a relative. */
export function chats(_phone: Phone, events: EventSource) {
  const choice = element('select');
  const text = element('textarea', { rows: 2, required: true }, '请多喝水，早点休息。');
  let writers: Writer[] = [];

  events.addEventListener('chats', ({ data }: MessageEvent<string>) => {
    const chosen = choice.value;
    writers = JSON.parse(data) as Writer[];
    choice.replaceChildren(...writers.map(({ convid, from, name }) => element('option', { value: `${convid} ${from}` }, name)));
    if (chosen) choice.value = chosen;
  });

  const send = (type: 'text' | 'image' | 'file') => {
    const writer = writers[choice.selectedIndex];
    if (!writer) return;
    void fetch('/simulator/chat_messages', {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ ...writer, type, text: text.value }),
    });
  };
  const button = (title: string, type: Parameters<typeof send>[0]) => element('button', { onclick: () => send(type) }, title);
  return panel(
    '聊天',
    element('label', {}, '发送者', choice),
    element('label', { className: 'wide' }, '内容', text),
    element('div', { className: 'buttons' }, button('发送', 'text'), button('发送图片', 'image'), button('发送 PDF', 'file')),
  );
}

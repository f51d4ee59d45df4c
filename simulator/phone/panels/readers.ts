import type { Touch } from '../../world/toilets/Reader';
import { element, panel } from '../dom';
import type { Phone } from '../Phone';

interface ShownReader {
  address: string;
  version?: number;
  isHeld: boolean;
}

/** Lets people hold the button of a fingerprint reader, and put a finger on it. */
export function readers(_phone: Phone, events: EventSource) {
  const choice = element('select');
  const button = element('input', { type: 'checkbox' });
  let known: ShownReader[] = [];

  const chosen = () => known.find(({ address }) => address === choice.value) ?? known[0];
  const tell = (fields: { isHeld?: boolean; touch?: Touch }) =>
    void fetch(`/simulator/readers/${chosen()!.address}`, {
      method: 'PUT',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(fields),
    });
  const show = () => (button.checked = chosen()?.isHeld ?? false);

  choice.onchange = show;
  button.onchange = () => tell({ isHeld: button.checked });
  events.addEventListener('readers', ({ data }: MessageEvent<string>) => {
    const address = chosen()?.address;
    known = JSON.parse(data) as ShownReader[];
    choice.replaceChildren(...known.map(({ address }) => element('option', { value: address }, address)));
    choice.value = address ?? known[0]!.address;
    show();
  });

  const finger = (text: string, touch: Touch) => element('button', { onclick: () => tell({ touch }) }, text);
  return panel(
    '指纹识别仪',
    element('label', {}, '识别仪', choice),
    element('label', {}, '长按背面的按钮', button),
    element('div', { className: 'buttons' }, finger('按好手指', 'good'), finger('没有按好', 'bad')),
  );
}

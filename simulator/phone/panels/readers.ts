import type { ToiletDeviceInfo } from '../../../src/features/toilets/toiletRecords';
import type { Touch } from '../../world/toilets/Reader';
import { element, panel } from '../dom';
import type { Phone } from '../Phone';

interface ShownReader {
  address: string;
  isHeld: boolean;
}

/** Lets people hold the button of a fingerprint reader, press its keys, and put a finger on it. */
export function readers(_phone: Phone, events: EventSource) {
  const choice = element('select');
  const isHeld = element('input', { type: 'checkbox' });
  let known: ShownReader[] = [];
  let toilets: ToiletDeviceInfo[] = [];

  const chosen = () => known.find(({ address }) => address === choice.value) ?? known[0];
  const tell = (fields: { isHeld?: boolean; touch?: Touch; key?: number }) =>
    void fetch(`/simulator/readers/${chosen()!.address}`, {
      method: 'PUT',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(fields),
    });

  /** A reader is known by the toilet that it is paired with. */
  const nameOf = ({ address }: ShownReader) =>
    toilets.find(({ remote_controller }) => remote_controller?.mac_addr === address)?.name ?? '还没有配对';

  function show() {
    const reader = chosen();
    choice.replaceChildren(...known.map((reader) => element('option', { value: reader.address }, nameOf(reader))));
    choice.value = reader?.address ?? '';
    isHeld.checked = reader?.isHeld ?? false;
  }
  choice.onchange = show;
  isHeld.onchange = () => tell({ isHeld: isHeld.checked });
  events.addEventListener('readers', ({ data }: MessageEvent<string>) => {
    known = JSON.parse(data) as ShownReader[];
    show();
  });
  events.addEventListener('toilets', ({ data }: MessageEvent<string>) => {
    toilets = JSON.parse(data) as ToiletDeviceInfo[];
    show();
  });

  const button = (text: string, fields: Parameters<typeof tell>[0]) => element('button', { onclick: () => tell(fields) }, text);
  return panel(
    '指纹识别仪',
    element('label', {}, '马桶', choice),
    element('label', {}, '长按背面的按钮', isHeld),
    element(
      'div',
      { className: 'buttons pairs' },
      button('手指按好', { touch: 'good' }),
      button('手指没按好', { touch: 'bad' }),
      button('按键 1', { key: 1 }),
      button('按键 2', { key: 2 }),
    ),
  );
}

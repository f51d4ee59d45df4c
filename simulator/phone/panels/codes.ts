import type { ToiletDeviceInfo } from '../../../src/features/toilets/toiletRecords';
import { element, panel } from '../dom';
import { permissionField } from '../permissionField';
import type { Phone } from '../Phone';

const TOILET_PAGE = 'https://www.lanqi.example/hpct?token=';
/** More than this makes a code too fine to read. */
const MAX_LENGTH = 300;

const tomorrow = () => new Date(Date.now() + 86_400_000).toLocaleDateString('sv'); // Swedes write 2026-12-25

const day = field('失效日期', { type: 'date', value: tomorrow() });
const toilet = field('马桶序列号', { value: 'AB123' });
const serialNumber = field('序列号', { value: 'AB123' });
const tag = field('标签', { value: 'runner' });
const text = field('文字', { value: '你好' });

const kinds = {
  toilet: {
    name: '马桶上的检测码',
    fields: [toilet, day],
    write: () => `${TOILET_PAGE}${day.input.value.replaceAll('-', '')}.${toilet.input.value}.c2lnbmVk`,
  },
  device: { name: '马桶序列号', fields: [serialNumber], write: () => `SN://${serialNumber.input.value}` },
  tag: { name: '用户标签', fields: [tag], write: () => `tag:${tag.input.value}` },
  text: { name: '任意文字', fields: [text], write: () => text.input.value },
};
type Kind = keyof typeof kinds;

/** Makes QR codes, and holds one before the phone's camera. */
export function codes(phone: Phone, events: EventSource) {
  const options = Object.entries(kinds).map(([value, { name }]) => element('option', { value }, name));
  const kind = element('select', {}, ...options);
  const rows = element('div');
  const known = element('datalist', { id: 'serial-numbers' });
  serialNumber.input.setAttribute('list', known.id);
  const button = element('button');
  const form = element(
    'form',
    {},
    element('label', {}, '二维码', kind),
    rows,
    element('div', { className: 'buttons single' }, button),
  );
  let isHeld = false;

  function update() {
    const { fields, write } = kinds[kind.value as Kind];
    if (rows.firstChild !== fields[0]?.row) rows.replaceChildren(...fields.map(({ row }) => row));
    button.textContent = isHeld ? '从镜头前拿开' : '放到镜头前';
    phone.app?.camera.hold((isHeld && write()) || null);
  }
  form.oninput = update;
  form.onsubmit = (event) => {
    event.preventDefault();
    isHeld = !isHeld;
    update();
  };
  // Each toilet has its code on it. The newest is the one that people are about to add.
  events.addEventListener('toilets', ({ data }: MessageEvent<string>) => {
    const numbers = (JSON.parse(data) as ToiletDeviceInfo[]).map(({ serial_number = '' }) => serial_number);
    if (numbers.length === known.childElementCount) return;
    known.replaceChildren(...numbers.map((value) => element('option', { value })));
    serialNumber.input.value = numbers.at(-1)!;
    update();
  });
  // A hand goes on holding the code while the app starts anew.
  phone.onChange(() => {
    if (phone.app?.settings.app === 'kyv_device_tool') kind.value = 'device'; // it reads no other
    update();
  });
  return panel('扫一扫', element('label', {}, '应用可以使用相机', permissionField(phone, 'camera')), form, known);
}

function field(label: string, properties: Partial<HTMLInputElement>) {
  const input = element('input', { maxLength: MAX_LENGTH, ...properties });
  return { input, row: element('label', {}, label, input) };
}

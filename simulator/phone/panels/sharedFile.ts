import { element, panel } from '../dom';
import type { Phone } from '../Phone';

/** Another app of the phone, from which people hand a PDF to this one. */
export function sharedFile(phone: Phone) {
  const chosen = element('input', { type: 'file', accept: 'application/pdf', hidden: true });
  const choose = element('button', { onclick: () => chosen.click() }, '选择 PDF');
  chosen.onchange = () => {
    const file = chosen.files?.[0];
    chosen.value = ''; // the same file can be chosen again
    if (file) phone.share(file);
  };
  return panel('其他应用里的文件', element('div', { className: 'buttons' }, choose), chosen);
}

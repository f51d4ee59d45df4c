import { element, panel } from '../dom';

/** Ends what lets the server read people's gene reports at the partner. */
export function genes() {
  const button = element('button', {}, '让 genvia 的登录失效');
  button.onclick = () => void fetch('/simulator/genvia', { method: 'DELETE' });
  return panel('基因报告', element('div', { className: 'buttons single' }, button));
}

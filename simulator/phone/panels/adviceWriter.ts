import type { AdviceKind } from '../../world/HealthAdvices';
import { accountField } from '../accountField';
import { element, optionsOf, panel } from '../dom';
import type { Phone } from '../Phone';

const kinds: Record<AdviceKind, string> = {
  drink_water: '喝水',
  do_sports: '运动',
  supply_vc: '补充VC',
  wiki: '读文章',
  risk: '出现风险',
  risk_clear: '风险解除',
  health_counsel: '咨询医生',
  make_urine_plan: '制定检测计划',
};

/** Advises a person on what to do now, as the server does. */
export function adviceWriter(_phone: Phone, events: EventSource) {
  const account = accountField(events);
  const kind = element('select', {}, ...optionsOf(kinds));
  const write = () =>
    fetch('/simulator/health_advices', {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ uid: account.value, kind: kind.value }),
    });
  return panel(
    '即刻行动',
    element('label', {}, '收件人', account),
    element('label', {}, '建议', kind),
    element('div', { className: 'buttons single' }, element('button', { onclick: () => void write() }, '写建议')),
  );
}

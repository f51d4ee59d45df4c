import type { KnownAccount } from '../world/Accounts';
import { element } from './dom';

/** Names one of the accounts that the server knows, or none of them where that means something. */
export function accountField(events: EventSource, none?: string) {
  const field = element('select');
  const first = none === undefined ? [] : [element('option', { value: '' }, none)];
  events.addEventListener('accounts', ({ data }: MessageEvent<string>) => {
    const chosen = field.value;
    const accounts = JSON.parse(data) as KnownAccount[];
    field.replaceChildren(...first, ...accounts.map(({ uid, name }) => element('option', { value: uid }, name)));
    if (chosen) field.value = chosen;
  });
  return field;
}

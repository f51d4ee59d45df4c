import type { Alert } from '../alert';
import type { Toast } from '../toast';
import { virtualPhone } from './virtualPhone';

const TOAST_MS = 2000;

/** Plain elements, because the system's dialogs also show when the app has failed to draw anything. */
function element<Name extends keyof HTMLElementTagNameMap>(
  name: Name,
  properties: Partial<HTMLElementTagNameMap[Name]>,
  ...children: Node[]
) {
  const created = Object.assign(document.createElement(name), properties);
  created.append(...children);
  return created;
}

export const showAlert: Alert['show'] = ({ title, message, buttons, withdrawal }) => {
  const texts = [
    ...(title ? [element('h2', { textContent: title })] : []),
    ...(message ? [element('p', { textContent: message })] : []),
  ];
  const dialog = element(
    'dialog',
    { className: 'system-alert', role: 'alertdialog', ariaLabel: title ?? message ?? '' },
    ...texts,
  );
  const close = () => {
    dialog.close(); // gives the focus back to the field that had it
    dialog.remove();
    leaveBackButton();
  };
  const leaveBackButton = virtualPhone.onBackPress(() => true);
  const row = buttons.map(({ text, onPress }) =>
    element('button', {
      textContent: text,
      onclick() {
        close();
        onPress?.();
      },
    }),
  );
  dialog.append(element('footer', {}, ...row));
  // Escape would close it without an answer. (What such a handler returns counts: false would stop every other key.)
  dialog.addEventListener('keydown', (event) => event.key === 'Escape' && event.preventDefault());
  document.body.append(dialog);
  dialog.showModal();
  withdrawal?.addEventListener('abort', close);
};

/** A question of the system's own. */
export const ask = ({ no, yes, ...texts }: { title: string; message?: string; no: string; yes: string }) =>
  new Promise<boolean>((resolve) =>
    showAlert({
      ...texts,
      buttons: [
        { text: no, onPress: () => resolve(false) },
        { text: yes, onPress: () => resolve(true) },
      ],
    }),
  );

export const showToast: Toast['show'] = (text, place = 'bottom') => {
  document.querySelector('.system-toast')?.remove();
  const toast = element('div', { className: `system-toast ${place}`, role: 'status', textContent: text });
  document.body.append(toast);
  setTimeout(() => toast.remove(), TOAST_MS);
};

import { mountOverlay } from '../../../platform/overlays';
import { FormDialogBox, type Form, type FormResult } from './FormDialogBox';

let isOpen = false;

/**
 * Asks for a few texts. Completes with `key` "cancel", or with "submit" and the text of each field that was typed into.
 * While one dialog is open there is no second one, and no result.
 */
function show(form: Form) {
  if (isOpen) return undefined;
  isOpen = true;
  return new Promise<FormResult>((resolve) => {
    function destroy() {
      overlay.remove();
      isOpen = false;
    }
    const overlay = mountOverlay(<FormDialogBox {...form} onAnswer={resolve} onGone={destroy} />);
  });
}

export const FormDialog = { show };

import { phone } from '../../platform/phone';

/** Shows a short text for a moment. */
export const show = (text: string) => phone.toast.show(text);

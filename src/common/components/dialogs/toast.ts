import { phone } from '../../../platform/phone';

export const show = (text: string) => phone.toast.show(text);

import { phone } from '../../../platform/phone';
import { Dialog } from '../dialogs/Dialog';

/** Opens the phone's dialler. A phone that cannot call shows the number instead. */
export async function callNumber(number: string) {
  const url = `tel:${number}`;
  try {
    if (await phone.links.canOpen(url)) return await phone.links.open(url);
  } catch (error) {
    console.warn('The phone cannot call', error);
  }
  await Dialog.alert({ message: `请您拨打：${number}` });
}

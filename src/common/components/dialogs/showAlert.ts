import { Dialog } from './Dialog';

/** Tells the person something, without waiting for the answer. */
export const showAlert = (title: string) => void Dialog.alert({ title });

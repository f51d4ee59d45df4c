import * as SecureStore from 'expo-secure-store';

import type { Secrets } from '../secrets';

/** The secure store takes letters, digits, ".", "-" and "_" only. */
const keyOf = (name: string) => name.replace(/[^\w.-]/g, (character) => `-${character.charCodeAt(0).toString(16)}-`);

export const secrets: Secrets = {
  keep: (name, secret) => SecureStore.setItemAsync(keyOf(name), secret),
  read: (name) => SecureStore.getItemAsync(keyOf(name)),
  forget: (name) => SecureStore.deleteItemAsync(keyOf(name)),
};

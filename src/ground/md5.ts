import { md5 as digest } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/** Makes a name of any text. It keeps no secrets. */
export const md5 = (text: string) => bytesToHex(digest(utf8ToBytes(text)));

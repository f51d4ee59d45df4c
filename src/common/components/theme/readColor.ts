import { processColor } from 'react-native';

import { text, type Reader } from '../../../ground/readers';

/** Of a page or a link. On a ground that is none, a white title and the way back could not be seen. */
export const readColor: Reader<string> = (value) => (processColor(text(value)) ? (value as string) : undefined);

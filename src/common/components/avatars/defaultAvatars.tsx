/*
 * Builds pictures of people as squares of a given side. `portrait` hands the bundled default to
 * `ServerImage` as `instead`, at the same size as the real picture, so that neither needs
 * different room.
 */
import type { ReactElement } from 'react';
import { Image, type ImageSourcePropType } from 'react-native';

import doctor from '../../img/people/default_doctor_f.png';
import woman from '../../img/people/default_f.png';
import man from '../../img/people/default_m.png';
import { ServerImage } from '../pictures/ServerImage';

const square = (size: number, source: ImageSourcePropType) => (
  <Image source={source} resizeMode="cover" style={{ width: size, height: size }} />
);

/**
 * Only 'M' gets the man's picture; null, a missing gender and other values get the woman's.
 */
export const defaultUserAvatar = (size: number, gender?: string | null) => square(size, gender === 'M' ? man : woman);

export const doctorAvatar = (size: number, url?: string | null) => portrait(size, url, square(size, doctor));

/** Somebody's own picture, and the usual one until it is there. */
export const portrait = (size: number, url: string | null | undefined, usual: ReactElement) => (
  <ServerImage uri={url} instead={usual} style={{ width: size, height: size }} />
);

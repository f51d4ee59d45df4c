import { Image, type ImageSourcePropType } from 'react-native';

import doctor from '../../img/people/default_doctor_f.png';
import woman from '../../img/people/default_f.png';
import man from '../../img/people/default_m.png';

const square = (size: number, source: ImageSourcePropType) => (
  <Image source={source} resizeMode="cover" style={{ width: size, height: size }} />
);

export const defaultUserAvatar = (size: number, gender?: string | null) => square(size, gender === 'M' ? man : woman);

export const doctorAvatar = (size: number, url?: string | null) => square(size, url ? { uri: url } : doctor);

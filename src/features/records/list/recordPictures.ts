/** Drawings of 120 × 120 for a black ground, one for each kind of record. */
export const recordPictures = {
  drinking: '',
  weight: '',
  heart_rate: '',
  medical: '',
  sleep: '',
  blood_pressure: '',
  blood_oxygen: '',
};

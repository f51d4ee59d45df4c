/*
 * Holds a small set of SVG drawings and renders one of them by name at a given size. The names
 * form a type, so data that refers to a sign is checked when the code is compiled.
 */
import { View } from 'react-native';

import { Drawing } from '../../../platform/views/Drawing';

const TEAL = '#00DCCA';
/**
 * Shared by several signs, in the upper right: it spans 66 to 86 across and 14 to 34 down, around
 * 76, 24. It must stand before the signs, whose strings take it in as soon as the module loads.
 */
const plus = `<path d="M76 14v20M66 24h20" stroke="${TEAL}" stroke-width="7" stroke-linecap="round"/>`;

/** Signs on a field of 100 × 100, in white with something teal. */
const signs = {
  drops: `<path fill="#fff" d="M38 18C22 42 14 54 14 66a24 24 0 0 0 48 0C62 54 54 42 38 18z"/><path fill="#fff" d="M76 48c-8 13-13 19-13 26a13 13 0 0 0 26 0c0-7-5-13-13-26z"/>${plus}`,
  waves: `<path fill="none" stroke="#fff" stroke-width="9" stroke-linecap="round" d="M8 44q14-14 28 0t28 0 28 0M8 64q14-14 28 0t28 0 28 0M8 84q14-14 28 0t28 0 28 0"/>${plus}`,
  gauge: `<path fill="none" stroke="#fff" stroke-width="10" stroke-linecap="round" d="M14 74a38 38 0 1 1 72 0"/><path stroke="${TEAL}" stroke-width="7" stroke-linecap="round" d="M50 66l18-24"/><circle cx="50" cy="66" r="8" fill="#fff"/>`,
  pulse: `<path fill="#fff" d="M50 90C18 66 8 50 8 34a21 21 0 0 1 42-6 21 21 0 0 1 42 6c0 16-10 32-42 56z"/><path fill="none" stroke="${TEAL}" stroke-width="6" stroke-linecap="round" stroke-linejoin="round" d="M6 52h26l8-16 12 30 8-14h34"/>`,
  ribbon: `<path fill="none" stroke="#fff" stroke-width="11" stroke-linecap="round" stroke-linejoin="round" d="M28 90L60 36a14 14 0 1 0-24 0l32 54"/>${plus}`,
};

/**
 * Grows with the object above: a new drawing there is at once a valid name.
 */
export type SignName = keyof typeof signs;

/** Stands for a disease, so faintly that texts can lie over it. */
export const SicknessSign = ({ name, size }: { name: SignName; size: number }) => (
  <View style={{ width: size, height: size, opacity: 0.1 }}>
    <Drawing viewBox="0 0 100 100" body={signs[name]} />
  </View>
);

import clipboard from '@iconify-icons/fluent-emoji-flat/clipboard';
import microscope from '@iconify-icons/fluent-emoji-flat/microscope';
import petriDish from '@iconify-icons/fluent-emoji-flat/petri-dish';
import pill from '@iconify-icons/fluent-emoji-flat/pill';
import stethoscope from '@iconify-icons/fluent-emoji-flat/stethoscope';
import testTube from '@iconify-icons/fluent-emoji-flat/test-tube';
import { View } from 'react-native';

import { tableOf } from '../../../ground/tableOf';
import { Drawing } from '../../../platform/views/Drawing';

/** A page with a folded corner and the three letters, 32 × 32. */
const pdf = {
  body: `
<path fill="#fff" stroke="#e9b9b4" d="M7 3.500h12.500L26 10v17.500a2 2 0 0 1-2 2H8a2 2 0 0 1-2-2v-22a2 2 0 0 1 2-2z"/><path fill="#f6d5d2" d="M19.500 3.500V8a2 2 0 0 0 2 2H26z"/>
<rect x="3" y="14" width="26" height="10.500" rx="2" fill="#ef5f55"/>
<path fill="none" stroke="#fff" stroke-width="1.500" stroke-linecap="round" stroke-linejoin="round" d="M7.500 22v-5.500h1.800a1.700 1.700 0 0 1 0 3.400H7.500M14 16.500V22h1.200a2.750 2.750 0 0 0 0-5.500zM24.500 16.500h-3.300V22m0-2.800H24"/>`,
};

/** By the type of a document, or of an entry in one: the hue of the ground in degrees, and what stands on it. */
const signs = tableOf({
  clinical_notebook: { hue: 178, picture: clipboard },
  result_data: { hue: 214, picture: microscope },
  urinalysis: { hue: 42, picture: testTube },
  MedicationEntry: { hue: 340, picture: pill },
  LabTestEntry: { hue: 265, picture: petriDish },
  ExamEntry: { hue: 205, picture: stethoscope },
  pdf: { hue: 8, picture: pdf },
});

/** Tells documents apart at a glance. Those of other types have none. */
export function DocSign({ type = '', size = 44 }: { type?: string; size?: number }) {
  const sign = signs[type];
  if (!sign) return null;
  const ground = { backgroundColor: `hsl(${sign.hue}, 65%, 94%)`, borderRadius: size / 4 };
  return (
    <View style={[{ width: size, height: size }, ground]}>
      <Drawing body={sign.picture.body} viewBox="-7 -7 46 46" />
    </View>
  );
}

/*
 * Draws the picture of an advice card, an SVG body on a rounded square with a pale ground. The
 * name picks hue and body from one table. A body is a single drawing or two joined as strings,
 * where the later one is painted over the earlier.
 */
import questions from '@iconify-icons/fluent-emoji-flat/memo';
import article from '@iconify-icons/fluent-emoji-flat/open-book';
import shoe from '@iconify-icons/fluent-emoji-flat/running-shoe';
import riskGone from '@iconify-icons/fluent-emoji-flat/shield';
import calendar from '@iconify-icons/fluent-emoji-flat/spiral-calendar';
import doctor from '@iconify-icons/fluent-emoji-flat/stethoscope';
import journey from '@iconify-icons/fluent-emoji-flat/sunrise-over-mountains';
import tangerine from '@iconify-icons/fluent-emoji-flat/tangerine';
import tube from '@iconify-icons/fluent-emoji-flat/test-tube';
import warning from '@iconify-icons/fluent-emoji-flat/warning';
import { StyleSheet, View } from 'react-native';

import { fingerprintReader } from '../../../common/img/fingerprintReader';
import { moved } from '../../../common/img/moved';
import { smartToilet } from '../../../common/img/smartToilet';
import { waterGlass } from '../../../common/img/waterGlass';
import { Drawing } from '../../../platform/views/Drawing';
import type { AdvicePicture as Name } from '../AdviceCard';

/**
 * Drawn round the origin with a radius of 6, so it has to be moved into place: at 25, 25 it
 * reaches 31 and stays within the 32 of the shield.
 */
const tick = `<circle r="6" fill="#fff"/><circle r="5" fill="#36c3bf"/><path d="M-2.2 0-.6 1.700 2.300-1.500" fill="none" stroke="#fff" stroke-width="1.300" stroke-linecap="round" stroke-linejoin="round"/>`;

/** Drawings of 32 × 32, each with the hue of its ground. */
const pictures: Record<Name, { hue: number; body: string }> = {
  toilet: { hue: 178, body: smartToilet.body },
  fingerprintReader: { hue: 178, body: fingerprintReader.body },
  article: { hue: 210, body: article.body },
  water: { hue: 205, body: waterGlass.body },
  vitamin: { hue: 34, body: tangerine.body },
  sports: { hue: 240, body: shoe.body },
  risk: { hue: 45, body: warning.body },
  riskGone: { hue: 150, body: riskGone.body + moved(25, 25, 1, tick) },
  doctor: { hue: 345, body: doctor.body },
  urinePlan: { hue: 260, body: calendar.body + moved(15, 14, 0.62, tube.body) },
  questions: { hue: 48, body: questions.body },
  journey: { hue: 24, body: journey.body },
};

/**
 * The view box adds 11 on each side of the drawing: 11 + 32 + 11 = 54, which is also the width of
 * the view. So one unit of the drawing is one of the layout.
 */
export function AdvicePicture({ name }: { name: Name }) {
  const { hue, body } = pictures[name];
  return (
    <View style={[styles.picture, { backgroundColor: `hsl(${hue}, 75%, 91%)` }]}>
      <Drawing viewBox="-11 -11 54 54" body={body} />
    </View>
  );
}

const styles = StyleSheet.create({ picture: { width: 54, height: 54, borderRadius: 16 } });

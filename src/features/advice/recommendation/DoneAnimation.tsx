/*
 * Draws what moves once an advice is done: a large tick amid confetti, and small sparkles for the
 * button. The large one stacks two layers whose view boxes are both centred on 0, 0, with the
 * spreading confetti below and the jumping tick above. The confetti is built once, as a string,
 * when the module loads.
 */
import sparkles from '@iconify-icons/fluent-emoji-flat/sparkles';
import { StyleSheet, View } from 'react-native';

import { Drawing } from '../../../platform/views/Drawing';
import { KeyframeView } from '../../../platform/views/KeyframeView';

const spread = [
  { at: 0, scale: 0.4, opacity: 0 },
  { at: 0.35, scale: 0.5, opacity: 1 },
  { at: 0.8, scale: 1.04, opacity: 1 },
  { at: 1, scale: 1, opacity: 1 },
];
/**
 * Overshoots in size and angle before it settles: of 800 ms, the scale of 1.15 comes at 320 ms and
 * that of 0.94 at 520 ms.
 */
const jump = [
  { at: 0, scale: 0.3, rotate: -25, opacity: 0 },
  { at: 0.4, scale: 1.15, rotate: 6, opacity: 1 },
  { at: 0.65, scale: 0.94, rotate: -2, opacity: 1 },
  { at: 1, scale: 1, rotate: 0, opacity: 1 },
];

const colors = ['#FFE08A', '#FFFFFF', '#FF9C91', '#BDF0EC'];
/** Paper in the air, in two rings round the tick. */
const confetti = Array.from({ length: 16 }, (_, nth) => {
  // Sixteen steps of 22.5° close the circle, and odd pieces lie nearer. Colours repeat every four
  // pieces just as shapes do, so each colour keeps one shape and one ring: nth 5 is a white
  // rectangle at 112.5°, 74 from the centre.
  const isNear = nth % 2;
  const shape = nth % 4 < 2 ? '<rect x="-3" y="-6" width="6" height="12" rx="2"/>' : '<circle r="4.5"/>';
  return `<g fill="${colors[nth % colors.length]}" transform="rotate(${nth * 22.5}) translate(0 ${isNear ? -74 : -90}) rotate(${nth * 40})">${shape}</g>`;
}).join('');

/** Somebody has done what was good for them. */
export const DoneAnimation = () => (
  <View style={styles.large}>
    <KeyframeView frames={spread} millis={1000} style={StyleSheet.absoluteFill}>
      <Drawing viewBox="-100 -100 200 200" body={`<circle r="62" fill="#fff" fill-opacity=".22"/>${confetti}`} />
    </KeyframeView>
    <KeyframeView frames={jump} millis={800} style={StyleSheet.absoluteFill}>
      <Drawing
        viewBox="-100 -100 200 200"
        body='<circle r="46" fill="#fff"/><path d="M-20 1-6 16 21-14" fill="none" stroke="#4BC3BB" stroke-width="10" stroke-linecap="round" stroke-linejoin="round"/>'
      />
    </KeyframeView>
  </View>
);

export const SmallDoneAnimation = () => (
  <KeyframeView frames={jump} millis={800} style={styles.small}>
    <Drawing viewBox="0 0 32 32" body={sparkles.body} />
  </KeyframeView>
);

const styles = StyleSheet.create({ large: { width: 200, height: 200 }, small: { width: 24, height: 24 } });

import growingHeart from '@iconify-icons/fluent-emoji-flat/growing-heart';
import family from '@iconify-icons/fluent-emoji-flat/people-hugging';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { HeadTextV2 } from '../../../common/components/text/typography';
import { Drawing } from '../../../platform/views/Drawing';
import type { ActionLook } from '../shared/looks/actionLooks';

const hues = { blue: 214, orange: 36 };
const pictures = { crowd: family, effects: growingHeart };

interface TextListProps {
  kind: keyof typeof pictures;
  texts: readonly string[];
  look: ActionLook;
}

/** Who needs an action, or what it does. */
export const TextList = ({ kind, texts, look }: TextListProps) => {
  const { actionBgColor, colors, titleLineColors = colors, crowdAndEffect } = look;
  return (
    <View style={styles.card}>
      <LinearGradient colors={[colors[0], titleLineColors[0]]} style={styles.ground} />
      {crowdAndEffect && (
        <View style={styles.picture}>
          <Drawing viewBox="0 0 140 140" body={scene(hues[crowdAndEffect], pictures[kind].body)} />
        </View>
      )}
      {texts.map((text) => (
        <View key={text} style={styles.row}>
          <View style={[styles.dot, { backgroundColor: actionBgColor }]} />
          <HeadTextV2 style={styles.text}>{text}</HeadTextV2>
        </View>
      ))}
    </View>
  );
};

const scene = (hue: number, body: string) => `
<circle cx="92" cy="92" r="62" fill="hsl(${hue}, 80%, 92%)"/><circle cx="36" cy="112" r="14" fill="hsl(${hue}, 80%, 95%)"/>
<g opacity=".35" transform="translate(56 56) scale(2.2)">${body}</g>`;

const styles = StyleSheet.create({
  card: { gap: 8, padding: 16, borderRadius: 16, overflow: 'hidden', backgroundColor: 'white' },
  ground: { position: 'absolute', top: 0, left: 0, right: 0, height: 140 },
  picture: { position: 'absolute', right: -12, bottom: -12, width: 140, height: 140 },
  row: { flexDirection: 'row', alignItems: 'baseline', gap: 10 },
  dot: { width: 6, height: 6, borderRadius: 3, top: -4 },
  text: { flex: 1 },
});

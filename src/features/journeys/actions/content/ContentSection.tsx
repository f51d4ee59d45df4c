/*
 * Lays out one section of advice: a heading with its title and times, then a card with an optional
 * scene and up to four blocks of text. The blocks keep a fixed order, `desc`, `basic`, `lab`,
 * `auxiliary`, whatever order the data has. `Lines` draws each of them in the same way.
 */
import heart from '@iconify-icons/fluent-emoji-flat/blue-heart';
import dna from '@iconify-icons/fluent-emoji-flat/dna';
import droplet from '@iconify-icons/fluent-emoji-flat/droplet';
import magnifier from '@iconify-icons/fluent-emoji-flat/magnifying-glass-tilted-left';
import microscope from '@iconify-icons/fluent-emoji-flat/microscope';
import sparkles from '@iconify-icons/fluent-emoji-flat/sparkles';
import stethoscope from '@iconify-icons/fluent-emoji-flat/stethoscope';
import testTube from '@iconify-icons/fluent-emoji-flat/test-tube';
import { StyleSheet, View } from 'react-native';

import { BodyTextV2, HeadTextV2, Title2TextV2, Title3TextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import { Scene, type SceneProps } from '../../../../common/img/Scene';
import { tableOf } from '../../../../ground/tableOf';
import { hasFields, type Advice, type Section } from './chosenContent';

/**
 * Keyed by the section's id, the same key under which `chosenContent` returns it. Other subjects
 * need no entry: their card begins with the text.
 */
const scenes = tableOf<SceneProps>({
  urinalysis: { hue: 176, main: testTube, companions: [droplet, sparkles] },
  physical_exam: { hue: 205, main: stethoscope, companions: [heart, sparkles] },
  gene: { hue: 262, main: dna, companions: [microscope, magnifier] },
});

/** Advice on one subject. */
export function ContentSection({ id, section }: { id: string; section: Section }) {
  const { colors } = useTheme();
  // `desc` is drawn without a check, and `Lines` takes its advice apart, so it needs an object
  // even where the section has none. The other three pass through `hasFields` first, which drops
  // missing and empty ones. With `basic` and `auxiliary` alone, the keys are 0 and 2.
  const { title, times, desc = {}, basic, lab, auxiliary } = section;
  const scene = scenes[id];
  return (
    <View style={styles.section}>
      <View style={styles.heading}>
        <View style={[styles.marker, { backgroundColor: colors.green }]} />
        <Title2TextV2 accessibilityRole="header" style={styles.title}>
          {title}
        </Title2TextV2>
        <BodyTextV2 color="gray50">{times}</BodyTextV2>
      </View>
      <View style={styles.card}>
        {scene && <Scene {...scene} width={200} />}
        <Lines advice={desc} />
        {[basic, lab, auxiliary].map((advice, place) => hasFields(advice) && <Lines key={place} advice={advice} />)}
      </View>
    </View>
  );
}

const Lines = ({ advice: { title, text } }: { advice: Advice }) => (
  <View style={styles.lines}>
    <Title3TextV2>{title}</Title3TextV2>
    <HeadTextV2 color="gray70">{text}</HeadTextV2>
  </View>
);

/**
 * The title's `flex: 1` takes up the free width and so pushes the times to the right end of the
 * row.
 */
const styles = StyleSheet.create({
  section: { gap: 12 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  marker: { width: 4, height: 16, borderRadius: 2 },
  title: { flex: 1 },
  card: { gap: 20, padding: 20, borderRadius: 16, backgroundColor: 'white' },
  lines: { gap: 6 },
});

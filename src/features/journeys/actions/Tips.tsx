/*
 * Fills the lower sheet of an action page with up to three sections: a tip picked at random, how
 * to do the action, and common mistakes. Tip and sections come from the action's detail, and each
 * section is left out when its content is missing. `color` ties headings and bullets to the look
 * of the page.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { HeadTextV2, Title2TextV2 } from '../../../common/components/text/typography';
import type { ActionDetail } from '../journeyPlans';

interface TipsProps {
  detail: ActionDetail;
  /**
   * Tints the heading markers and bullets only; the text keeps its own grey.
   */
  color: string;
  /** Above the lines on how to go about it. */
  picture?: ReactNode;
}

/** One tip of many, how to go about the action, and what often goes wrong. */
export function Tips({ detail: { tips = [], message = [] }, color, picture }: TipsProps) {
  // `Math.random` is passed, not called, so React runs it once on mount. The tip then stays the
  // same while the page redraws, for instance with each tick of a clock.
  const [chance] = useState(Math.random);
  // `chance` is below 1, so the index stays within the list: 0.6 with 4 tips gives 2.4 and thus
  // the third. An empty list gives undefined, and the section is skipped.
  const tip = tips[Math.floor(chance * tips.length)];
  // The first section with that id wins; none gives undefined, which hides heading and lines
  // together.
  const lines = (id: string) => message.find((section) => section.id === id);
  const [howTo, mistakes] = [lines('action_tips'), lines('common_mistakes')];
  return (
    <View style={styles.sheet}>
      {tip && (
        <Section title="小贴士" color={color}>
          <HeadTextV2 color="gray70">{tip}</HeadTextV2>
        </Section>
      )}
      {howTo && (
        <Section title={howTo.name} color={color}>
          {picture}
          <Bullets lines={howTo.message} color={color} />
        </Section>
      )}
      {mistakes && (
        <Section title={mistakes.name} color={color}>
          <Bullets lines={mistakes.message} color={color} />
        </Section>
      )}
    </View>
  );
}

const Section = ({ title, color, children }: { title?: string; color: string; children: ReactNode }) => (
  <View style={styles.section}>
    <View style={styles.heading}>
      <View style={[styles.marker, { backgroundColor: color }]} />
      <Title2TextV2 accessibilityRole="header">{title}</Title2TextV2>
    </View>
    {children}
  </View>
);

/**
 * A section without lines keeps its heading and shows no bullets. The index serves as key because
 * the same text could occur twice.
 */
const Bullets = ({ lines = [], color }: { lines?: readonly string[]; color: string }) =>
  lines.map((line, index) => (
    <View key={index} style={styles.line}>
      <View style={[styles.bullet, { backgroundColor: color }]} />
      <HeadTextV2 color="gray70" style={styles.text}>
        {line}
      </HeadTextV2>
    </View>
  ));

const styles = StyleSheet.create({
  sheet: {
    flexGrow: 1,
    gap: 28,
    paddingTop: 24,
    paddingHorizontal: 16,
    paddingBottom: 140,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: 'white',
  },
  section: { gap: 10 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  marker: { width: 4, height: 16, borderRadius: 2 },
  line: { flexDirection: 'row', gap: 10 },
  bullet: { width: 6, height: 6, marginTop: 9, borderRadius: 3 },
  text: { flex: 1 },
});

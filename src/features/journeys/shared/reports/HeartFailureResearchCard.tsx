/*
 * Sets the state of the actions and a message beside a fixed picture of a heart, which does not
 * depend on the report.
 */
import heart from '@iconify-icons/fluent-emoji-flat/anatomical-heart';
import { StyleSheet, View } from 'react-native';

import { Footnote1TextV2, Title1TextV2 } from '../../../../common/components/text/typography';
import { moved } from '../../../../common/img/moved';
import { Drawing } from '../../../../platform/views/Drawing';
import type { ReportProps } from './JourneyCard';

/**
 * Painted from back to front: two pale discs, the heart, then the pulse line over it. The line's
 * steps of -12, +24, -18 and +6 add up to 0, so it leaves at the height of 84 at which it came in,
 * and runs from 2 to 110 of the 112 units.
 */
const picture = `<circle cx="56" cy="56" r="54" fill="#fa6b6b" fill-opacity=".1"/><circle cx="56" cy="56" r="38" fill="#fa6b6b" fill-opacity=".14"/>
${moved(30, 26, 1.6, heart.body)}<path d="M2 84h30l6-12 9 24 8-18 5 6h50" fill="none" stroke="#00dcca" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"/>`;

export const HeartFailureResearchCard = ({ report: { actions_state, message } }: ReportProps) => (
  <View style={styles.content}>
    <View style={styles.texts}>
      <Title1TextV2 color="white">{actions_state}</Title1TextV2>
      <Footnote1TextV2 color="white30">{message}</Footnote1TextV2>
    </View>
    <View style={styles.picture}>
      <Drawing viewBox="0 0 112 112" body={picture} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 4 },
  picture: { width: 112, height: 112 },
});

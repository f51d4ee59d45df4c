/*
 * Congratulates on a finished action with a picture that jumps in and two lines of text in the
 * colour given as ink. The polite live region lets a screen reader on Android announce it without
 * interrupting.
 */
import confetti from '@iconify-icons/fluent-emoji-flat/confetti-ball';
import star from '@iconify-icons/fluent-emoji-flat/glowing-star';
import popper from '@iconify-icons/fluent-emoji-flat/party-popper';
import { StyleSheet, View } from 'react-native';

import { BodyTextV2, Title1TextV2 } from '../../../common/components/text/typography';
import { moved } from '../../../common/img/moved';
import { Drawing } from '../../../platform/views/Drawing';
import { KeyframeView } from '../../../platform/views/KeyframeView';

/**
 * Over 900 ms the picture grows beyond its size by 450 ms, dips to 0.95 at 675 ms and ends upright
 * at scale 1.
 */
const jump = [
  { at: 0, scale: 0.2, rotate: -20, opacity: 0 },
  { at: 0.5, scale: 1.15, rotate: 8, opacity: 1 },
  { at: 0.75, scale: 0.95, rotate: -3, opacity: 1 },
  { at: 1, scale: 1, rotate: 0, opacity: 1 },
];

/**
 * Put together once, when the module loads. SVG paints in order, so the circle must come first to
 * lie behind the icons.
 */
const picture = `<circle cx="73" cy="73" r="72" fill="#fff" fill-opacity=".25"/>${moved(33, 36, 2.5, popper.body)}${moved(96, 14, 1.1, star.body)}${moved(12, 16, 0.9, confetti.body)}`;

/** For an action that is done. */
export const Celebration = ({ ink }: { ink: string }) => (
  <View style={styles.content} accessibilityLiveRegion="polite">
    <KeyframeView frames={jump} millis={900} style={styles.picture}>
      <Drawing viewBox="0 0 147 147" body={picture} />
    </KeyframeView>
    <Title1TextV2 color={ink}>恭喜你</Title1TextV2>
    <BodyTextV2 color={ink}>离健康更近一步</BodyTextV2>
  </View>
);

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 4, paddingVertical: 24 },
  picture: { width: 147, height: 147, marginBottom: 12 },
});

import heart from '@iconify-icons/fluent-emoji-flat/growing-heart';
import bulb from '@iconify-icons/fluent-emoji-flat/light-bulb';
import sunflower from '@iconify-icons/fluent-emoji-flat/sunflower';
import { StyleSheet, View } from 'react-native';

import { HeadTextV2, Title2TextV2 } from '../../../common/components/text/typography';
import { moved } from '../../../common/img/moved';
import { Drawing } from '../../../platform/views/Drawing';
import type { ActionContent } from '../ActionTermActions';

const wide = `<rect width="343" height="155" fill="#FFF4DC"/><circle cx="172" cy="86" r="84" fill="#fff" fill-opacity=".7"/>
<path d="M0 128c60-22 120-16 172-4s112 12 171-8v39H0z" fill="#FFE2A6"/>
${moved(128, 28, 2.7, bulb.body)}${moved(236, 62, 1.9, sunflower.body)}${moved(52, 54, 1.6, heart.body)}`;

/** A last word to an action. */
export const WarmTip = ({ tip, desc }: NonNullable<ActionContent['warm_tip']>) => (
  <View style={styles.card}>
    <View style={styles.picture}>
      <Drawing viewBox="0 0 343 155" body={wide} />
    </View>
    <View style={styles.row}>
      <View style={styles.small}>
        <Drawing viewBox="0 0 32 32" body={bulb.body} />
      </View>
      <Title2TextV2 style={styles.tip}>{tip?.text}</Title2TextV2>
    </View>
    <HeadTextV2 color="gray70">{desc}</HeadTextV2>
  </View>
);

const styles = StyleSheet.create({
  card: { gap: 12, padding: 16, borderRadius: 16, backgroundColor: 'white' },
  picture: { height: 155, borderRadius: 12, overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  small: { width: 28, height: 28 },
  tip: { flex: 1 },
});

/*
 * Builds one SVG string when the module loads and shows it in a rounded frame that cuts off what
 * reaches past its corners.
 */
import droplet from '@iconify-icons/fluent-emoji-flat/droplet';
import herb from '@iconify-icons/fluent-emoji-flat/herb';
import { StyleSheet, View } from 'react-native';

import { moved } from '../../../common/img/moved';
import { waterGlass } from '../../../common/img/waterGlass';
import { Drawing } from '../../../platform/views/Drawing';

/**
 * The water starts at y 150 and ends at x 172 + 171 = 343, y 150 - 2 - 8 = 140. From there `v44`
 * reaches the lower edge, 184.
 */
const picture = `<circle cx="172" cy="92" r="78" fill="#fff" fill-opacity=".6"/><path fill="#b9defa" d="M0 150c60-20 112-14 172-2s112 10 171-8v44H0z"/>
${moved(116, 34, 3.6, waterGlass.body)}${moved(238, 52, 1.6, droplet.body)}${moved(60, 84, 1.7, herb.body)}`;

/** Drinking water. */
export const WaterPicture = () => (
  <View style={styles.picture}>
    <Drawing viewBox="0 0 343 184" body={picture} />
  </View>
);

const styles = StyleSheet.create({
  picture: { height: 184, borderRadius: 16, overflow: 'hidden', backgroundColor: '#e3f2fd' },
});

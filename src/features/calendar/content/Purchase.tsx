/*
 * Turns an action's purchase keys into square product tiles, each of which opens its product's
 * path in the mall. The pictures are drawn from a hue and some companion icons, so a product needs
 * no image of its own. Product names are the React keys and must differ within a list.
 */
import { StyleSheet } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { goWx } from '../../../common/components/phone/goWx';
import { Title1TextV2 } from '../../../common/components/text/typography';
import { moved } from '../../../common/img/moved';
import { CONFIG } from '../../../ground/requests';
import { Drawing } from '../../../platform/views/Drawing';
import { productsOf } from './products';

/** Leads to what the mall sells for an action. */
export const Purchase = ({ keys }: { keys: readonly string[] }) =>
  productsOf(keys).map(({ name, hue, companions, path }) => (
    <Button key={name} style={styles.product} onPress={() => void goWx(CONFIG.wx_mall, path, '有赞商城')}>
      <Drawing viewBox="0 0 320 320" body={scene(hue, companions)} />
      <Title1TextV2 style={styles.name}>{name}</Title1TextV2>
    </Button>
  ));

/**
 * Painted from back to front. The first companion goes to the lower right at 196, 178, and any
 * other to 56, 70, so a third would cover the second.
 */
const scene = (hue: number, companions: readonly { body: string }[]) => `
<rect width="320" height="320" fill="hsl(${hue}, 75%, 94%)"/><circle cx="160" cy="150" r="112" fill="#fff" fill-opacity=".7"/>
<ellipse cx="160" cy="248" rx="86" ry="9" fill="hsl(${hue}, 40%, 40%)" fill-opacity=".16"/>
<rect x="118" y="62" width="84" height="34" rx="9" fill="hsl(${hue}, 55%, 58%)"/><path d="M132 62v34m14-34v34m14-34v34m14-34v34m14-34v34" stroke="#fff" stroke-opacity=".35" stroke-width="3"/>
<rect x="104" y="96" width="112" height="152" rx="24" fill="#fff"/><path d="M104 132h112v76H104z" fill="hsl(${hue}, 65%, 70%)"/>
<path d="M122 152h62M122 170h40M122 188h52" stroke="#fff" stroke-width="8" stroke-linecap="round"/>
${companions.map(({ body }, index) => moved(index ? 56 : 196, index ? 70 : 178, 2.3, body)).join('')}`;

/**
 * The square tile matches the 320 by 320 scene, and the name lies over it without taking up
 * height.
 */
const styles = StyleSheet.create({
  product: { alignItems: 'stretch', aspectRatio: 1, borderRadius: 20, overflow: 'hidden' },
  name: { position: 'absolute', top: 20, left: 20 },
});

import droplet from '@iconify-icons/fluent-emoji-flat/droplet';
import herb from '@iconify-icons/fluent-emoji-flat/herb';
import openBook from '@iconify-icons/fluent-emoji-flat/open-book';
import seedling from '@iconify-icons/fluent-emoji-flat/seedling';
import { useId } from 'react';
import { StyleSheet, View } from 'react-native';

import { Drawing } from '../../../../platform/views/Drawing';

export const GROUND_RATIO = 360 / 240;

const grounds = {
  background1: { hue: 38, pictures: [openBook, droplet] },
  background2: { hue: 174, pictures: [seedling, herb] },
} as const;

/** The picture behind the head of an article. */
export function ArticleGround({ name = '' }: { name?: string }) {
  const id = useId();
  const isKnown = Object.hasOwn(grounds, name);
  if (!isKnown) console.warn(`Invalid background: ${name}`);
  const { hue, pictures } = grounds[isKnown ? (name as keyof typeof grounds) : 'background1'];
  const [large, small] = pictures;
  const body = `
<linearGradient id="${id}" x2="0" y2="1"><stop stop-color="hsl(${hue}, 72%, 90%)"/><stop offset="1" stop-color="#fff"/></linearGradient>
<path fill="url(#${id})" d="M0 0h360v240H0z"/>
<circle cx="286" cy="128" r="74" fill="#fff" fill-opacity=".6"/>
<path fill="hsl(${hue}, 62%, 84%)" fill-opacity=".5" d="M0 202c58-30 122-32 184-12 62 19 118 14 176-18v34c-62 26-118 30-178 14-62-17-122-13-182 14z"/>
<g transform="translate(240 84) scale(2.9)">${large.body}</g>
<g transform="translate(206 140) scale(1.2)">${small.body}</g>`;
  return (
    <View style={styles.ground}>
      <Drawing body={body} viewBox="0 0 360 240" />
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { position: 'absolute', top: 0, left: 0, right: 0, aspectRatio: GROUND_RATIO, pointerEvents: 'none' },
});

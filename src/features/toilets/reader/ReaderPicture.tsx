import { useId } from 'react';
import { View } from 'react-native';

import { NAVIGATION_TOP_AREA_HEIGHT } from '../../../navigation/headerHeight';
import { Drawing } from '../../../platform/views/Drawing';
import { fingerprintLines } from './fingerprintLines';

/** Each body with its two keys; the place for the finger lies between them. */
const MODELS: Record<string, { body: string; keys: [number, number] }> = {
  'toilet-controller-vA': { body: '<rect x="70" y="70" width="220" height="96" rx="34"/>', keys: [112, 248] },
  'toilet-controller-vB': { body: '<circle cx="180" cy="118" r="66"/>', keys: [133, 227] },
};

/** The reader of this model, below the header. One that the app does not know leaves only the header its place. */
export function ReaderPicture({ model = '' }: { model?: string }) {
  const id = useId();
  const [ground, glaze, shade] = ['ground', 'glaze', 'shade'].map((name) => `${name}${id}`);
  const kind = MODELS[model];
  if (!kind) return <View style={{ height: NAVIGATION_TOP_AREA_HEIGHT }} />;
  return (
    <View accessibilityRole="image" accessibilityLabel="指纹识别仪" style={{ width: '100%', aspectRatio: 360 / 200 }}>
      <Drawing
        viewBox="0 0 360 200"
        body={`
<linearGradient id="${ground}" x2="0" y2="1"><stop stop-color="#d9f1f0"/><stop offset="1" stop-color="#f7f7f7"/></linearGradient>
<linearGradient id="${glaze}" x2="0" y2="1"><stop stop-color="#fff"/><stop offset="1" stop-color="#dbe6eb"/></linearGradient>
<radialGradient id="${shade}"><stop stop-color="#5b7682" stop-opacity=".34"/><stop offset="1" stop-color="#5b7682" stop-opacity="0"/></radialGradient>
<path fill="url(#${ground})" d="M0 0h360v200H0z"/><ellipse cx="180" cy="182" rx="112" ry="9" fill="url(#${shade})"/>
<g fill="#b9cad2" transform="translate(0 6)">${kind.body}</g><g fill="url(#${glaze})" stroke="#c3d2d9">${kind.body}</g>
<circle cx="180" cy="118" r="31" fill="#eef4f6" stroke="#c3d2d9"/><circle cx="180" cy="118" r="25" fill="#fff"/>
<g transform="translate(164 102) scale(1.34)" fill="none" stroke="#36c3bf" stroke-width="1.5" stroke-linecap="round">${fingerprintLines}</g>
${kind.keys.map((x) => `<circle cx="${x}" cy="118" r="11" fill="#fff" stroke="#c3d2d9"/><circle cx="${x}" cy="118" r="4" fill="#36c3bf"/>`).join('')}`}
      />
    </View>
  );
}

import house from '@iconify-icons/fluent-emoji-flat/house-with-garden';
import letter from '@iconify-icons/fluent-emoji-flat/love-letter';
import { View } from 'react-native';

import { Drawing } from '../../../platform/views/Drawing';

/** A letter that reaches a home, for dark pages. */
export const FamilyPicture = ({ size }: { size: number }) => (
  <View style={{ width: size, height: size }}>
    <Drawing
      viewBox="0 0 160 160"
      body={`
<circle cx="80" cy="80" r="76" fill="#22302F"/><ellipse cx="76" cy="124" rx="44" ry="4" fill="#000" fill-opacity=".35"/>
<g transform="translate(30 32) scale(2.9)">${house.body}</g>
<g transform="translate(100 92) rotate(8 20 20) scale(1.4)">${letter.body}</g>`}
    />
  </View>
);

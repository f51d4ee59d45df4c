import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Drawing } from '../../../platform/views/Drawing';

/** On the right of a card, below its texts. `raised` leaves room for a link beneath it. */
export function CardPicture({ body, raised }: { body: string; raised?: boolean }) {
  // On a small phone it is smaller, beside the longest line.
  const size = Math.min(96, useWindowDimensions().width - 256);
  return (
    <View style={[styles.picture, { bottom: raised ? 36 : 16, width: size, height: size }]}>
      <Drawing
        viewBox="0 0 32 32"
        body={`<circle cx="16" cy="16" r="16" fill="#00DCCA" fill-opacity=".1"/><g transform="translate(5 5) scale(.69)">${body}</g>`}
      />
    </View>
  );
}

const styles = StyleSheet.create({ picture: { position: 'absolute', right: 12 } });

import { StyleSheet, View } from 'react-native';

import { Drawing } from '../../../platform/views/Drawing';

/** On the right of a card, below its texts. `raised` leaves room for a link beneath it. */
export const CardPicture = ({ body, raised }: { body: string; raised?: boolean }) => (
  <View style={[styles.picture, { bottom: raised ? 36 : 16 }]}>
    <Drawing
      viewBox="0 0 32 32"
      body={`<circle cx="16" cy="16" r="16" fill="#00DCCA" fill-opacity=".1"/><g transform="translate(5 5) scale(.69)">${body}</g>`}
    />
  </View>
);

const styles = StyleSheet.create({ picture: { position: 'absolute', right: 12, width: 96, height: 96 } });

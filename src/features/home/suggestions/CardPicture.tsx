import { StyleSheet, View } from 'react-native';

import { Drawing } from '../../../platform/views/Drawing';

/** On the right of a card, below its texts. */
export const CardPicture = ({ body }: { body: string }) => (
  <View style={styles.picture}>
    <Drawing
      viewBox="0 0 32 32"
      body={`<circle cx="16" cy="16" r="16" fill="#00DCCA" fill-opacity=".1"/><g transform="translate(5 5) scale(.69)">${body}</g>`}
    />
  </View>
);

const styles = StyleSheet.create({ picture: { position: 'absolute', right: 12, bottom: 16, width: 96, height: 96 } });

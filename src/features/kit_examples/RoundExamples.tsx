import { StyleSheet, View } from 'react-native';

import { InputPanel } from '../consultation/shared/InputPanel';
import { RoundPanel } from '../consultation/shared/RoundPanel';

const states = ['loading', 'failed', 'start', 'pay'] as const;
const nothing = () => {};

/** What stands at the lower edge of a chat that is paid by the round. */
export const RoundExamples = () => (
  <View style={styles.panels}>
    {states.map((state) => (
      <RoundPanel key={state} state={state} onPress={nothing} />
    ))}
    <InputPanel onSend={nothing} onFocus={nothing} onMore={nothing} />
  </View>
);

const styles = StyleSheet.create({ panels: { gap: 16, width: '100%' } });

/*
 * Draws two change targets, a progress header and one clock button for each of five button states.
 * The header and the buttons share one percentage: pressing any button raises it, and the header
 * is drawn again with the new value. The buttons' own progress stays fixed at 125, so a press
 * changes nothing but the header.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ActionChangeTarget } from '../calendar/shared/ActionChangeTarget';
import { ActionProgressHeader } from '../calendar/shared/ActionProgressHeader';
import { TimeProcessActionButton, type ButtonState } from '../calendar/shared/TimeProcessActionButton';

const STATES: ButtonState[] = ['idle', 'paused', 'running', 'reached', 'inactive'];

/** How far an action has come, a target of one's own, and the button of a clock in each of its states. */
export function ActionExamples() {
  // Goes past 100 before it wraps, so the header is also seen overfull: 40, 70, 100, 130, then 160
  // % 160 = 0.
  const [percent, setPercent] = useState(40);
  return (
    <View style={styles.column}>
      <View style={styles.ground}>
        <ActionChangeTarget target={2700} unit="second" />
        <ActionChangeTarget target={1500} unit="ml" />
        <ActionProgressHeader percent={percent} />
      </View>
      {STATES.map((buttonState) => (
        <TimeProcessActionButton
          key={buttonState}
          state={buttonState === 'inactive' ? 'planned' : 'active'}
          progress={125}
          buttonState={buttonState}
          color="rgba(131,211,210,0.16)"
          textColor="#83D3D2"
          text="计时"
          onPress={() => setPercent((percent + 30) % 160)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%', alignItems: 'center', gap: 12 },
  ground: { alignSelf: 'stretch', gap: 8, padding: 24, borderRadius: 16, backgroundColor: '#83D3D2' },
});

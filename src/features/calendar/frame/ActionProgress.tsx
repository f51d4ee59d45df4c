/*
 * Shows the percentage done of an action, and above it the target when that differs from the
 * term's default; a term without a default never shows one.
 */
import { StyleSheet, View } from 'react-native';

import { ActionChangeTarget } from '../shared/ActionChangeTarget';
import { ActionProgressHeader } from '../shared/ActionProgressHeader';
import type { ActionScreenProps } from './actionScreen';
import type { ActionVisit } from './useActionVisit';

export interface ActionProgressProps extends Pick<ActionScreenProps, 'term'> {
  visit: ActionVisit;
  progress: number;
  target: number;
}

/** How much of an action is done, below its picture. */
export function ActionProgress({ term, visit, progress, target }: ActionProgressProps) {
  // A made-up day counts as full whatever the progress. Otherwise the share is rounded down, so 2
  // of 3 gives 66, and 100 needs the whole target. A target of 0 gives 0 rather than a division by
  // zero.
  const percent = visit.isMadeUp ? 100 : target > 0 ? Math.floor((100 * progress) / target) : 0;
  return (
    <View style={styles.progress}>
      {target !== (term.default_target ?? target) && <ActionChangeTarget target={target} unit={term.unit} />}
      <ActionProgressHeader percent={percent} />
    </View>
  );
}

const styles = StyleSheet.create({ progress: { gap: 8, paddingHorizontal: 24, paddingBottom: 24 } });

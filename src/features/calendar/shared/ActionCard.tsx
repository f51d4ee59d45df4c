/*
 * Draws one action of a day with its icon, title and subtitle. An active action is green and ends
 * in an arrow, since there is still something to do; any other is white and ends in a short text
 * about its state.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { IconDisc } from '../../../common/components/icons/IconDisc';
import { BodyTextV2, Title3TextV2 } from '../../../common/components/text/typography';
import type { ActionTerm } from '../ActionTerm';
import { isDone, stateTexts, type UserAction } from '../calendarDays';
import { JOURNEY_ACTION_SETTINGS } from './looks/actionIcons';

export interface ActionCardProps {
  action: UserAction;
  term: ActionTerm;
}

/** One action of a day. It is opaque, since buttons can lie below it. */
export function ActionCard({ action, term }: ActionCardProps) {
  // A type without settings of its own takes those of `calendarDefault`, so that entry has to
  // exist: the `!` only quiets the type check.
  const { actionIcon } = JOURNEY_ACTION_SETTINGS[action.type] ?? JOURNEY_ACTION_SETTINGS.calendarDefault!;
  const isActive = action.state === 'active';
  return (
    <LinearGradient colors={['#2C2F30', '#1C1D1E']} start={[0, 0]} end={[1, 0]} style={styles.card}>
      <IconDisc
        icon={actionIcon}
        size={50}
        iconSize={25}
        color={isActive ? 'green' : 'white'}
        ground={isActive ? 'rgba(0,220,202,0.1)' : 'white10'}
      />
      <View style={styles.texts}>
        <Title3TextV2 color="white">{term.title}</Title3TextV2>
        <BodyTextV2 color="white50">{term.subtitle}</BodyTextV2>
      </View>
      {isActive ? (
        <Icon icon={IconNames.RIGHT_ARROW} size={16} color="white" />
      ) : (
        <BodyTextV2 color="white50">{stateTextOf(action)}</BodyTextV2>
      )}
    </LinearGradient>
  );
}

/**
 * The order matters: an action that `isDone` accepts reads as done even if `expired_finish` is
 * set, and `expired_finish` goes before the text for the state. A state without a text gives
 * undefined, which leaves the place empty.
 */
function stateTextOf(action: UserAction) {
  if (isDone(action)) return stateTexts.done;
  return action.expired_finish ? '已补卡' : stateTexts[action.state ?? ''];
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 94, padding: 16, borderRadius: 12 },
  texts: { flex: 1 },
});

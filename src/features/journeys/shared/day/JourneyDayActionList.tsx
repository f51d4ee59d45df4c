/*
 * Lays out two runs of action cards, one for today and one for tomorrow, from the plan and the
 * details that journeyManager holds. The plan says which actions fall on a day; the details, found
 * by the action's type, say how to show and open them. Actions are put in order first and turned
 * into cards second, so a day counts as empty when no card came out, even if actions were planned.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { Icon, IconNames } from '../../../../common/components/icons/Icon';
import { HeadTextV2, Title2TextV2 } from '../../../../common/components/text/typography';
import { withAppContext } from '../../../../common/context/withAppContext';
import { clock } from '../../../../ground/clock';
import { dateOf } from '../../../../ground/dates';
import type { Navigation } from '../../../../navigation/routeTypes';
import type { JourneyManager } from '../../JourneyManager';
import type { PlanAction } from '../../journeyPlans';
import { Card } from './Card';
import { emptyCard } from './cardStyles';
import { JourneyActionCard } from './JourneyActionCard';
import { openingOf } from './openJourneyAction';

interface JourneyDayActionListProps {
  navigation: Navigation;
  journeyManager: Pick<JourneyManager, 'journeyPlans' | 'journeyAction'>;
}

const isActive = ({ state }: PlanAction) => state === 'active';
/**
 * Filtering twice keeps the given order within both groups: planned, active A, done, active B
 * becomes active A, active B, planned, done.
 */
const activeFirst = (actions: readonly PlanAction[]) => [...actions.filter(isActive), ...actions.filter((one) => !isActive(one))];

/** The diary comes first while it waits to be written. */
function inTodaysOrder(actions: readonly PlanAction[]) {
  // Only an active diary moves up; a finished one stays among the inactive. The rest is filtered
  // by identity, so a second diary of the day is not lost.
  const diary = actions.find((action) => action.type === 'emotion_diary' && isActive(action));
  return diary ? [diary, ...activeFirst(actions.filter((action) => action !== diary))] : activeFirst(actions);
}

/** What the journeys of the person want of them today and tomorrow. */
export const JourneyDayActionList = withAppContext(['journeyManager'])(function JourneyDayActionList({
  navigation,
  journeyManager,
}: JourneyDayActionListProps) {
  const { plan = [], details = [] } = journeyManager.journeyPlans;
  const actionsOn = (day: string) => plan.find(({ date }) => date === day)?.actions ?? [];
  // Has to come out in the same text form as the dates of the plan, since actionsOn compares them
  // as strings.
  const tomorrow = dateOf(dayjs(clock.today).add(1, 'day'));

  const cards = (actions: readonly PlanAction[]) =>
    actions.flatMap((action, place) => {
      // An action whose type has no detail gives an empty list, which flatMap drops.
      const detail = details.find(({ id }) => id === action.type);
      if (!detail) return [];
      const open = openingOf({ navigation, journeyManager, action, detail });
      // The place is part of the key because a day can hold two actions of one type.
      return <JourneyActionCard key={`${action.type}/${place}`} dayAction={action} detail={detail} onPress={open} />;
    });
  const today = cards(inTodaysOrder(actionsOn(clock.today)));
  const next = cards(activeFirst(actionsOn(tomorrow)));

  return (
    <View style={styles.list}>
      {today.length ? today : <Nothing text="今日暂无行动" />}
      <Title2TextV2 color="white" style={styles.heading}>
        明日行动
      </Title2TextV2>
      {next.length ? next : <Nothing text="明日暂无行动" />}
    </View>
  );
});

const Nothing = ({ text }: { text: string }) => (
  <Card ground={emptyCard.ground}>
    <Icon icon={IconNames.CALENDAR_NO} size={20} color={emptyCard.ink} />
    <HeadTextV2 color={emptyCard.ink}>{text}</HeadTextV2>
  </Card>
);

const styles = StyleSheet.create({ list: { gap: 12, paddingHorizontal: 16 }, heading: { marginTop: 12 } });

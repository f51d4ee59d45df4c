/*
 * Lets people add fixed amounts to the total of the day, one button for each amount that the
 * term's descriptor names. A press sends the new total, not the amount, and shows it before the
 * answer is there. Once the target is reached, the calendar opens. The edit screen hands a new
 * target back through a callback, which then counts before the action's own.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { checkIn } from '../checkIn';
import { ActionFrame, ControlButton } from '../frame/ActionFrame';
import { ActionProgress } from '../frame/ActionProgress';
import { actionScreen, type ActionScreenProps } from '../frame/actionScreen';
import { useActionVisit } from '../frame/useActionVisit';

/** An action that adds up over the day, such as glass by glass. */
function CalendarPersistentScreen(props: ActionScreenProps) {
  const { action, term, today, calendarActions, navigation } = props;
  const visit = useActionVisit(props);
  // What was sent shows at once, and until the days say something new.
  const known = `${today} ${action.progress}`;
  const [sent, setSent] = useState<{ total: number; over: string }>();
  // With a progress of 200, a press on +250 shows 450 while `known` stays the same. When the days
  // bring another progress, or a new day begins, `known` differs and the action's own number
  // counts again.
  const progress = sent?.over === known ? sent.total : (action.progress ?? 0);
  const [newTarget, setTarget] = useState<number>();
  const target = newTarget ?? action.target ?? 0;
  const descriptor = term.actions?.actionInfo;
  const amounts = descriptor?.content_btn?.items?.flatMap(({ input }) => input ?? []) ?? [];
  // `!progress` keeps the amounts on screen for a target of 0, where 0 < 0 would call an untouched
  // action completed.
  const isOpen = action.state === 'active' && (progress < target || !progress);

  async function add(amount: number) {
    const total = progress + amount;
    const isDone = await visit.change('打卡', () => {
      setSent({ total, over: known });
      return checkIn(calendarActions, action, descriptor, total);
    });
    // `sent` is still the value from before this press, so a failed change brings back the earlier
    // total.
    if (isDone === false) setSent(sent);
    if (isDone && total >= target) visit.openCalendar();
  }

  function edit() {
    const callback = (target: number) => setTarget(target);
    navigation.navigate('EditActionScreen', { action, actionTerm: term, callback });
  }

  const controls = isOpen ? (
    <View style={styles.amounts}>
      {amounts.map((amount) => (
        <ControlButton
          key={amount}
          type={action.type}
          title={`+${amount}${term.unit}`}
          style={styles.amount}
          onPress={() => void add(amount)}
        />
      ))}
    </View>
  ) : (
    <ControlButton type={action.type} title={action.state === 'planned' ? '未开始' : '已完成'} onPress={visit.leave} />
  );
  return (
    <ActionFrame {...props} visit={visit} controls={controls} onEdit={edit}>
      <ActionProgress term={term} visit={visit} progress={progress} target={target} />
    </ActionFrame>
  );
}

export default actionScreen(CalendarPersistentScreen);

const styles = StyleSheet.create({
  amounts: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, flex: 1 },
  amount: { flexGrow: 1, flexBasis: 90, minWidth: 0, paddingHorizontal: 8 },
});

/*
 * Shows the planned tests as months and as cards, and lets people move or delete one. A single
 * `HealthPlan` holds the tests, the selection and the date being edited; the screen draws from it
 * and hands presses back to it. A card is selected first, then its edit button leads to the sheet
 * from which the change is saved, cancelled or deleted. The plan loads when the screen opens and
 * again whenever the calendar's days are replaced.
 */
import { reaction } from 'mobx';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Dialog } from '../../../common/components/dialogs/Dialog';
import { Hud } from '../../../common/components/dialogs/Hud';
import { runUnderHud } from '../../../common/components/dialogs/runUnderHud';
import { LoadGuard } from '../../../common/components/placeholders/LoadGuard';
import { BodyTextV2, Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { closeScreen } from '../../../navigation/closeScreen';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { EditSheet } from '../planned_tests/EditSheet';
import { HealthPlan, PATIENCE_MS, type PlannedTest } from '../planned_tests/HealthPlan';
import { Months } from '../planned_tests/Months';
import { numeralAfter } from '../planned_tests/numerals';
import { TestCard } from '../planned_tests/TestCard';

/** When the person is to test, with each test to be moved or deleted. */
function HealthPlanScreen({
  navigation,
  route,
  calendarActions,
}: ScreenProps<'HealthPlanScreen'> & FromAppContext<'calendarActions'>) {
  const { colors } = useTheme();
  const hud = useRef<Hud>(null);
  // Made once for the life of the screen. A new plan at each draw would lose the selection, and
  // the effect below, which depends on it, would start over.
  const [plan] = useState(() => new HealthPlan(calendarActions));
  // A test can be made while the screen is open.
  useEffect(
    () =>
      reaction(
        () => calendarActions.days,
        () => void plan.plan.load(),
        { fireImmediately: true },
      ),
    [plan, calendarActions],
  );

  function close() {
    closeScreen(navigation, route.key);
  }

  // Runs a save or a deletion under the Hud and reports success afterwards. `hud.current` is null
  // once the screen is gone, and then no dialog comes up over whatever is shown instead.
  async function change(name: '修改' | '删除', work: () => Promise<void>) {
    // The Hud is part of this screen, so closing at once would take it away too. The screen
    // therefore stays for `DURATION_SHORT` after the timeout.
    const onTimeout = () => void setTimeout(close, Hud.DURATION_SHORT);
    const isDone = await runUnderHud(hud, work, undefined, { patienceMillis: PATIENCE_MS, onTimeout });
    if (isDone && hud.current) await Dialog.alert({ message: `${name}成功了`, confirmText: '我知道了' });
  }

  // The plan decides whether a test may be selected. A text that comes back is its refusal, and is
  // shown to the person.
  function select(test: PlannedTest) {
    const refusal = plan.clickActionDate(test);
    if (refusal) void Dialog.alert({ title: '提示', message: refusal, confirmText: '知道了' });
  }

  function requestSave() {
    // Without a move there is nothing to send, and the press does nothing.
    if (plan.isMoved) void change('修改', () => plan.saveActions());
  }

  async function requestDelete() {
    // Asked before the confirmation, so that nobody confirms a deletion that is then refused.
    if (plan.isOnlyOneOfWeek) return Dialog.alert({ message: '每周至少保留一次检测', confirmText: '我知道了' });
    const answer = await Dialog.confirm({ title: '提示', message: '您是否删除当前检测', confirmText: '确定' });
    if (answer === 'confirm') await change('删除', () => plan.removeActions());
    return undefined;
  }

  // `selected` is compared by identity and has to be one of the objects in `tests`. An equal copy
  // would highlight no card and give the sheet a place of -1.
  const { selected, requestBtn: isEditing, tests } = plan;
  // `spaceTime` counts the days between two tests, so the interval is one more: 6 reads as 每七天.
  return (
    <View style={[styles.screen, { backgroundColor: colors.lightGray }]}>
      <Hud ref={hud} />
      <ScrollView contentContainerStyle={styles.content}>
        <Months plan={plan} />
        <View style={styles.panel}>
          <Title3TextV2>
            {isEditing ? '点击以上日期进行选择' : `默认规划：每${numeralAfter(plan.spaceTime)}天一次A型尿液检测`}
          </Title3TextV2>
          <BodyTextV2 color="gray50">{isEditing ? '只能在以上周期内进行日期选择' : '点击对应检测，可进行时间调整'}</BodyTextV2>
        </View>
        {/* After a change, what was there before can be wrong. */}
        <LoadGuard state={plan.plan.progress === 'failed' ? 'failed' : plan.plan.state} onRetry={plan.plan.load}>
          <View style={styles.tests}>
            {tests.map((test, place) => (
              <View key={test.date} style={styles.test}>
                <TestCard place={place} date={plan.dateOf(test)} isSelected={test === selected} onPress={() => select(test)} />
                {test === selected && (
                  <Button style={[styles.edit, { borderColor: colors.main }]} onPress={() => plan.cancleDisabledStartEndDate()}>
                    <Title3TextV2 color="main">编辑</Title3TextV2>
                  </Button>
                )}
              </View>
            ))}
          </View>
        </LoadGuard>
      </ScrollView>
      {isEditing && selected && (
        <EditSheet
          place={tests.indexOf(selected)}
          date={plan.currentdate}
          onSave={requestSave}
          onCancel={() => plan.requestCancel()}
          onDelete={() => void requestDelete()}
        />
      )}
    </View>
  );
}

export default withAppContext(['calendarActions'])(HealthPlanScreen);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flexGrow: 1, paddingBottom: 24 },
  panel: { gap: 4, margin: 16, marginTop: 8, padding: 16, borderRadius: 16, backgroundColor: 'white' },
  tests: { gap: 10, paddingHorizontal: 16 },
  test: { flexDirection: 'row', gap: 10 },
  edit: { minWidth: 72, borderWidth: 1, borderRadius: 16 },
});

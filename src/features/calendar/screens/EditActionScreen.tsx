/*
 * Edits one action: its daily target, if the term has a scale and the action is not over, and its
 * place in the calendar. The chosen value is held in the unit that people read and becomes the
 * server's number only when it is sent. Saving and removing both run through the same `change`,
 * and both go on to the calendar tab when they succeed. After a save, the screen that opened this
 * one can learn the new target by its callback.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Hud } from '../../../common/components/dialogs/Hud';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { ActionSheet } from '../../../common/components/sheets/ActionSheet';
import { BodyTextV2, HeadTextV2, Title2TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { movesFrom } from '../../../navigation/movesFrom';
import { actionScreen, type ActionScreenProps } from '../frame/actionScreen';
import { shownTarget } from '../shownTarget';
import { useActionChange } from '../useActionChange';

const BOX_NAME = '调整量值';

interface Adjustment {
  advice: string;
  title: string;
  unit: string;
  /**
   * In the unit that people read. For time these are the 51 whole minutes from 10 to 60.
   */
  choices: readonly number[];
  /** How much the server counts for one. */
  size: number;
}

/** By what people adjust. */
const adjustments: Record<'quantity' | 'time', Adjustment> = {
  quantity: {
    advice: '建议每日摄入',
    title: '饮水量调整',
    unit: 'ml',
    choices: [500, 1000, 1500, 2000, 2500, 3000],
    size: 1,
  },
  time: {
    advice: '建议每日最少',
    title: '时间调整',
    unit: '分钟',
    choices: Array.from({ length: 51 }, (_, index) => 10 + index),
    size: 60,
  },
};

/** Changes the daily target of a kind of action, or takes an action out of the calendar. */
function EditActionScreen({ action, term, calendarActions, navigation, route }: ActionScreenProps) {
  const { colors } = useTheme();
  const isOver = action.state === 'expired' || action.state === 'done';
  // Without an adjustment, neither the box nor the save button is drawn, and removing is all that
  // is left.
  const adjustment = isOver || !term.scale ? undefined : adjustments[term.scale];
  // From the server's number to the shown one: a time target of 1800 becomes 1800 / 60 = 30
  // minutes. A missing target starts at 0.
  const [chosen, setChosen] = useState((action.target ?? 0) / (adjustment?.size ?? 1));
  // The callback gets the shown number, 30 and not 1800, so a caller that counts in seconds has to
  // convert it. A removal passes here too, but must not report a target.
  const { hud, change } = useActionChange(calendarActions, (name) => {
    const { callback } = route.params ?? {};
    if (name === '修改' && typeof callback === 'function') callback(chosen);
  });

  // Moves on only after a true answer. With false or undefined the person stays here and can try
  // again.
  async function finish(end: Promise<boolean | undefined>) {
    if (await end) movesFrom(navigation, route.key).navigate('AppTab#Calendar');
  }

  function save({ size, unit }: Adjustment) {
    // The way back from the shown number: 30 minutes go out as 60 * 30 = 1800, while the message
    // still says 30.
    const send = () => calendarActions.updateAcition(action.type, { create_params: { target: size * chosen } });
    void finish(change('修改', send, { title: '提示', message: `您已经将目标修改为\n${chosen}${unit}` }));
  }

  function confirmRemove() {
    const question = { title: '确认删除行动？', options: ['确认', '取消'], cancelButtonIndex: 1 };
    ActionSheet.showActionSheetWithOptions(question, (index) => {
      const send = () => calendarActions.remove(action);
      // Index 0 is 确认. Any other index leaves the action as it is.
      if (index === 0) void finish(change('删除', send, { title: '行动删除成功' }));
    });
  }

  return (
    <View style={[styles.screen, { backgroundColor: colors.dark }]}>
      <Hud ref={hud} />
      <SafeScrollView contentContainerStyle={styles.content}>
        {adjustment && <AdjustmentBox {...adjustment} type={action.type} term={term} chosen={chosen} onChoose={setChosen} />}
        <Button style={[styles.button, styles.remove]} onPress={confirmRemove}>
          <Title2TextV2 color="red">删除该行动</Title2TextV2>
        </Button>
      </SafeScrollView>
      {adjustment && (
        <Button style={[styles.button, styles.save]} onPress={() => save(adjustment)}>
          <Title2TextV2 color="white">保存行动</Title2TextV2>
        </Button>
      )}
    </View>
  );
}

export default actionScreen(EditActionScreen);

interface AdjustmentBoxProps extends Adjustment, Pick<ActionScreenProps, 'term'> {
  /** Of the action. */
  type: string;
  /**
   * In the shown unit, as `choices` are, and not yet multiplied by `size`.
   */
  chosen: number;
  onChoose: (value: number) => void;
}

function AdjustmentBox({ advice, title, unit, choices, type, term, chosen, onChoose }: AdjustmentBoxProps) {
  const { default_target: target } = term;
  // False without a default target, which leaves the advice empty. The test is against undefined,
  // so that a default of 0 is not taken for a missing one.
  const suggested = target !== undefined && shownTarget({ target, unit: term.unit });

  // 取消 comes after the last choice, so its index equals `choices.length`: with six amounts it is
  // 6, where `choices` has nothing and no value is set. A choice of 0 would be passed over in the
  // same way.
  function choose() {
    const options = [...choices.map((value) => `${value}${unit}`), '取消'];
    ActionSheet.showActionSheetWithOptions(
      { title: BOX_NAME, options, cancelButtonIndex: choices.length },
      (index) => choices[index] && onChoose(choices[index]),
    );
  }

  return (
    <View style={styles.box}>
      <View style={styles.row}>
        <Title2TextV2 color="white">{BOX_NAME}</Title2TextV2>
        <BodyTextV2 color="white50">{suggested && `${advice}${suggested.value}${suggested.unit}`}</BodyTextV2>
      </View>
      <Button style={styles.row} onPress={choose}>
        <HeadTextV2 color="white">{`${type === 'lack_of_sunlight' ? '日晒' : '运动'}${title}`}</HeadTextV2>
        <View style={styles.value}>
          <HeadTextV2 color="white">{`${chosen}${unit}`}</HeadTextV2>
          <Icon icon={IconNames.FORWARD} size={20} color="white" />
        </View>
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { gap: 24, padding: 16 },
  box: { paddingHorizontal: 16, paddingVertical: 8, borderRadius: 16, backgroundColor: 'rgba(255,255,255,0.08)' },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 12,
    minHeight: 56,
    paddingVertical: 8,
  },
  value: { flexDirection: 'row', alignItems: 'center', gap: 4, marginLeft: 'auto' },
  button: { minHeight: 52, borderRadius: 26 },
  remove: { backgroundColor: 'rgba(250,107,107,0.15)' },
  save: { margin: 16, backgroundColor: 'rgba(255,255,255,0.1)' },
});

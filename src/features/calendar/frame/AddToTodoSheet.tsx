/*
 * Renders a tab at the right edge that opens a sheet with two start days, and creates the action
 * in the calendar from the day picked. Whether there is a tab at all depends on the action and on
 * `visit.done`, the changes made today. A pick closes the sheet and goes through `visit.change`;
 * once the visit has noted a change, the component renders nothing any more.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { SlidableModal } from '../../../common/components/sheets/SlidableModal';
import { BodyTextV2, HeadTextV2, Title2TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { clock } from '../../../ground/clock';
import { dateOf } from '../../../ground/dates';
import { createParams } from '../checkIn';
import { calendarLookOf } from '../shared/looks/actionLooks';
import type { ActionScreenProps } from './actionScreen';
import type { ActionVisit } from './useActionVisit';

/**
 * The index of a label is the number of days that `add` counts from today: 0 for the first, 1 for
 * the second. Another order of labels would therefore create other dates.
 */
const weeks = ['今天开始的一周', '明天开始的一周'];

/** Puts an action that is only proposed yet into the calendar, for whoever has no time now. */
export function AddToTodoSheet({ action, term, calendarActions, visit }: ActionScreenProps & { visit: ActionVisit }) {
  const { colors } = useTheme();
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  // Must stay below the hooks, since React needs the same hooks called on each render, also on
  // those that show nothing.
  if (action.state !== 'active' || action.date || visit.done.length) return null;

  function add(daysFromNow: number) {
    close();
    // The clock is read at the tap and not when the sheet opens, so a sheet left open past
    // midnight counts from the new day.
    const start_date = dateOf(clock.dayjs().add(daysFromNow, 'day'));
    // `start_date` stands last so that the picked day wins over a field of the same name from
    // `createParams`.
    const create_params = { ...createParams(term.actions?.actionInfo), start_date };
    void visit.change('添加', () => calendarActions.createAction(action.type, { create_params }));
  }

  return (
    <>
      <Button style={[styles.tab, { backgroundColor: calendarLookOf(action.type).actionBgColor }]} onPress={() => setOpen(true)}>
        <BodyTextV2 color="white">在忙，添加至待办</BodyTextV2>
      </Button>
      <SlidableModal visible={isOpen} onClose={close} onBack={close}>
        <View style={styles.sheet}>
          <Title2TextV2 accessibilityRole="header" style={styles.title}>
            你要哪天做这些行动
          </Title2TextV2>
          {weeks.map((week, daysFromNow) => (
            <Button key={week} style={[styles.week, { backgroundColor: colors.lightGray }]} onPress={() => add(daysFromNow)}>
              <HeadTextV2>{week}</HeadTextV2>
            </Button>
          ))}
        </View>
        <Button accessibilityLabel="关闭" style={styles.cross} onPress={close}>
          <Icon icon={IconNames.CLOSE} color="gray70" />
        </Button>
      </SlidableModal>
    </>
  );
}

const styles = StyleSheet.create({
  tab: {
    position: 'absolute',
    right: 0,
    bottom: 104,
    minHeight: 44,
    paddingHorizontal: 16,
    borderTopLeftRadius: 22,
    borderBottomLeftRadius: 22,
    boxShadow: '0 2px 10px rgba(0,0,0,0.18)',
  },
  sheet: { gap: 12, paddingHorizontal: 16, paddingBottom: 24 },
  title: { marginHorizontal: 40, marginBottom: 8, textAlign: 'center' },
  week: { minHeight: 56, borderRadius: 16 },
  cross: { position: 'absolute', top: 8, right: 8, width: 44, height: 44 },
});

/*
 * Shows a week from a note and, below it, a line for each action of the chosen day. The JSON of
 * the entry is read into a calendar first; a press on a day changes `chosen`, which picks the
 * day's plan, and each of its actions is joined by name with its kind, for title and icon. What a
 * button does is asked of `resourceFactory`, so this code knows only the names of the handlers.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../../common/components/icons/Icon';
import { CaptionTextV2, Footnote1TextV2, HeadTextV2, Title3TextV2 } from '../../../../common/components/text/typography';
import { day, listOf, recordOf, text, type Read } from '../../../../ground/readers';
import { tableOf } from '../../../../ground/tableOf';
import { Calendar } from './Calendar';
import type { EntryProps } from './noteTypes';

/**
 * All fields are in the second, optional group, so the code below has to cope with the lack of any
 * of them.
 */
const readDayAction = recordOf(
  {},
  {
    /** That of its kind. */
    name: text,
    text,
    /** "done", "active", "planned" or "expired". */
    status: text,
    action_text: text,
    /** The name of what its button does. */
    action: text,
  },
);

/**
 * `actions` describes the kinds once, and the actions in `days` refer to them by `name`. The dates
 * in `days` must be written as `Calendar` hands them over, "YYYY-MM-DD", because they are compared
 * as strings.
 */
const readActionCalendar = recordOf(
  {},
  {
    calendar_type: text,
    start_date: day,
    current_date: text,
    actions: listOf(recordOf({ name: text }, { title: text, icon: text })),
    days: listOf(recordOf({ date: text }, { actions: listOf(readDayAction) })),
  },
);

/** A week, and what is planned for the chosen day. */
export function ActionCalendarEntry({ entry, resourceFactory }: Pick<EntryProps, 'entry' | 'resourceFactory'>) {
  // If the entry can't be read, the empty record makes `Calendar` draw nothing, and only the
  // notice remains.
  const calendar = readActionCalendar(entry.json) ?? {};
  // `Calendar` keeps a choice of its own that starts from the same date, and a press sets both, so
  // the marked day and the list agree.
  const [chosen, setChosen] = useState(calendar.current_date);
  const plan = calendar.days?.find(({ date }) => date === chosen);
  return (
    <View style={styles.entry}>
      <Calendar entry={calendar} onPress={setChosen} />
      {!plan && (
        <View style={[styles.row, styles.nothing]}>
          <HeadTextV2 color="gray50">今日无安排</HeadTextV2>
        </View>
      )}
      {plan?.actions?.map((action, place) => (
        <ActionLine
          key={place}
          action={action}
          kind={calendar.actions?.find(({ name }) => name === action.name)}
          onPress={resourceFactory.getResource('action', action.action ?? '')}
        />
      ))}
    </View>
  );
}

const looks = tableOf({
  active: { ground: '#EFF7F7', ink: '#3F4052', button: '#FABF5A' },
  done: { ground: '#F9F9F9', ink: 'gray70', button: '#6E778F' },
});
/**
 * For "planned", "expired", an unknown status and none at all. Its grey also marks a button
 * without a handler, whatever the status.
 */
const otherLook = { ground: '#F9F9F9', ink: 'gray70', button: '#DDDDDD' };

interface ActionLineProps {
  action: Read<typeof readDayAction>;
  kind?: { title?: string; icon?: string };
  /**
   * Undefined if the factory knows no handler for the name; the button is then shown but disabled.
   */
  onPress?: () => void;
}

function ActionLine({ action, kind, onPress }: ActionLineProps) {
  const { ground, ink, button } = looks[action.status ?? ''] ?? otherLook;
  // Without a known icon the title stands alone.
  const icon = IconNames[kind?.icon ?? ''];
  return (
    <View style={[styles.row, { backgroundColor: ground }]}>
      <View style={styles.texts}>
        <View style={styles.kind}>
          {icon && <Icon icon={icon} size={16} color="gray70" />}
          <CaptionTextV2 color="gray70">{kind?.title}</CaptionTextV2>
        </View>
        <Title3TextV2 color={ink}>{action.text}</Title3TextV2>
      </View>
      {Boolean(action.action_text) && (
        <Button
          disabled={!onPress}
          style={[styles.button, { backgroundColor: onPress ? button : otherLook.button }]}
          onPress={() => onPress?.()}
        >
          <Footnote1TextV2 color="white">{action.action_text}</Footnote1TextV2>
        </Button>
      )}
    </View>
  );
}

/**
 * The notice and the lines share `row`, so a day without a plan is as high as one with a single
 * short line.
 */
const styles = StyleSheet.create({
  entry: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 76, padding: 16, borderRadius: 12 },
  nothing: { justifyContent: 'center', backgroundColor: '#F9F9F9' },
  texts: { flex: 1, gap: 4 },
  kind: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  button: { minHeight: 44, paddingHorizontal: 16, borderRadius: 22 },
});

/*
 * Asks in a modal layer which test items to bind, and hands the answer to `onAnswer`. `marked`
 * only fills the first selection; after that the marks live in local state, and nothing leaves the
 * component until the button is pressed. The button passes on the selection, while a tap around
 * the panel or the platform's close request calls `onAnswer` with nothing. The component does not
 * remove itself: whoever mounted it has to do that when the answer comes.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { TapsAround } from '../../../common/components/gestures/TapsAround';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { HeadTextV2, Title2TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { useDismissal } from '../../../platform/overlays';
import { ModalLayer } from '../../../platform/views/ModalLayer';
import type { UrineTestItem } from '../toiletRecords';

/**
 * The icon and the empty circle share this size, so a row keeps its layout when its mark changes.
 */
const MARK = 20;

interface TestItemsChooserProps {
  /**
   * The objects in `marked` have to come from this very array, because rows are compared by
   * identity. An equal copy would show as unmarked.
   */
  items: readonly UrineTestItem[];
  /** More than one can be marked at first. The first tap leaves at most one. */
  marked: readonly UrineTestItem[];
  /** Gets nothing when the question is closed. */
  onAnswer: (chosen?: readonly UrineTestItem[]) => void;
}

export function TestItemsChooser({ items, marked, onAnswer }: TestItemsChooserProps) {
  const { colors } = useTheme();
  const [selected, setSelected] = useState(marked);
  useDismissal(onAnswer);
  // Rows of one type stand together, types in the order of their first appearance and items in
  // their given order within a type. Types b, a, b become b, b, a. Items without a type form a
  // group too, since `undefined` counts as one value in the set.
  const types = [...new Set(items.map(({ type }) => type))];
  const rows = types.flatMap((type) => items.filter((item) => item.type === type));
  const isEmpty = !selected.length;

  return (
    <ModalLayer visible animationType="fade" onRequestClose={() => onAnswer()}>
      <View style={styles.layer}>
        <TapsAround style={{ backgroundColor: colors.gray50 }} onPress={() => onAnswer()} />
        <View style={styles.panel}>
          <Title2TextV2 accessibilityRole="header" style={styles.title}>
            请选择绑定项目
          </Title2TextV2>
          <ScrollView style={styles.rows}>
            {rows.map((item, index) => {
              // A tap on a marked row clears the whole selection, and a tap on another row
              // replaces it. With A and B marked at first, tapping A leaves nothing and tapping C
              // leaves only C. Both stay chosen only if no row is tapped.
              const isSelected = selected.includes(item);
              return (
                <Pressable
                  key={index}
                  role="checkbox"
                  aria-checked={isSelected}
                  style={[styles.row, index > 0 && { borderColor: colors.lineGray, borderTopWidth: StyleSheet.hairlineWidth }]}
                  onPress={() => setSelected(isSelected ? [] : [item])}
                >
                  <HeadTextV2 style={styles.name}>{item.name}</HeadTextV2>
                  {isSelected ? (
                    <Icon icon={IconNames.CHOSEN} size={MARK} color="main" />
                  ) : (
                    <View style={[styles.circle, { borderColor: colors.gray30 }]} />
                  )}
                </Pressable>
              );
            })}
          </ScrollView>
          <Button
            disabled={isEmpty}
            style={[styles.submit, { backgroundColor: isEmpty ? colors.gray30 : colors.main }]}
            onPress={() => onAnswer(selected)}
          >
            <Title2TextV2 color="white">绑定</Title2TextV2>
          </Button>
        </View>
      </View>
    </ModalLayer>
  );
}

/**
 * `flexGrow: 0` keeps a short list as high as its rows. A long one scrolls inside the panel, which
 * stops at 86% of the layer, so the button stays in view.
 */
const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'center', padding: 32 },
  panel: { maxHeight: '86%', padding: 20, borderRadius: 20, backgroundColor: 'white' },
  title: { marginBottom: 8, textAlign: 'center' },
  rows: { flexGrow: 0 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 56, paddingHorizontal: 4 },
  name: { flex: 1 },
  circle: { width: MARK, height: MARK, borderWidth: 1.5, borderRadius: MARK / 2 },
  submit: { minHeight: 48, marginTop: 16, borderRadius: 24 },
});

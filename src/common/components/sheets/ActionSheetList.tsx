/*
 * Draws the list behind `ActionSheet` inside a `RisingSheet` and answers with an index into
 * `options`. A tapped row, the mask and the back button all end in `choose`, which starts the
 * closing and reports the index at once. `onGone` follows later, when the sheet has sunk and can
 * be taken away.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useDismissal } from '../../../platform/overlays';
import { Button } from '../controls/Button';
import { useSecondTap } from '../hooks/useSecondTap';
import { BodyTextV2, HeadTextV2 } from '../text/typography';
import { useTheme } from '../theme';
import type { ActionSheetOptions, OnAction } from './ActionSheet';
import { belowScreen, RisingSheet } from './RisingSheet';

interface ActionSheetListProps extends ActionSheetOptions {
  onAction: OnAction;
  onGone: () => void;
}

export function ActionSheetList({ title, options, cancelButtonIndex, onAction, onGone }: ActionSheetListProps) {
  const { colors, spacings } = useTheme();
  const [motion] = useState(belowScreen);
  const [isOpen, setIsOpen] = useState(true);
  const isSecondTap = useSecondTap();

  function choose(index: number) {
    // The sheet stays mounted while it sinks, so a press on the mask or a row in that time must
    // not answer again.
    if (!isOpen) return;
    setIsOpen(false);
    onAction(index);
  }
  const cancel = () => choose(cancelButtonIndex);
  useDismissal(cancel);

  const line = { borderBottomWidth: spacings.thinLineWidth, borderBottomColor: colors.lineGray };
  const item = (index: number) => (
    <Button style={styles.item} onPress={() => isSecondTap() || choose(index)}>
      <HeadTextV2 style={styles.text}>{options[index]}</HeadTextV2>
    </Button>
  );
  // Rows keep their index in the full `options`. With three options and `cancelButtonIndex` 2,
  // rows 0 and 1 scroll while row 2 stays below them. An index outside the list draws no cancel
  // row, yet closing the sheet still answers with it.
  return (
    <RisingSheet isOpen={isOpen} motion={motion} maskOpacity={0.5} onMaskPress={cancel} onBack={cancel} onGone={onGone}>
      {title && (
        <View style={[styles.title, line]}>
          <BodyTextV2 color="gray70" style={styles.text}>
            {title}
          </BodyTextV2>
        </View>
      )}
      <ScrollView style={styles.items}>
        {options.map(
          (_, index) =>
            index !== cancelButtonIndex && (
              <View key={index} style={line}>
                {item(index)}
              </View>
            ),
        )}
      </ScrollView>
      {options[cancelButtonIndex] !== undefined && item(cancelButtonIndex)}
    </RisingSheet>
  );
}

const styles = StyleSheet.create({
  title: { paddingHorizontal: 24, paddingVertical: 16 },
  items: { flexGrow: 0 },
  item: { alignSelf: 'stretch', minHeight: 56, paddingVertical: 8, paddingHorizontal: 24 },
  text: { width: '100%', textAlign: 'center' },
});

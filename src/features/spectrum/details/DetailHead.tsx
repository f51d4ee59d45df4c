/*
 * Draws the top of a detail card: a pale icon in the colour of the level, and over it an optional
 * tag, the name and whatever the caller passes as children. The icon comes first and is positioned
 * absolutely, so the text is painted over it and takes no notice of its size.
 */
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Icon, type IconName } from '../../../common/components/icons/Icon';
import { Footnote1TextV2, Title1TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { colorsOfLevel } from '../levels';
import { FollowChip } from './FollowChip';

interface DetailHeadProps {
  /** What kind of thing it is, in the corner. */
  tag?: string;
  icon: IconName;
  level?: string;
  name?: string;
  /** Of what the person can follow. */
  id?: string;
  /** How it stands. */
  children: ReactNode;
}

/** The first thing to see of an item, over a large pale icon. */
export function DetailHead({ tag, icon, level, name, id, children }: DetailHeadProps) {
  const { colors } = useTheme();
  const { width } = useWindowDimensions();
  // Keeps the proportion 343 to 164 on phones: a width of 375 leaves 343 between the margins and
  // gives 164. Above 500 the height stays at 180, or it would grow with the window.
  const minHeight = width > 500 ? 180 : ((width - 32) * 164) / 343;
  return (
    <View style={[styles.head, { minHeight }]}>
      <Icon icon={icon} size={110} color={colorsOfLevel(level).lightColor} style={styles.icon} />
      {tag && (
        <View style={[styles.tag, { backgroundColor: colors.gray }]}>
          <Footnote1TextV2 color="white">{tag}</Footnote1TextV2>
        </View>
      )}
      <View style={styles.content}>
        <View style={styles.row}>
          <Title1TextV2 accessibilityRole="header" style={styles.name}>
            {name}
          </Title1TextV2>
          {id && <FollowChip id={id} />}
        </View>
        {children}
      </View>
    </View>
  );
}

/**
 * The margin of -16 cancels the padding of DetailCard, so the head reaches the card's edges.
 */
const styles = StyleSheet.create({
  head: { margin: -16 },
  content: { flexGrow: 1, justifyContent: 'center', gap: 8, paddingVertical: 12, paddingHorizontal: 16 },
  icon: { position: 'absolute', right: 8, bottom: 8 },
  tag: { alignSelf: 'flex-start', paddingVertical: 4, paddingHorizontal: 10, borderBottomRightRadius: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexShrink: 1 },
});

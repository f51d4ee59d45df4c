/*
 * Draws the card around one record, with chips for source and time and the caller's content. The
 * same style and content go into a button or a plain view, depending on onPress.
 */
import dayjs from 'dayjs';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { useTheme } from '../../../common/components/theme';
import { Chip } from './Chip';

interface RecordItemProps {
  /** In milliseconds; now unless given. */
  time?: number;
  /** Where it came from. */
  provider?: string;
  /** Puts the content beside the time, not below it. For content that has nothing at its right end. */
  compact?: boolean;
  onPress?: () => void;
  children: ReactNode;
}

/**
 * dayjs takes an undefined time as the present moment, so a card without one shows the time of its
 * latest render.
 */
export function RecordItem({ time, provider, compact = false, onPress, children }: RecordItemProps) {
  const { colors } = useTheme();
  const style = [styles.card, compact && styles.compact, { backgroundColor: colors.white10 }];
  const content = (
    <>
      <View style={styles.chips}>
        {provider && <Chip text={provider} />}
        <Chip color="green" text={dayjs(time).format('HH:mm')} />
      </View>
      {children}
    </>
  );
  // Without a handler the card is no button, so it neither reacts to a touch nor presents itself
  // as something to press.
  if (!onPress) return <View style={style}>{content}</View>;
  return (
    <Button style={style} onPress={onPress}>
      {content}
    </Button>
  );
}

/**
 * The chips come first in the markup. The reversed row of compact therefore puts them on the right
 * and the content on the left.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'stretch', justifyContent: 'flex-start', gap: 8, padding: 16, borderRadius: 16 },
  compact: { flexDirection: 'row-reverse', justifyContent: 'space-between' },
  chips: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'flex-end', gap: 8 },
});

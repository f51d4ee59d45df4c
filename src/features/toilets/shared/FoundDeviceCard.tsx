/*
 * Shows one device as a card: the picture, then its title above a line that tells how far the
 * adding has come. The parent owns that progress and passes it in as `state`, so the card holds
 * nothing of its own.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { BodyTextV2, Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { PressableView } from './PressableView';

interface FoundDeviceCardProps {
  picture: ReactNode;
  title: string;
  /** `added`: it is one of the account's. */
  state: 'new' | 'adding' | 'added';
  /**
   * Without it, PressableView draws a plain view instead of a button. The card does not look at
   * `state` here, so a parent that wants an added device to be inert has to leave this out.
   */
  onPress?: () => void;
}

/**
 * While `state` is "adding", a spinner takes the place of the text.
 */
export function FoundDeviceCard({ picture, title, state, onPress }: FoundDeviceCardProps) {
  const { colors } = useTheme();
  return (
    <PressableView style={styles.card} onPress={onPress}>
      {picture}
      <View style={styles.texts}>
        <Title3TextV2>{title}</Title3TextV2>
        {state === 'adding' ? (
          <ActivityIndicator accessibilityLabel="请稍候" size="small" color={colors.gray50} style={styles.activity} />
        ) : (
          <BodyTextV2 color={state === 'added' ? 'gray50' : 'gray'} style={state === 'new' && styles.strong}>
            {state === 'added' ? '已添加' : '未添加'}
          </BodyTextV2>
        )}
      </View>
    </PressableView>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-start',
    gap: 12,
    minHeight: 88,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 16,
    backgroundColor: 'white',
  },
  texts: { flex: 1, gap: 4 },
  strong: { fontWeight: '600' },
  activity: { alignSelf: 'flex-start', height: 24 },
});

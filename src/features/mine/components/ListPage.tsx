import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { SafeScrollView } from '../../../common/components/SafeLists';
import { useTheme } from '../../../common/components/theme';
import type { Navigation } from '../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';

/** A grey page for white blocks of rows. */
export function ListPage({ navigation, children }: { navigation: Navigation; children: ReactNode }) {
  const { colors } = useTheme();
  const scrollProps = useHeaderScroll(navigation);
  return (
    <SafeScrollView {...scrollProps} style={{ backgroundColor: colors.lightGray }} contentContainerStyle={styles.content}>
      {children}
    </SafeScrollView>
  );
}

export const RowBlock = ({ children }: { children: ReactNode }) => <View style={styles.block}>{children}</View>;

const styles = StyleSheet.create({
  content: { gap: 12, padding: 16, paddingBottom: 32 },
  block: { paddingHorizontal: 16, borderRadius: 16, backgroundColor: 'white' },
});

/*
 * Puts its children into the shared navigation header style, where the caller's `style` comes last
 * and wins.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';

import { CommonStyles } from './theme/legacyStyles';

export const Header = ({ style, children }: Pick<ViewProps, 'style' | 'children'>) => (
  <View style={styles.row}>
    <View style={[CommonStyles.navHeader, style]}>{children}</View>
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });

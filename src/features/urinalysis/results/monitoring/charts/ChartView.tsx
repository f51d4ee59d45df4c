/*
 * Wraps a chart in one accessible element, so that a screen reader speaks the given name and not
 * the single texts inside. Also holds the note shown in place of a chart without usable data.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { FootnoteText } from '../../../../../common/components/text/typography';

/** A chart with what a screen reader says of it. */
export const ChartView = ({ name, style, children }: { name: string; style?: ViewStyle; children: ReactNode }) => (
  <View accessible role="img" aria-label={name} style={style}>
    {children}
  </View>
);

/**
 * The colour can be replaced for charts that stand on a coloured ground.
 */
export const NoChartData = ({ color = 'gray50' }: { color?: string }) => (
  <FootnoteText fixedScale color={color} style={styles.noData}>
    暂无数据
  </FootnoteText>
);

const styles = StyleSheet.create({ noData: { padding: 24, textAlign: 'center' } });

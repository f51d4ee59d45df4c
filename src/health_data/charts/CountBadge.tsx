import { StyleSheet, View } from 'react-native';

import { Footnote1TextV2 } from '../../common/components/text/typography';
import { levelColor } from './chartColors';

/** How many values one text stands for. */
export const CountBadge = ({ count, isNormal }: { count: number; isNormal: boolean }) => (
  <View style={[styles.badge, { backgroundColor: levelColor(isNormal) }]}>
    <Footnote1TextV2 color="white">{`${count}次`}</Footnote1TextV2>
  </View>
);

const styles = StyleSheet.create({ badge: { alignSelf: 'center', paddingHorizontal: 6, borderRadius: 10 } });

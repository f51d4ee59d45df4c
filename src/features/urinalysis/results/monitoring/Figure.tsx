import { StyleSheet, View, type ViewStyle } from 'react-native';

import { BigDataTextV2, BodyTextV2 } from '../../../../common/components/text/typography';
import type { MonitorItem } from './monitorReport';
import { Trend } from './Trend';

interface FigureProps {
  item: MonitorItem;
  color?: string;
  style?: ViewStyle;
}

/** A value with its unit and its trend. */
export const Figure = ({ item: { value, unit, trend }, color, style }: FigureProps) => (
  <View style={[styles.figure, style]}>
    {value === undefined ? (
      <BodyTextV2 color="gray50">暂无数据</BodyTextV2>
    ) : (
      <>
        <BigDataTextV2 color={color}>{value}</BigDataTextV2>
        {unit && <BodyTextV2 color={color}>{unit}</BodyTextV2>}
      </>
    )}
    <Trend trend={trend} />
  </View>
);

const styles = StyleSheet.create({
  figure: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 4 },
});

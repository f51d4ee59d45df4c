/*
 * Gives the general heat map its fixed sizes and colours and passes the data through untouched.
 * Cells and lines are both 16 high, so a cell fills its line. The lowest heat colour comes from
 * the theme.
 */
import { useTheme } from '../../../../../common/components/theme';
import type { ChartEntry } from './chartEntry';
import { HeatmapChart } from './HeatmapChart';

/** The heat map as the reports show it. */
export function BasicHeatmapChart({ data }: { data: ChartEntry }) {
  const { colors } = useTheme();
  return (
    <HeatmapChart
      data={data}
      heatColors={[colors.normal, '#FAED4B', '#FFBC55', '#FF7F00', '#FF0000']}
      lineHeight={16}
      lineSpace={16}
      marginLeft={16}
      borderStyle={{ width: 1, color: '#9FF0EB' }}
      pointStyle={{ height: 16 }}
      xAxisStyle={{ fontSize: 8, color: colors.gray70, textAlign: 'center' }}
      legendStyle={{ width: 140, height: 8, marginHorizontal: 4 }}
    />
  );
}

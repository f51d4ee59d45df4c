/*
 * Looks up a chart component by the type name in a report and hands it the entry. The lookup
 * accepts any value as a key, so a type that is no string simply finds nothing and renders
 * nothing.
 */
import type { ComponentType } from 'react';

import { BasicBarChart } from './BasicBarChart';
import { BasicCurveLineChart } from './BasicCurveLineChart';
import { BasicHeatmapChart } from './BasicHeatmapChart';
import { BasicRadarChart } from './BasicRadarChart';
import type { ChartEntry } from './chartEntry';

const charts = new Map<unknown, ComponentType<{ data: ChartEntry }>>([
  ['basic_curve_linechart', BasicCurveLineChart],
  ['basic_heatmapchart', BasicHeatmapChart],
  ['basic_radarchart', BasicRadarChart],
  ['basic_barchart', BasicBarChart],
]);

/** The chart of this kind; nothing for one that this version does not know. */
export function ChartSwitch({ type, data, ...props }: { type: unknown; data: ChartEntry }) {
  const Chart = charts.get(type);
  return Chart && <Chart {...props} data={data} />;
}

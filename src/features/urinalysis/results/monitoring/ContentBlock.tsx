import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { AdviceCard, UnitermCard } from './AdviceCards';
import { ChartSwitch } from './charts/ChartSwitch';
import type { MonitorEntry } from './monitorReport';
import { SectionHeading } from './SectionHeading';
import { SummaryGrid } from './SummaryGrid';

const ChartRow = ({ entry }: { entry: MonitorEntry }) => (
  <View style={styles.chart}>
    <ChartSwitch type={entry.chart_type} data={entry} />
  </View>
);

/** The first that fits shows the entry. The server spells "suuggestion" so. */
const kinds: [type: RegExp, Kind: ComponentType<{ entry: MonitorEntry }>][] = [
  [/summary$/, SummaryGrid],
  [/uniterm$/, UnitermCard],
  [/suuggestion$/, AdviceCard],
  [/^chart$/, ChartRow],
];

/** A section of the report, headed by its first entry. */
export const ContentBlock = ({ entries }: { entries: readonly MonitorEntry[] }) => (
  <View style={styles.block}>
    <SectionHeading title={entries[0]?.title} />
    {entries.map((entry, index) => {
      const [, Kind] = kinds.find(([type]) => type.test(entry.type ?? '')) ?? [];
      return Kind && <Kind key={index} entry={entry} />;
    })}
  </View>
);

const styles = StyleSheet.create({
  block: { marginBottom: 8, padding: 16, backgroundColor: 'white' },
  chart: { marginTop: 16 },
});

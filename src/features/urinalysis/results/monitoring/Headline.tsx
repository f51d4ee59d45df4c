import { StyleSheet, View } from 'react-native';

import { BigDataText, BodyTextV2, HeadlineTextV2, Title2TextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import { CalmPicture } from '../../../../common/img/scenes/CalmPicture';
import { ChartSwitch } from './charts/ChartSwitch';
import { itemsOf, type MonitorEntry, type MonitorReport } from './monitorReport';
import { Trend } from './Trend';

interface HeadlineProps {
  report: MonitorReport;
  entries: readonly MonitorEntry[];
}

/** What the report is about, in one figure and a small chart. It leaves out what the report lacks. */
export function Headline({ report: { start_date, end_date }, entries }: HeadlineProps) {
  const { colors } = useTheme();
  const summary = entries.find(({ type }) => type === 'continuous_monitoring_summary');
  const chart = entries.find(({ type }) => type === 'chart');
  const item = summary && itemsOf(summary).find(({ id }) => id === 'health_summary');
  return (
    <View style={[styles.headline, { backgroundColor: colors.bloodPressureMain }]}>
      {summary?.title && (
        <HeadlineTextV2 accessibilityRole="header" color="white">
          {summary.title}
        </HeadlineTextV2>
      )}
      <BodyTextV2 color="white">{[start_date, end_date].filter(Boolean).join('-')}</BodyTextV2>
      <View style={styles.halves}>
        {item && (
          <View style={[styles.half, styles.figure]}>
            <BodyTextV2 color="white75">{item.title}</BodyTextV2>
            <View style={styles.value}>
              {item.value === undefined ? (
                <Title2TextV2 color="white">暂无数据</Title2TextV2>
              ) : (
                <BigDataText color="white">{item.value}</BigDataText>
              )}
              <Trend trend={item.trend} color="white" />
            </View>
          </View>
        )}
        {item && <View style={[styles.line, { backgroundColor: colors.white40 }]} />}
        <View style={[styles.half, styles.chart]}>
          {chart ? <ChartSwitch type={chart.chart_type} data={chart} /> : <CalmPicture />}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  headline: { gap: 4, paddingHorizontal: 16, paddingBottom: 28 },
  halves: { flexDirection: 'row', alignItems: 'center', marginTop: 16 },
  half: { flex: 1 },
  figure: { gap: 12 },
  value: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  line: { width: StyleSheet.hairlineWidth, height: 64 },
  chart: { height: 125 },
});

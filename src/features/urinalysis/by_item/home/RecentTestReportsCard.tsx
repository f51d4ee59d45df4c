import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../../common/components/icons/Icon';
import { BodyTextV2, HeadlineTextV2, Title2TextV2, Title3TextV2 } from '../../../../common/components/text/typography';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import { formatCalendar } from '../../../../ground/dates';
import { TimeSeriesDataCollector } from '../../../../health_data/collectors';
import type { Navigation } from '../../../../navigation/routeTypes';
import { Drawing } from '../../../../platform/views/Drawing';
import { UnreadDot } from '../../results/reports/components/UnreadDot';
import type { TestReport } from '../../TestReport';
import { reportStyleOf } from '../../testReportTypes';
import { NoReports } from '../pictures';

const CARD_WIDTH = 182;
const MARGIN = 16;

interface RecentTestReportsCardProps extends FromAppContext<'healthDataManager'> {
  /** Newest first. */
  report: readonly TestReport[];
  navigation: Navigation;
}

/** The newest reports side by side, each in short. */
export const RecentTestReportsCard = withAppContext(['healthDataManager'])(function RecentTestReportsCard({
  healthDataManager,
  report: reports,
  navigation,
}: RecentTestReportsCardProps) {
  const { width } = useWindowDimensions();
  const collector = useResults(healthDataManager);

  if (!reports.length) {
    return (
      <View style={styles.empty}>
        <NoReports />
      </View>
    );
  }
  const cardWidth = reports.length > 1 ? CARD_WIDTH : width - 2 * MARGIN;
  return (
    <View>
      <View style={styles.heading}>
        <Title2TextV2 accessibilityRole="header">检测报告</Title2TextV2>
        <Button style={styles.all} onPress={() => navigation.navigate('TestReports')}>
          <BodyTextV2 color="gray70">全部</BodyTextV2>
          <Icon icon={IconNames.FORWARD} size={14} color="gray50" />
        </Button>
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.cards}>
        {reports.map((report) => (
          <ReportCard
            key={report.id}
            report={report}
            width={cardWidth}
            onPress={() => navigation.navigate('UrinalysisReport', { title: report.title ?? '', reportId: report.id, collector })}
          />
        ))}
      </ScrollView>
    </View>
  );
});

/** The measured values, which the pages of the reports share. */
function useResults(healthDataManager: RecentTestReportsCardProps['healthDataManager']) {
  const [collector] = useState(() => {
    const model = healthDataManager.getPannelModel('toilet_urinalysis');
    return model ? new TimeSeriesDataCollector(model.dataAdapter, { fulfil: 'week' }) : undefined;
  });
  useEffect(() => {
    if (!collector) return undefined;
    const stopFollowing = collector.follow();
    if (!collector.ready) collector.forward().catch((error: unknown) => console.warn('The results did not load', error));
    return stopFollowing;
  }, [collector]);
  return collector;
}

interface ReportCardProps {
  report: TestReport;
  width: number;
  onPress: () => void;
}

const ReportCard = observer(function ReportCard({
  report: { type, at, title, summary, isNew },
  width,
  onPress,
}: ReportCardProps) {
  const { bgColor, decorateBgPic } = reportStyleOf(type);
  const { score, state, num_of_warnings: warnings } = summary;
  return (
    <Button style={[styles.card, { width, backgroundColor: bgColor }]} onPress={onPress}>
      <View style={styles.shade} />
      <View style={styles.decoration}>
        <Drawing {...decorateBgPic} color="white" />
      </View>
      <View style={styles.row}>
        <BodyTextV2 color="white" style={styles.time}>
          {formatCalendar(at)}
        </BodyTextV2>
        <Icon icon={IconNames.FORWARD} size={14} color="white" />
      </View>
      <Title3TextV2 color="white">{title}</Title3TextV2>
      <View style={styles.score}>
        <HeadlineTextV2 color="white">{score}</HeadlineTextV2>
        <BodyTextV2 color="white">{state}</BodyTextV2>
      </View>
      <View style={styles.findings}>
        {findingsIn(warnings).map((line) => (
          <BodyTextV2 key={line} color="white">
            {line}
          </BodyTextV2>
        ))}
      </View>
      {isNew && <UnreadDot style={styles.unread} />}
    </Button>
  );
});

/** Where nobody has counted, nothing is said to be all right. */
function findingsIn(warnings?: number) {
  if (warnings === undefined) return [];
  return warnings ? [`发现 ${warnings} 项`, '身体状态待改善'] : ['未发现异常'];
}

const styles = StyleSheet.create({
  empty: { padding: 24 },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginHorizontal: MARGIN },
  all: { flexDirection: 'row', gap: 2, minHeight: 44, paddingLeft: 16 },
  cards: { gap: 12, paddingHorizontal: MARGIN },
  card: { alignItems: 'stretch', justifyContent: 'flex-start', gap: 4, padding: 16, overflow: 'hidden', borderRadius: 16 },
  // Else white text can hardly be read on the lighter colours.
  shade: { ...StyleSheet.absoluteFill, backgroundColor: '#00000026' },
  decoration: { position: 'absolute', right: 0, bottom: 0, width: 160, height: 120, opacity: 0.4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  time: { flex: 1 },
  score: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', gap: 8, marginTop: 8 },
  findings: { minHeight: 40 },
  unread: { position: 'absolute', top: 6, right: 6 },
});

import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { Pressable, StyleSheet, View } from 'react-native';

import { DeviceWidth } from '../../../../../common/components/edges/deviceSize';
import { CaptionTextV2, Footnote1TextV2, Title3TextV2 } from '../../../../../common/components/text/typography';
import { useTheme } from '../../../../../common/components/theme';
import { formatTime } from '../../../../../ground/dates';
import type { Navigation } from '../../../../../navigation/routeTypes';
import { heardAs } from '../../../../spectrum/levels';
import type { TestReport } from '../../../TestReport';
import { ReportLevelRing } from '../../shared/ReportLevelRing';
import { UnreadDot } from './UnreadDot';

export const CARD_WIDTH = DeviceWidth - 56;
export const CARD_HEIGHT = 112;

const levelColors: Record<string, 'green' | 'yellow' | 'orange' | 'red' | undefined> = {
  good: 'green',
  alert: 'yellow',
  poor: 'orange',
  dangerous: 'red',
};

interface TestReportCardProps {
  /** Without one, the card invites to test. */
  report?: TestReport | null;
  mode?: 'dark' | 'light';
  isOwner?: boolean;
  /** The newest basic urinalysis report. */
  latestBasicReportId?: string;
}

/** A report in short. A tap opens it. */
export const TestReportCard = observer(function TestReportCard({
  report,
  mode = 'light',
  isOwner,
  latestBasicReportId,
}: TestReportCardProps) {
  const { colors } = useTheme();
  const navigation = useNavigation<Navigation>();
  const level = colors[levelColors[report?.summary.level ?? ''] ?? 'white'];
  const isDark = mode === 'dark';
  const title = report ? (report.title ?? '') : '暂无报告';
  const ink = isDark ? 'white' : 'gray';

  function open({ id, title = '' }: TestReport) {
    navigation.navigate('UrinalysisReport', { title, reportId: id, isOwner, isLatestBasicReport: latestBasicReportId === id });
  }

  return (
    <Pressable
      accessibilityRole="button"
      disabled={!report}
      onPress={() => report && open(report)}
      style={({ pressed }) => [styles.card, { backgroundColor: isDark ? '#262727' : colors.white }, pressed && styles.pressed]}
    >
      {!isDark && <View style={[StyleSheet.absoluteFill, { backgroundColor: `${level}1A` }]} />}
      <View style={styles.texts}>
        <View style={[styles.bar, { backgroundColor: level, boxShadow: `0 0 8px ${level}80` }]} />
        <View style={styles.heading}>
          <Title3TextV2
            accessibilityLabel={heardAs(title, report?.summary.level)}
            color={ink}
            numberOfLines={2}
            style={styles.title}
          >
            {title}
          </Title3TextV2>
          {report?.testType && (
            <CaptionTextV2
              fixedScale
              numberOfLines={1}
              color={`${ink}50`}
              style={[styles.kind, { backgroundColor: colors[`${ink}10`] }]}
            >
              {report.testType}
            </CaptionTextV2>
          )}
        </View>
        <Footnote1TextV2 color={`${ink}30`} numberOfLines={1}>
          {report ? formatTime(report.at / 1000) : '启动下方检测获得报告'}
        </Footnote1TextV2>
      </View>
      {report && <View style={[styles.glow, { boxShadow: `0 0 48px 24px ${level}40` }]} />}
      <ReportLevelRing report={report} />
      {report?.isNew && <UnreadDot style={styles.unread} />}
    </Pressable>
  );
});

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    width: CARD_WIDTH,
    height: CARD_HEIGHT,
    paddingHorizontal: 20,
    overflow: 'hidden',
    borderRadius: 8,
  },
  pressed: { opacity: 0.7 },
  texts: { flex: 1, gap: 4, marginRight: 12 },
  bar: { width: 20, height: 4, marginBottom: 4, borderRadius: 2 },
  heading: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, rowGap: 2 },
  title: { flexShrink: 1 },
  kind: { flexShrink: 0, paddingHorizontal: 6, borderRadius: 8 },
  glow: { position: 'absolute', right: 47, width: 0, height: 0 },
  unread: { position: 'absolute', top: 4, right: 4 },
});

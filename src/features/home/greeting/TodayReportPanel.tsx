/*
 * Shows three tappable blocks side by side: counts of the measured data, today's test report above
 * a button for testing, and counts of the states. The outer blocks take their numbers from the
 * spectrum statistic and lead to the matching part of the spectrum. The middle one takes the
 * newest urinalysis record, but treats it as missing unless it is from today, and then leads to
 * the test instead of a report. Column, StatisticBar and ReportScoreGlow only draw what they are
 * given; the navigation is decided in the panel.
 */
import { useNavigation } from '@react-navigation/native';
import dayjs from 'dayjs';
import { runInAction } from 'mobx';
import { StyleSheet, View } from 'react-native';

import { withBleEnv } from '../../../bluetooth';
import { Button } from '../../../common/components/controls/Button';
import { Dots } from '../../../common/components/Dots';
import { BigDataText, Body3Text, CaptionText } from '../../../common/components/text/typography';
import { useTheme, type ColorName } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { clock } from '../../../ground/clock';
import type { Navigation } from '../../../navigation/routeTypes';
import { Glow } from '../../spectrum/shared/Glow';
import type { SpectrumStatistic } from '../../spectrum/spectrumData';
import { ReportLevelRing } from '../../urinalysis/results/shared/ReportLevelRing';
import type { TestReport } from '../../urinalysis/TestReport';
import { StatisticBar } from './StatisticBar';

/** The parts of the spectrum, by their numbers there. */
const FACTS = 2;
const RISKS = 5;

const stores = ['healthDataManager', 'headLineManager', 'healthTestManager', 'talvenuManager'] as const;

/** How today's test went, between what stands out among all tests and all states. */
export const TodayReportPanel = withBleEnv(
  withAppContext(stores)(function TodayReportPanel({
    healthDataManager,
    headLineManager,
    healthTestManager,
    talvenuManager,
  }: FromAppContext<(typeof stores)[number]>) {
    const { colors } = useTheme();
    const navigation = useNavigation<Navigation>();
    const { facts, risks } = headLineManager.spectrumDataStatistic;
    const newest = healthDataManager.getPannelModel('toilet_urinalysis_report')?.latestRecord;
    // An older record becomes undefined here, and everything below relies on that: the labels,
    // ring, glow, unread dot and the target of a tap. An unread report from yesterday therefore
    // shows no dot.
    const report = newest && newest.createdTime > dayjs(clock.today).valueOf() ? newest : undefined;

    // The counter grows with each tap, because choosing the same part twice leaves typeIndex as it
    // was and observers of it would see no change. Two taps on the data block keep typeIndex at 2,
    // while the counter goes up by two. The action joins both writes, so that observers do not
    // react between them.
    function openSpectrum(type: number) {
      navigation.navigate('AppTab#HealthLine');
      runInAction(() => {
        talvenuManager.typeIndex = type;
        talvenuManager.typeIndexCount++;
      });
    }

    // The button stays useful without a report: it then leads to the test.
    function openReport() {
      if (!report) return navigation.navigate('HealthTest');
      navigation.navigate('UrinalysisReport', { title: report.title ?? '', reportId: report.id });
    }

    // The glow comes before the ring, so that the ring is drawn over it. The lower button shows
    // moving dots as long as the manager lists at least one test.
    return (
      <View style={styles.panel}>
        <Column
          title="数据"
          caption={facts.statisticLength ? '异常数据' : '无有效数据'}
          statistic={facts}
          onPress={() => openSpectrum(FACTS)}
        />
        <View style={styles.middle}>
          <Button style={[styles.report, { backgroundColor: colors.white10 }]} onPress={openReport}>
            <Body3Text color="white">{report ? '今日报告' : '今日无报告'}</Body3Text>
            <View style={styles.ring}>
              <ReportScoreGlow report={report} />
              <ReportLevelRing report={report} />
            </View>
            <CaptionText color="white50" numberOfLines={1}>
              {report ? report.title : '基础报告'}
            </CaptionText>
            {report?.isNew && <View aria-label="未读" style={[styles.dot, { backgroundColor: colors.red }]} />}
          </Button>
          <Button style={[styles.test, { borderColor: colors.green }]} onPress={() => navigation.navigate('HealthTest')}>
            {healthTestManager.tests.length ? (
              <>
                <Body3Text color="green">检测中</Body3Text>
                <Dots step={1000} size={3} spacing={3} colors={{ default: 'transparent', highlight: 'green' }} />
              </>
            ) : (
              <Body3Text color="green">立即检测</Body3Text>
            )}
          </Button>
        </View>
        <Column
          title="状态"
          caption={risks.statisticLength ? '异常状态' : '无有效状态'}
          statistic={risks}
          onPress={() => openSpectrum(RISKS)}
        />
      </View>
    );
  }),
);

interface ColumnProps {
  title: string;
  caption: string;
  /**
   * Both statistics have the same shape, so the type of facts serves for risks too.
   */
  statistic: SpectrumStatistic['facts'];
  onPress: () => void;
}

/**
 * The list has to keep the order that StatisticBar colours: abnormal, normal, without valid data.
 * Its first entry is also the large number, so [2, 6, 1] shows 2 over a bar split 2 to 6 to 1.
 * With a statisticLength of 0 a dash replaces the number, and counts that are all zero give a bar
 * in the last colour alone.
 */
function Column({ title, caption, statistic: { statisticList, statisticLength }, onPress }: ColumnProps) {
  const { colors } = useTheme();
  return (
    <Button style={styles.column} onPress={onPress}>
      <View style={[styles.block, { backgroundColor: colors.white10 }]}>
        <Body3Text color="white">{title}</Body3Text>
        <BigDataText color="white">{statisticLength ? statisticList[0] : '-'}</BigDataText>
        <CaptionText color="white50">{caption}</CaptionText>
      </View>
      <StatisticBar counts={statisticList} />
      <View style={styles.ticks}>
        {[0, 1, 2].map((tick) => (
          <View key={tick} style={[styles.tick, { backgroundColor: colors.white }]} />
        ))}
      </View>
    </Button>
  );
}

/**
 * A level that is not listed here gets no glow.
 */
const glowing: Readonly<Record<string, ColorName>> = { good: 'green', alert: 'yellow', poor: 'orange', dangerous: 'red' };

/**
 * The first numbers climb from 0 to 1. The second hold 0.35 up to 0.2 and then fall, quickly at
 * first and slowly towards the end, so the light has no hard edge.
 */
const fading = [
  [0, 0.35],
  [0.2, 0.35],
  [0.3, 0.25],
  [0.4, 0.16],
  [0.5, 0.11],
  [0.6, 0.08],
  [0.7, 0.06],
  [0.8, 0.03],
  [0.9, 0.02],
  [1, 0.01],
] as const;

/** Light behind the ring, in the colour of the report's level. */
function ReportScoreGlow({ report }: { report?: TestReport }) {
  // The hook stands before the early return, since React needs the same hooks in each render.
  const { colors } = useTheme();
  const { score, level = '' } = report?.summary ?? {};
  const color = glowing[level];
  // A missing report has neither score nor level and ends here, as does a score of 0.
  if (!score || !color) return null;
  return (
    <View style={styles.glow}>
      <Glow color={colors[color]} fading={fading} />
    </View>
  );
}

/**
 * The glow is wider than the middle column, 212 against 128. Its absolute position keeps it from
 * pushing the layout apart, and without pointer events it lets taps through to what lies beneath.
 * The outer columns share the remaining width equally.
 */
const styles = StyleSheet.create({
  panel: { flexDirection: 'row', gap: 12, marginTop: 24 },
  column: { flex: 1, alignItems: 'stretch', justifyContent: 'flex-start' },
  block: { flex: 1, alignItems: 'center', justifyContent: 'space-between', paddingVertical: 16, borderRadius: 8 },
  middle: { width: 128, gap: 12 },
  report: { gap: 12, paddingVertical: 16, paddingHorizontal: 8, borderRadius: 8 },
  ring: { alignItems: 'center', justifyContent: 'center' },
  glow: { position: 'absolute', width: 212, height: 212, pointerEvents: 'none' },
  dot: { position: 'absolute', top: 8, right: 8, width: 8, height: 8, borderRadius: 4 },
  test: { flexDirection: 'row', gap: 4, height: 40, borderWidth: 1, borderRadius: 20 },
  ticks: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 8, paddingHorizontal: 12 },
  tick: { width: 1, height: 4, opacity: 0.5 },
});

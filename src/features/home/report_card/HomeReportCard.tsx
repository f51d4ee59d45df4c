/*
 * Offers three shortcuts to reports and records, a button that starts a test, and the date of the
 * next planned one. UnreadReports tells which shortcuts get a red dot, and NextTest follows the
 * calendar for the date. Both are made once per mounted card. Tapping a shortcut that can have
 * news first marks it as read on the server and then opens its screen.
 */
import chart from '@iconify-icons/fluent-emoji-flat/bar-chart';
import clipboard from '@iconify-icons/fluent-emoji-flat/clipboard';
import notebook from '@iconify-icons/fluent-emoji-flat/spiral-notepad';
import { useNavigation } from '@react-navigation/native';
import dayjs from 'dayjs';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { MainButton } from '../../../common/components/controls/MainButton';
import { BodyTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { Navigation } from '../../../navigation/routeTypes';
import { Drawing } from '../../../platform/views/Drawing';
import { NextTest } from './NextTest';
import { UnreadReports, type ReportKind } from './UnreadReports';

type Shortcut = 'WeekReport' | 'TestReports' | 'RecordsList';

/** The ways to the reports and records, and to the next test. */
export const HomeReportCard = withAppContext(['session', 'calendarActions', 'healthDataManager'])(function HomeReportCard({
  session,
  calendarActions,
  healthDataManager,
}: FromAppContext<'session' | 'calendarActions' | 'healthDataManager'>) {
  const navigation = useNavigation<Navigation>();
  const [unread] = useState(() => new UnreadReports(session));
  const [nextTest] = useState(() => new NextTest(calendarActions));
  // Serves as a trigger: a new report changes the id, and the effect below asks again what is
  // unread. It is undefined until there is a report.
  const newest = healthDataManager.getPannelModel('toilet_urinalysis_report')?.latestRecord?.id;
  useEffect(() => void unread.getUnreadReport(), [unread, newest]);
  // What start gives back ends the following of the calendar, and React calls it as the cleanup. A
  // void here, as in the line above, would leave it running.
  useEffect(() => nextTest.start(), [nextTest]);

  // The kind is missing for the records, which have no mark, so those open without a request.
  // Marking has a short time limit and catches its own errors, so the screen opens even when the
  // server does not answer.
  async function dataLink(route: Shortcut, kind?: ReportKind) {
    if (kind) await unread.setUnreadReport(kind);
    // Meanwhile the person can have gone elsewhere.
    if (navigation.isFocused()) navigation.navigate(route);
  }

  // The unread fields are true for what was read, hence the negations. The line with the date is
  // left out while no test is known.
  return (
    <View>
      <View style={styles.tiles}>
        <Tile label="双周报" picture={chart.body} isNew={!unread.weekUnRead} onPress={() => dataLink('WeekReport', 'week')} />
        <Tile
          label="查看报告"
          picture={clipboard.body}
          isNew={!unread.reportUnRead}
          onPress={() => dataLink('TestReports', 'report')}
        />
        <Tile label="数据记录" picture={notebook.body} onPress={() => dataLink('RecordsList')} />
      </View>
      <MainButton title="立即检测" onPress={() => navigation.navigate('HealthTest')} />
      {nextTest.date && (
        <BodyTextV2 color="white50" style={styles.nextTest}>
          {`下次检测时间：${dayjs(nextTest.date).format('YYYY年M月D日')}`}
        </BodyTextV2>
      )}
    </View>
  );
});

interface TileProps {
  label: string;
  /** Of 32 × 32. */
  picture: string;
  /**
   * Left out for a tile that never has news, which then shows no dot.
   */
  isNew?: boolean;
  onPress: () => void;
}

/**
 * The dot can only be seen, so the label for screen readers says in words that there is something
 * new.
 */
function Tile({ label, picture, isNew, onPress }: TileProps) {
  const { colors } = useTheme();
  return (
    <Button accessibilityLabel={isNew ? `${label}，有新内容` : label} style={styles.tile} onPress={onPress}>
      <View style={[styles.picture, { backgroundColor: colors.white10 }]}>
        <Drawing viewBox="0 0 32 32" body={picture} />
        {isNew && <View style={[styles.dot, { backgroundColor: colors.red }]} />}
      </View>
      <BodyTextV2 color="white">{label}</BodyTextV2>
    </Button>
  );
}

/**
 * The picture box of 60 less its padding of 14 on both sides leaves 32, the size in which the
 * icons are drawn.
 */
const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', marginBottom: 20 },
  tile: { flex: 1, gap: 8 },
  picture: { width: 60, height: 60, padding: 14, borderRadius: 20 },
  dot: { position: 'absolute', top: -2, right: -2, width: 10, height: 10, borderRadius: 5 },
  nextTest: { marginTop: 12, textAlign: 'center' },
});

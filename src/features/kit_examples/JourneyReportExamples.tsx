/*
 * Draws a journey card for each prepared header, covering several journeys and, for two of them,
 * both a filled and a nearly empty report. The headers are raw material: rendering turns a list of
 * moods into dated entries and wraps each header as the single entry of a report. Dates of moods
 * follow the clock, while those of the tests are fixed.
 */
import { useNavigation } from '@react-navigation/native';
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { clock } from '../../ground/clock';
import type { Navigation } from '../../navigation/routeTypes';
import { JourneyCard } from '../journeys/shared/reports/JourneyCard';

/**
 * One mood a day, oldest first; the position alone decides the date.
 */
const moods = ['happly', 'leisure', 'tired', 'anxiety', '', 'chillax', 'excited'];

const tests = [
  { docId: 1, date: '2024-03-04', level: 'good', score: 100 },
  { docId: 2, date: '2024-03-06', level: 'alert', score: 75 },
  { docId: 3, date: '2024-03-08', level: 'dangerous', score: 25 },
];

/**
 * Headers differ in the fields they carry, and a missing field is part of the example. Two ids
 * occur twice, so the cards are keyed by place and not by id.
 */
const headers = [
  {
    id: 'urinarySystemInfection',
    title: '泌尿健康之旅',
    start_days: 12,
    urine_test: true,
    upward_days_num: 5,
    subtext: '天持续好转',
    explain_title: '持续好转',
    explain: '和前一天相比，指标变好或保持正常的天数。',
  },
  { id: 'urinarySystemInfection', title: '泌尿健康之旅', start_days: 0, subtitle: '今天还没有检测', subtext: '测一次，看看变化' },
  { id: 'scientificTestPlanning', title: '科学检测之旅', start_days: 6, subtitle: '节奏不错', test_nums: 4, reports: tests },
  { id: 'scientificTestPlanning', title: '科学检测之旅', start_days: 3, subtitle: '开始第一次检测', subtext: '只要两分钟' },
  {
    id: 'emotionRelieve',
    title: '情绪舒缓之旅',
    start_days: 7,
    subtitle: '这周多半是晴天',
    subtext: '每天记一次心情',
    days: moods,
  },
  {
    id: 'preciseNutrition',
    title: '精准营养之旅',
    start_days: 9,
    subtitle: '本周的营养',
    fact_hits: [
      { id: 'vc', name: '维生素C', value: 4 },
      { id: 'calcium', name: '钙', value: 2 },
      { id: 'water', name: '水', value: 7 },
      { id: 'vb', name: '维生素B', value: 0 },
    ],
  },
  {
    id: 'researchOnHeartFailure',
    title: '心衰课题研究之旅',
    start_days: 21,
    actions_state: '今天的行动都完成了',
    message: '谢谢您，明天见',
  },
];

/** Each kind of report on a journey. */
export function JourneyReportExamples() {
  const navigation = useNavigation<Navigation>();
  return (
    <View style={styles.ground}>
      {headers.map(({ days = [], ...header }, place) => {
        // The last mood falls on today: of seven, index 0 lies 6 days back and index 6 lies 0 days
        // back. A header without moods gets an empty list.
        const emotion_data = days.map((emotion, day) => ({
          emotion,
          date: dayjs(clock.today)
            .subtract(days.length - 1 - day, 'day')
            .format('YYYY-MM-DD'),
        }));
        // The header's fields are spread after `type` and `section`, so a header with a field of
        // either name would replace it.
        const entries = [{ type: 'header', section: 'header', ...header, emotion_data }];
        return <JourneyCard key={place} report={{ entries }} navigation={navigation} />;
      })}
    </View>
  );
}

const styles = StyleSheet.create({ ground: { alignItems: 'center', paddingBottom: 24, backgroundColor: '#131313' } });

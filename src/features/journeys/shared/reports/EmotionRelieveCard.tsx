/*
 * Shows a row of days that scrolls sideways, with a mood face on a fading tab and the day of the
 * month below it. Each entry's mood word goes through moodLookOf for the glow and to MoodPicture
 * for the face, while dayOf makes the caption. Without emotion_data just the headline shows.
 */
import dayjs from 'dayjs';
import { LinearGradient } from 'expo-linear-gradient';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Footnote1TextV2 } from '../../../../common/components/text/typography';
import { clock } from '../../../../ground/clock';
import { MoodPicture } from '../MoodPicture';
import { moodLookOf } from '../moods';
import { Headline } from './Headline';
import type { ReportProps } from './JourneyCard';

/** How the person has felt on the last days. */
export const EmotionRelieveCard = ({ report: { subtitle, subtext, emotion_data = [] } }: ReportProps) => (
  <View style={styles.content}>
    <Headline title={subtitle} text={subtext} />
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.row} contentContainerStyle={styles.days}>
      {emotion_data.map(({ emotion, date }, place) => (
        <View key={date ?? place} style={styles.day}>
          <LinearGradient colors={moodLookOf(emotion).bgColor} style={styles.tab}>
            <MoodPicture mood={emotion} size={29} />
          </LinearGradient>
          <Footnote1TextV2 color="white50">{dayOf(date)}</Footnote1TextV2>
        </View>
      ))}
    </ScrollView>
  </View>
);

function dayOf(date?: string) {
  // The null matters: dayjs(undefined) means now, so a missing date would pass for today, while
  // dayjs(null) is invalid and leads to an empty caption.
  const day = dayjs(date ?? null);
  if (!day.isValid()) return '';
  const text = day.format('DD');
  // Compares just the two digits of the day, which relies on the entries spanning less than a
  // month.
  return clock.today.endsWith(text) ? '今' : text;
}

const styles = StyleSheet.create({
  content: { flex: 1, justifyContent: 'space-between', gap: 8, paddingTop: 8 },
  row: { flexGrow: 0 },
  days: { flexGrow: 1, justifyContent: 'space-between', gap: 4 },
  day: { alignItems: 'center', gap: 2 },
  tab: { width: 39, height: 44, paddingTop: 6, alignItems: 'center', borderTopLeftRadius: 20, borderTopRightRadius: 20 },
});

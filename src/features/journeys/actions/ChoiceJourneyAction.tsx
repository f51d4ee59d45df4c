/*
 * Shows a large mood picture over a row of mood tiles, and sends the chosen mood with the button
 * at the bottom. Tapping a tile changes only the local `mood`, which drives the large picture, its
 * caption and the highlighted tile; that tap reports nothing. The bottom button hands the whole
 * `mood` object to `report`. Once `isDone` holds, the same button closes the screen instead.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { BodyTextV2, HeadlineTextV2, Title1TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { clock } from '../../../ground/clock';
import { closeScreen } from '../../../navigation/closeScreen';
import { BottomButton } from '../components/BottomButton';
import { MoodPicture } from '../shared/MoodPicture';
import { journeyActionScreen, type JourneyActionProps } from './journeyActionScreen';
import { useActionReport } from './useActionReport';

/** What the screen needs beside the large picture, so that the moods to choose from are in sight on small phones, too. */
const REST_HEIGHT = 470;

/** How the person feels today. */
function ChoiceJourneyAction({ navigation, route: { key }, detail, descriptor, ...stores }: JourneyActionProps) {
  const { colors } = useTheme();
  // The large picture gets what `REST_HEIGHT` leaves of the window, held between 80 and 200: a
  // height of 600 gives 130, 500 gives 80 instead of 30, and 800 gives 200 instead of 330.
  const { height } = useWindowDimensions();
  const { isDone, report } = useActionReport(detail, stores);
  // A mood is set from the start, so the bottom button has something to report even if no tile was
  // tapped. The value has to match a tile's `value` letter for letter, or no tile is highlighted
  // at first.
  const [mood, setMood] = useState({ value: 'happly', button_text: '开心' });
  const { buttons = [] } = descriptor;
  // The title is also the key of `BottomButton`, so the change to done mounts a new button, and
  // nothing the old one remembers about taps carries over to the one that closes the screen.
  const control = isDone ? '返回旅程' : '打卡';

  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.texts}>
          <BodyTextV2 color="gray50">{dayjs(clock.today).format('M月DD日')}</BodyTextV2>
          <HeadlineTextV2 accessibilityRole="header" style={styles.title}>
            {detail.title}
          </HeadlineTextV2>
        </View>
        <View style={styles.mood}>
          <MoodPicture mood={mood.value} size={Math.min(Math.max(height - REST_HEIGHT, 80), 200)} />
          <Title1TextV2>{mood.button_text}</Title1TextV2>
        </View>
        <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.row} contentContainerStyle={styles.tiles}>
          {buttons.map(({ value = '', button_text = '' }, place) => {
            // Tiles are matched by `value` and not by place, so two buttons with the same value
            // would light up together.
            const isChosen = value === mood.value;
            return (
              <Button
                key={place}
                accessibilityRole="radio"
                aria-checked={isChosen}
                style={[styles.tile, { backgroundColor: colors.lightGray }, isChosen && { borderColor: colors.green }]}
                onPress={() => setMood({ value, button_text })}
              >
                <MoodPicture mood={value} size={48} />
                <BodyTextV2 color={isChosen ? 'gray' : 'gray70'}>{button_text}</BodyTextV2>
              </Button>
            );
          })}
        </ScrollView>
      </ScrollView>
      <BottomButton key={control} title={control} onPress={() => (isDone ? closeScreen(navigation, key) : void report(mood))} />
    </View>
  );
}

export default journeyActionScreen(ChoiceJourneyAction);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  content: { flexGrow: 1, justifyContent: 'flex-end', gap: 32, paddingVertical: 20 },
  texts: { alignItems: 'center', gap: 4, paddingHorizontal: 16 },
  title: { textAlign: 'center' },
  mood: { alignItems: 'center', gap: 12 },
  row: { flexGrow: 0 },
  tiles: { flexGrow: 1, justifyContent: 'center', gap: 8, paddingHorizontal: 16 },
  tile: {
    gap: 6,
    minWidth: 80,
    paddingVertical: 12,
    paddingHorizontal: 8,
    borderWidth: 2,
    borderColor: 'transparent',
    borderRadius: 16,
  },
});

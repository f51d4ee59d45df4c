import dayjs from 'dayjs';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Hud } from '../../../common/components/dialogs/Hud';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { NothingToShow } from '../../../common/components/placeholders/NothingToShow';
import { HeadTextV2, Title1TextV2, Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { clock } from '../../../ground/clock';
import { dateOf } from '../../../ground/dates';
import { anyId, anyRecord } from '../../../ground/readers';
import { renewedBy } from '../../../navigation/renewedBy';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { BottomButton } from '../components/BottomButton';
import { PAGES_AFTER_JOINING } from '../routes';
import { JourneyStartIllustration } from './JourneyStartIllustration';
import { useJoining } from './useJoining';

const CHOICES = ['今天', '明天'];

type Props = ScreenProps<'SetJourneyTime'> & FromAppContext<'journeyManager'>;

/** Whoever joins a journey late in the day can begin tomorrow. */
function SetJourneyTime({ navigation, route: { params }, journeyManager }: Props) {
  const { colors } = useTheme();
  const { hud, join } = useJoining(navigation, journeyManager);
  const [chosen, setChosen] = useState(0);
  const journeyId = anyId(params?.journeyId);
  if (!journeyId) return <NothingToShow />;

  const dayIn = (days: number) => dayjs(clock.today).add(days, 'day');
  const page = PAGES_AFTER_JOINING.find((page) => page === params?.homePage);
  const enter = () => join({ journeyId, start_date: dateOf(dayIn(chosen)), result: anyRecord(params?.settings) }, page);

  return (
    <View style={[styles.screen, { backgroundColor: colors.white }]}>
      <Hud ref={hud} />
      <ScrollView contentContainerStyle={styles.content}>
        <JourneyStartIllustration />
        <Title1TextV2>请选择</Title1TextV2>
        <HeadTextV2 color="gray70">你想要旅程开始的时间</HeadTextV2>
        <View accessibilityRole="radiogroup" style={[styles.card, { backgroundColor: colors.lightGray }]}>
          {CHOICES.map((name, days) => {
            const isChosen = days === chosen;
            const color = isChosen ? 'gray' : 'gray50';
            return (
              <Button
                key={name}
                accessibilityRole="radio"
                aria-checked={isChosen}
                style={styles.row}
                onPress={() => setChosen(days)}
              >
                <Icon icon={isChosen ? IconNames.PICK_SELECTED : IconNames.PICK} size={24} color={isChosen ? 'main' : 'gray35'} />
                <Title3TextV2 color={color}>{name}</Title3TextV2>
                <HeadTextV2 color={color} style={styles.date}>
                  {dayIn(days).format('YYYY年MM月DD日')}
                </HeadTextV2>
              </Button>
            );
          })}
        </View>
      </ScrollView>
      <BottomButton title="进入旅程" onPress={() => void enter()} />
    </View>
  );
}

export default renewedBy(['journeyId'], withAppContext(['journeyManager'])(SetJourneyTime));

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { gap: 4, padding: 24 },
  card: { marginTop: 24, borderRadius: 16 },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    justifyContent: 'flex-start',
    columnGap: 12,
    minHeight: 64,
    paddingVertical: 8,
    paddingHorizontal: 16,
  },
  date: { marginLeft: 'auto' },
});

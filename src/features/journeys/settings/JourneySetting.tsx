/*
 * Shows the settings of one journey, found by the id in the route among the running and the
 * earlier ones. From here people can read its introduction again or quit it. Quitting goes through
 * a dialog first, then through the command hook, which also supplies the ref for the Hud, and ends
 * on the journey home with this screen closed.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Hud } from '../../../common/components/dialogs/Hud';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { NothingToShow } from '../../../common/components/placeholders/NothingToShow';
import { HeadTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { clock } from '../../../ground/clock';
import { anyId, anyRecord } from '../../../ground/readers';
import { closeScreen } from '../../../navigation/closeScreen';
import { renewedBy } from '../../../navigation/renewedBy';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { BottomButton } from '../components/BottomButton';
import { JourneyStatusModal } from '../components/JourneyStatusModal';
import { useJourneyCommand } from '../useJourneyCommand';

type Props = ScreenProps<'JourneySetting'> & FromAppContext<'journeyManager'>;

/** Of a journey that the person has joined: what it is about, and the way out. */
function JourneySetting({ navigation, route: { key, params }, journeyManager }: Props) {
  const { colors } = useTheme();
  const { hud, send } = useJourneyCommand(navigation, journeyManager);
  const [isAsking, setAsking] = useState(false);
  const journeyId = anyId(params?.journeyId) ?? '';
  // The running journeys have to come first: when an id is in both lists, `find` then gives the
  // current round, and the day in the dialog is counted from its start.
  const { joiningJourneyList, joinedJourneyList } = journeyManager;
  // Whoever is on it for the second time has joined it twice.
  const journey = [...joiningJourneyList, ...joinedJourneyList].find(({ id }) => id === journeyId);
  // Hooks must stay above this return, as React needs the same ones in each render, also after the
  // journey has left the lists.
  if (!journey) return <NothingToShow />;

  const introduce = () =>
    navigation.navigate('JourneyIntroduce', {
      journeyId,
      qnrId: anyId(params?.qnrId),
      detail: anyRecord(params?.detail),
      isHideButton: true,
    });

  // The dialog goes away before the command is sent. Moving on is left to the callback given to
  // `send`. This screen is closed by its route key, because after the navigation it is no longer
  // the one in front.
  function quit() {
    setAsking(false);
    void send({ cmd: 'quit_journey', journeyId }, () => {
      navigation.navigate('JourneyHome');
      // It would wait below with nothing to show.
      closeScreen(navigation, key);
    });
  }

  // The dialog gets its day from daysSince, which rounds the time passed up: a start 2.3 days ago
  // gives day 3. Zero and NaN fall to 1 through `|| 1`, and a start that is still days ahead is
  // negative and is raised to 1 by the maximum.
  return (
    <View style={[styles.screen, { backgroundColor: colors.lightGray }]}>
      <Hud ref={hud} />
      <Button style={styles.row} onPress={introduce}>
        <HeadTextV2>旅程介绍</HeadTextV2>
        <Icon icon={IconNames.FORWARD} size={18} color="gray35" />
      </Button>
      <BottomButton title="退出旅程" onPress={() => setAsking(true)} />
      <JourneyStatusModal
        type="QUIT"
        visible={isAsking}
        day={daysSince(journey.startDate)}
        onClose={() => setAsking(false)}
        onQuit={quit}
        onRefresh={() => {
          // Nothing is sent here, so the journey goes on as it was.
          setAsking(false);
          navigation.navigate('JourneyHome');
        }}
      />
    </View>
  );
}

export default renewedBy(['journeyId'], withAppContext(['journeyManager'])(JourneySetting));

/** The first day counts as one, also before it has come. */
const daysSince = (date?: string) => Math.max(Math.ceil(clock.dayjs().diff(dayjs(date), 'day', true)) || 1, 1);

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'space-between' },
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    minHeight: 56,
    marginTop: 12,
    paddingHorizontal: 16,
    backgroundColor: 'white',
  },
});

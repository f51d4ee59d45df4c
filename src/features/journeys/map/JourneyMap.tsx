/*
 * Turns the actions of one journey into a ladder that is climbed by collecting. The actions are
 * split by their state and by the marks in `finished`; what is done but not yet marked can still
 * be collected. A tap on such a node ends in `collect`, which marks its type, and the component,
 * being an observer, draws again with one node fewer and more progress. When the ladder reports
 * that its button has arrived at the top, or `finished` says so from before, the overlay is laid
 * over the map.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CaptionText } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import type { Navigation } from '../../../navigation/routeTypes';
import type { JourneyManager } from '../JourneyManager';
import type { DayAction } from '../JourneyModel';
import { journeyLookOf } from '../journeyTypes';
import { openingOf } from '../shared/day/openJourneyAction';
import type { FinishedActions } from './FinishedActions';
import { JourneyActionMorePanel } from './JourneyActionMorePanel';
import { JourneyDayCompleteOverlay } from './JourneyDayCompleteOverlay';
import { JourneyMapLadder } from './JourneyMapLadder';

const GIF_MS = 1000;

interface JourneyMapProps {
  id: string;
  journeyManager: JourneyManager;
  navigation: Navigation;
  finished: FinishedActions;
  /** Whether something lies over the whole page, so that the map had better be dark. */
  showShade: boolean;
}

/** Today's actions of a journey. People collect those that are done, until the day is complete. */
export const JourneyMap = observer(function JourneyMap({ id, journeyManager, navigation, finished, showShade }: JourneyMapProps) {
  const { colors } = useTheme();
  const { name, actions } = journeyManager.getModel(id);
  const [showGif, setShowGif] = useState(false);
  // Nothing here sets it back to false. That takes a fresh mount, which the home brings about by
  // using the day as key.
  const [allActionsFinished, setAllActionsFinished] = useState(false);
  const { shortName } = journeyLookOf(id);

  // The header starts hidden and is shown by the home once the sheet goes down. A change of name
  // hides it again.
  useEffect(() => navigation.setParams({ title: name, headerShown: false }), [navigation, name]);
  useEffect(() => {
    // The effect runs at both changes of `showGif`; the timer is wanted at the change to true. The
    // cleanup stops it if the map is left within the second.
    if (!showGif) return;
    const timer = setTimeout(() => setShowGif(false), GIF_MS);
    return () => clearTimeout(timer);
  }, [showGif]);

  // An action in a state other than the three asked for below is neither drawn nor counted.
  const inState = (wanted: string) => actions.filter(({ state }) => state === wanted);
  const done = inState('done');
  const toDo = [...inState('active'), ...inState('expired')];
  // Marks are kept by type, so one mark covers whatever done actions share that type.
  const toCollect = done.filter(({ type }) => !finished.markedFinishedActions.includes(type));
  const all = [...done, ...toDo];
  // With 3 done, 1 of them marked, and 2 still to do, this is (3 - 2) / 5 = 0.2. It is exactly 1
  // when nothing is left to do or to collect. Without actions it is 0, where the division would
  // give NaN.
  const journeyProgress = all.length && (done.length - toCollect.length) / all.length;

  function onPress(action: DayAction) {
    // An action without detail does not react to a tap, nor does one for which `openingOf` gives
    // no function.
    if (action.detail) openingOf({ navigation, journeyManager, action, detail: action.detail })?.();
  }

  function collect({ type }: DayAction) {
    // The mark takes the action out of `toCollect`, which removes its node and lets the button
    // climb.
    finished.markFinishedAction(type);
    setShowGif(true);
  }

  return (
    <View style={[StyleSheet.absoluteFill, { backgroundColor: colors.dark }]}>
      <View style={styles.map}>
        <JourneyMapLadder
          actions={[...toCollect, ...toDo]}
          journeyProgress={journeyProgress}
          onPress={onPress}
          onCollect={collect}
          onComplete={() => setAllActionsFinished(true)}
        />
        <View style={[styles.tag, !shortName && styles.unnamed]}>
          <CaptionText color="white" style={styles.shortName}>
            {shortName}
          </CaptionText>
        </View>
        <JourneyActionMorePanel allActions={all} onPress={onPress} showGif={showGif} />
      </View>
      {(allActionsFinished || finished.journeyFinished) && (
        <JourneyDayCompleteOverlay
          journeyName={name}
          journeyFinished={finished.journeyFinished}
          markFinishedJourney={finished.markFinishedJourney}
        />
      )}
      {showShade && <View style={[StyleSheet.absoluteFill, styles.shade]} />}
    </View>
  );
});

const styles = StyleSheet.create({
  map: { alignItems: 'center', paddingTop: 112 },
  tag: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 20,
    height: 40,
    marginTop: 30,
    borderRadius: 10,
    backgroundColor: 'rgba(255,255,255,0.2)',
  },
  unnamed: { opacity: 0 },
  shortName: { width: 12, fontWeight: '600' },
  shade: { backgroundColor: 'black' },
});

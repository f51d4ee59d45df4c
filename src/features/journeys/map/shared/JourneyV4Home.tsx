/*
 * Decides between loading, failure, map and introduction, and looks after the day's marks while
 * the page is open. The marks are read once on mounting, and the loading view stays until that is
 * done; they are saved when the app goes to the background and when the page is left. Map and
 * introduction lie below the sheet, whose movements come back through `loadingShadeView` and
 * switch header and shade together.
 */
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { LoadFailedView } from '../../../../common/components/placeholders/LoadFailedView';
import { LoadingView } from '../../../../common/components/placeholders/LoadingView';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import { clock } from '../../../../ground/clock';
import { OpenLink } from '../../../../navigation/links/OpenLink';
import type { Navigation } from '../../../../navigation/routeTypes';
import { phone } from '../../../../platform/phone';
import { FinishedActions } from '../FinishedActions';
import { JourneyMap } from '../JourneyMap';
import { JourneyV4Intro } from '../JourneyV4Intro';
import { HomePageSheet } from '../sheet/HomePageSheet';

type Props = FromAppContext<'session' | 'journeyManager' | 'userGuideManager'> & {
  navigation: Navigation;
  /** Of the journey. */
  id?: string;
};

/** The home of one journey: its map, or before it was begun an invitation. */
export const JourneyV4Home = withAppContext(['session', 'journeyManager', 'userGuideManager'])(function JourneyV4Home({
  navigation,
  id: defaultJourney = 'scientificTestPlanning',
  session,
  journeyManager,
  userGuideManager,
}: Props) {
  // Made once per mount, so the marks outlast renders and also the new map that comes with a new
  // day.
  const [finished] = useState(() => new FinishedActions(session.kvStore, defaultJourney));
  // Dark from the start, as it is when the sheet lies over the page.
  const [showShade, setShowShade] = useState(true);

  useEffect(() => {
    void finished.read();
    // An app in the background may be ended without any unmounting, so the cleanup alone would not
    // be enough to keep the marks.
    const unfollow = phone.appLife.onStateChange((state) => state === 'background' && void finished.save());
    return () => {
      unfollow();
      void finished.save();
    };
  }, [finished]);

  // The sheet has this function among the dependencies of an effect; a stable one spares it from
  // attaching its handler again at each render.
  const loadingShadeView = useCallback(
    (phase: 'start' | 'end') => {
      // At "start" the page is uncovered: the header appears and the shade goes. "end" does the
      // reverse.
      navigation.setParams({ headerShown: phase === 'start' });
      setShowShade(phase !== 'start');
    },
    [navigation],
  );

  const { state, actionState, joinedJourneyList, journeyList } = journeyManager;
  const isLoading = state === 'init' || actionState === 'loading' || userGuideManager.state === 'loading';
  // Asked before the failure, so a failed manager whose actions are loading shows the loading
  // view. Drawing the map before the marks are read would offer collected actions once more.
  if (isLoading || !finished.storageInit) return <LoadingView bgColor="dark" />;
  if (state === 'failed') return <LoadFailedView mode="dark" onRetry={() => void journeyManager.refresh()} />;

  // Being joined is not enough for the map; the introduction must have been started as well.
  const joined = joinedJourneyList.some(({ id }) => id === defaultJourney);
  return (
    <View style={styles.page}>
      {joined && userGuideManager.journey4FirstStart ? (
        <JourneyMap
          key={clock.today} // each day begins anew, also on a map that has stayed open
          id={defaultJourney}
          journeyManager={journeyManager}
          navigation={navigation}
          finished={finished}
          showShade={showShade}
        />
      ) : (
        <JourneyV4Intro
          joined={joined}
          defaultJourneyData={journeyList.find(({ id }) => id === defaultJourney)}
          navigation={navigation}
          userGuideManager={userGuideManager}
        />
      )}
      <HomePageSheet navigation={navigation} journeyManager={journeyManager} loadingShadeView={loadingShadeView} />
      <OpenLink forUser={session.uid} navigation={navigation} />
    </View>
  );
});

/**
 * Cuts off what the sheet moves beyond the lower edge.
 */
const styles = StyleSheet.create({ page: { flex: 1, overflow: 'hidden' } });

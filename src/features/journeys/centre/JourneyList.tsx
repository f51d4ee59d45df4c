/*
 * Lists the journeys of the manager as cards, and tells each card whether the person is on that
 * journey. It also asks for the guide to journeys where that is still wanted.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet } from 'react-native';

import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { Navigation } from '../../../navigation/routeTypes';
import { useGuide } from '../../guides/shared/useGuide';
import { JourneyListCard } from './JourneyListCard';

type Props = FromAppContext<'journeyManager' | 'userGuideManager' | 'appSpace'>;

/** Every journey that can be joined, and the way back into those that the person is on. */
export const JourneyList = withAppContext(['journeyManager', 'userGuideManager', 'appSpace'])(function JourneyList({
  journeyManager,
  userGuideManager,
  appSpace,
}: Props) {
  const navigation = useNavigation<Navigation>();
  const isOnNewTabs = Boolean(appSpace.experimentsSettings.getValue('enableNewTabs'));
  // Both conditions must hold: somebody who has not clicked yet still gets no guide while the new
  // tabs are on.
  const isGuideWanted = !userGuideManager.journeyClicked && !isOnNewTabs;
  // Called on every render, with the wish as an argument, because a hook must not stand behind a
  // condition.
  useGuide(navigation, isGuideWanted, { nextPage: 'JourneyHome', category: 'journey' });
  return (
    <ScrollView contentContainerStyle={styles.list}>
      {journeyManager.journeyList.map((journey) => (
        <JourneyListCard key={journey.id} journey={journey} isRunning={journeyManager.isOn(journey.id)} />
      ))}
    </ScrollView>
  );
});

const styles = StyleSheet.create({ list: { gap: 24, paddingTop: 16, paddingHorizontal: 16, paddingBottom: 240 } });

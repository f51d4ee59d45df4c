import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';

import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { NAVIGATION_TOP_AREA_HEIGHT } from '../../../navigation/headerHeight';
import type { Navigation } from '../../../navigation/routeTypes';
import { useGuide } from '../../guides/shared/useGuide';
import { CARD_GAP, cardSizeIn } from '../shared/reports/cardSize';
import { JourneyCard } from '../shared/reports/JourneyCard';

type Props = FromAppContext<'journeyManager' | 'userGuideManager'> & { navigation: Navigation };

/** How the person gets on with each of their journeys. */
export const JourneyCardList = withAppContext(['journeyManager', 'userGuideManager'])(function JourneyCardList({
  navigation,
  journeyManager,
  userGuideManager,
}: Props) {
  const window = useWindowDimensions();
  // A push can open the app right here, before anybody knows whether the person has seen the guide.
  const isGuideWanted = userGuideManager.state === 'finish' && !userGuideManager.journeyJoinedClicked;
  useGuide(navigation, isGuideWanted, { nextPage: 'JourneyHome', category: 'journeyJoined' });
  return (
    // The sheet with the actions leaves room for one, so that each of the others has to be scrolled up to there.
    <ScrollView
      contentContainerStyle={[
        styles.list,
        { paddingBottom: window.height - NAVIGATION_TOP_AREA_HEIGHT - cardSizeIn(window).height - CARD_GAP },
      ]}
    >
      {journeyManager.journeyReports.map((report, place) => (
        <JourneyCard key={place} report={report} navigation={navigation} />
      ))}
    </ScrollView>
  );
});

const styles = StyleSheet.create({ list: { alignItems: 'center' } });

import { ScrollView, StyleSheet } from 'react-native';

import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { Navigation } from '../../../navigation/routeTypes';
import { useGuide } from '../../guides/shared/useGuide';
import { JourneyCard } from '../shared/reports/JourneyCard';

type Props = FromAppContext<'journeyManager' | 'userGuideManager'> & { navigation: Navigation };

/** How the person gets on with each of their journeys. */
export const JourneyCardList = withAppContext(['journeyManager', 'userGuideManager'])(function JourneyCardList({
  navigation,
  journeyManager,
  userGuideManager,
}: Props) {
  useGuide(navigation, !userGuideManager.journeyJoinedClicked, { nextPage: 'JourneyHome', category: 'journeyJoined' });
  return (
    <ScrollView contentContainerStyle={styles.list}>
      {journeyManager.journeyReports.map((report, place) => (
        <JourneyCard key={place} report={report} navigation={navigation} />
      ))}
    </ScrollView>
  );
});

const styles = StyleSheet.create({ list: { alignItems: 'center', paddingBottom: 24 } });

/*
 * Builds a ring of cards that turns every three seconds. The worst assessed risks come first, then
 * one fixed card for the health evaluation, then the research suggestions. Since the evaluation
 * card is there unconditionally, the ring is not empty even before the spectrum has loaded.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Body3Text, Title2TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { Navigation } from '../../../navigation/routeTypes';
import { goDetail } from '../../spectrum/goDetail';
import type { SpectrumItem } from '../../spectrum/spectrumData';
import { CardRing } from '../suggestions/CardRing';
import { HomeSuggestionCard } from '../suggestions/HomeSuggestionCard';
import { researchSuggestion } from '../suggestions/HomeSuggestions';

const TURN_MS = 3000;
/**
 * Equals the horizontal padding of the page in GreetingHomeScreen; change both together, or the
 * cards no longer fit their column.
 */
const MARGIN = 16;
const MOST_RISKS = 3;
/** What the server has not assessed. */
const WITHOUT_LEVEL = ['default', 'unknown', 'expired', 'noEvaluation'];

const stores = ['healthDataManager', 'headLineManager', 'userProfile', 'journeyManager'] as const;

/** What the person can do about the worst risks, and further ways to begin something. */
export const HomeJourneySwiper = withAppContext(stores)(function HomeJourneySwiper({
  healthDataManager,
  headLineManager,
  userProfile,
  journeyManager,
}: FromAppContext<(typeof stores)[number]>) {
  const navigation = useNavigation<Navigation>();
  // The risks may still be missing here, in which case worstOf gives an empty list.
  const risks = worstOf(headLineManager.spectrumData.risks).map((risk) => ({
    content: <RiskCard risk={risk} />,
    onPress: () => goDetail(navigation, risk, 'risks', healthDataManager),
  }));
  const evaluation = {
    content: <HomeSuggestionCard suggest={{ title: 'defaultImg' }} />,
    onPress: () => navigation.navigate('HealthEvaluation'),
  };
  // These entries get no onPress, unlike the others.
  const research = researchSuggestion({ userProfile, journeyManager }).map((suggest) => ({
    content: <HomeSuggestionCard suggest={suggest} />,
  }));
  // The margin counts on both sides: a window 390 wide leaves 358 for a card.
  const width = useWindowDimensions().width - 2 * MARGIN;
  return <CardRing cards={[...risks, evaluation, ...research]} width={width} turnAfter={TURN_MS} />;
});

/**
 * Sorts a copy, because sort works in place and would reorder the list that the store holds. A
 * missing grade counts as 0, while a missing level passes the filter. Cutting comes last, so that
 * dropped risks take no place: grades 4, 3, 2 and 1, where the 4 has no advice, give 3, 2 and 1.
 */
const worstOf = (risks: readonly SpectrumItem[] = []) =>
  [...risks]
    .sort((one, other) => (other.grade ?? 0) - (one.grade ?? 0))
    .filter(({ advice, level = '' }) => advice && !WITHOUT_LEVEL.includes(level))
    .slice(0, MOST_RISKS);

/**
 * Array.from splits the name by code points, so a first character outside the basic plane is not
 * cut in half. An empty name leaves the circle empty.
 */
function RiskCard({ risk: { advice, name = '', state } }: { risk: SpectrumItem }) {
  const { colors } = useTheme();
  return (
    <View style={[styles.card, { backgroundColor: colors.white10 }]}>
      <Title2TextV2 color="white" numberOfLines={2}>
        {advice}
      </Title2TextV2>
      <View style={styles.risk}>
        <View style={[styles.initial, { borderColor: colors.white50 }]}>
          <Body3Text color="white">{Array.from(name)[0]}</Body3Text>
        </View>
        <Body3Text color="white" numberOfLines={1} style={styles.name}>
          {name}
        </Body3Text>
        {state && <Body3Text color="white50" numberOfLines={1}>{` — ${state}`}</Body3Text>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flex: 1, justifyContent: 'space-between', padding: 16, borderRadius: 8 },
  risk: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  initial: { alignItems: 'center', justifyContent: 'center', width: 28, height: 28, borderWidth: 1, borderRadius: 14 },
  name: { flexShrink: 1 },
});

/*
 * Turns the suggestions into cards for the ring, below a heading, and gives each press to
 * `goAdvice`.
 */
import { useNavigation } from '@react-navigation/native';
import { useWindowDimensions, View } from 'react-native';

import type { Navigation } from '../../../navigation/routeTypes';
import { PanelHeading } from '../shared/PanelHeading';
import { CardRing } from './CardRing';
import { goAdvice } from './goAdvice';
import { HomeSuggestionCard } from './HomeSuggestionCard';
import type { HomeSuggestion } from './HomeSuggestions';

/**
 * Left free on both sides: a window 375 wide gives cards of 343.
 */
const MARGIN = 16;

export function HomeSuggestionSwiper({ suggests = [] }: { suggests?: readonly HomeSuggestion[] }) {
  const navigation = useNavigation<Navigation>();
  // The journey card has its own button, so it gets no press here; otherwise one button would lie
  // inside another.
  const cards = suggests.map((suggestion) => ({
    content: <HomeSuggestionCard suggest={suggestion} />,
    onPress: suggestion.title === 'heartJourney' ? undefined : () => goAdvice(suggestion, navigation),
  }));
  return (
    <View>
      <PanelHeading title="信息" />
      <CardRing cards={cards} width={useWindowDimensions().width - 2 * MARGIN} />
    </View>
  );
}

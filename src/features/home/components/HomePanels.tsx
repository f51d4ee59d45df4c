/*
 * Lays out the home as a single scrolling page: a drawn ground, then panels in a fixed order, each
 * within a Boundary of its own. Only the suggestions arrive through props; the other panels are
 * rendered without any.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Boundary } from '../../../common/components/placeholders/Boundary';
import { LoadingView } from '../../../common/components/placeholders/LoadingView';
import { useTheme } from '../../../common/components/theme';
import { HEADER_HEIGHT } from '../../../navigation/headerHeight';
import { HomeFamilyPanel } from '../../family/shared/HomeFamilyPanel';
import { HealthInfoPanel } from '../articles/HealthInfoPanel';
import { Ranking } from '../ranking/Ranking';
import { HomeReportCard } from '../report_card/HomeReportCard';
import { CARD_HEIGHT } from '../suggestions/CardRing';
import type { HomeSuggestions } from '../suggestions/HomeSuggestions';
import { HomeSuggestionSwiper } from '../suggestions/HomeSuggestionSwiper';
import { TodayTodoPanel } from '../todo/TodayTodoPanel';
import { HomeGround } from './HomeGround';

interface HomePanelsProps {
  /** Links the header to the page. */
  scrollProps: object;
  suggestions: HomeSuggestions;
}

/**
 * HomeGround comes first so that the panels paint over it, and inside the scroll view so that it
 * moves away with them.
 */
export function HomePanels({ scrollProps, suggestions }: HomePanelsProps) {
  const { colors } = useTheme();
  return (
    <ScrollView {...scrollProps} style={[styles.page, { backgroundColor: colors.dark }]} contentContainerStyle={styles.content}>
      <HomeGround />
      <Panel>
        <Ranking />
      </Panel>
      <Panel>
        <HomeReportCard />
      </Panel>
      <Panel>
        <Suggestions suggestions={suggestions} />
      </Panel>
      <Panel>
        <HomeFamilyPanel />
      </Panel>
      <Panel>
        <TodayTodoPanel />
      </Panel>
      <Panel>
        <HealthInfoPanel />
      </Panel>
    </ScrollView>
  );
}

/** One that fails leaves the others alone. */
const Panel = ({ children }: { children: ReactNode }) => (
  <Boundary>
    <View>{children}</View>
  </Boundary>
);

/**
 * The observable fields are read here and not in HomePanels, so a change to them redraws this
 * panel alone. Until bannerLoad is true, a loading view of CARD_HEIGHT holds the place.
 */
const Suggestions = observer(function Suggestions({
  suggestions: { bannerLoad, suggests },
}: Pick<HomePanelsProps, 'suggestions'>) {
  return bannerLoad ? <HomeSuggestionSwiper suggests={suggests} /> : <LoadingView style={styles.suggestions} />;
});

/**
 * The top padding starts the content 8 below the header. The gap counts each Panel's View, even
 * when the panel inside draws nothing.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: 32, paddingTop: HEADER_HEIGHT + 8, paddingHorizontal: 16, paddingBottom: 10 },
  suggestions: { height: CARD_HEIGHT },
});

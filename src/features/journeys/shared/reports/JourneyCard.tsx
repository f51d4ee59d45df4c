/*
 * Draws the frame shared by the reports of all journeys and puts the content for the kind of
 * report inside. The raw report goes through headerOf, the header's id picks a component from
 * CARD_CONTENT_MAP, and that component gets the header and the navigation. The frame itself adds
 * the title, the day of the journey and the button to its settings.
 */
import type { ComponentType } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../../common/components/icons/Icon';
import { BodyTextV2, Title3TextV2 } from '../../../../common/components/text/typography';
import { tableOf } from '../../../../ground/tableOf';
import type { Navigation } from '../../../../navigation/routeTypes';
import type { JourneyManager } from '../../JourneyManager';
import { CARD_GAP, cardSizeIn } from './cardSize';
import { EmotionRelieveCard } from './EmotionRelieveCard';
import { HeartFailureResearchCard } from './HeartFailureResearchCard';
import { headerOf, type JourneyReportHeader } from './journeyReport';
import { PreciseNutritionCard } from './PreciseNutritionCard';
import { ScientificTestPlanningCard } from './ScientificTestPlanningCard';
import { UrinarySystemInfectionCard } from './UrinarySystemInfectionCard';

/**
 * The contents import this as a type, which is gone at run time, so importing them here makes no
 * cycle between the modules.
 */
export interface ReportProps {
  report: JourneyReportHeader;
  navigation: Navigation;
}

/** By the kind of the report. */
export const CARD_CONTENT_MAP = tableOf<ComponentType<ReportProps>>({
  urinarySystemInfection: UrinarySystemInfectionCard,
  scientificTestPlanning: ScientificTestPlanningCard,
  emotionRelieve: EmotionRelieveCard,
  preciseNutrition: PreciseNutritionCard,
  researchOnHeartFailure: HeartFailureResearchCard,
});

interface JourneyCardProps {
  report: JourneyManager['journeyReports'][number];
  navigation: Navigation;
}

/** How the person gets on with a journey. */
export function JourneyCard({ report, navigation }: JourneyCardProps) {
  // On a window 375 wide the card is 343 wide and at least 192 high; above 500 the height stays at
  // 200. The hook has to run before the early return below, since React needs the same hooks on
  // every render.
  const { width, height } = cardSizeIn(useWindowDimensions());
  const header = headerOf(report);
  if (!header) return null;
  // A header without an id goes by 'default', both for the choice of content and as the journeyId
  // of the settings. That word has no entry in the map, so UrinarySystemInfectionCard steps in, as
  // for other unknown kinds.
  const { id = 'default', title, start_days } = header;
  const Content = CARD_CONTENT_MAP[id] ?? UrinarySystemInfectionCard;
  return (
    <View style={[styles.card, { width, minHeight: height }]}>
      <View style={styles.head}>
        <Title3TextV2 accessibilityRole="header" color="rgba(255,255,255,0.7)" style={styles.title}>
          {title}
        </Title3TextV2>
        {Boolean(start_days) && <BodyTextV2 color="white50">{`第${start_days}天`}</BodyTextV2>}
        <Button
          accessibilityLabel="旅程设置"
          hitSlop={10}
          onPress={() => navigation.navigate('JourneySetting', { journeyId: id, detail: header })}
        >
          <Icon icon={IconNames.DETAIL} size={20} color="rgba(255,255,255,0.6)" />
        </Button>
      </View>
      <Content report={header} navigation={navigation} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    marginTop: CARD_GAP,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: 'rgba(255,255,255,0.06)',
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1 },
});

/*
 * Holds the list of actions in a sheet that can be dragged by its header, over the cards with the
 * reports. `SheetMotion` owns the position, so that dragging and gliding need no render here. The
 * sheet starts at its full height; after a short delay it is lowered if there is advice, which
 * uncovers the first card.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { draggedUpAndDown } from '../../../common/components/gestures/dragUpAndDown';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { Title2TextV2 } from '../../../common/components/text/typography';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { NAVIGATION_TOP_AREA_HEIGHT } from '../../../navigation/headerHeight';
import type { Navigation } from '../../../navigation/routeTypes';
import { MovingView } from '../../../platform/views/Motion';
import { openAdvice } from '../../advice/openAdvice';
import { SheetMotion } from '../components/SheetMotion';
import { JourneyDayActionList } from '../shared/day/JourneyDayActionList';
import { CARD_GAP, cardSizeIn } from '../shared/reports/cardSize';

const DECISION_DELAY_MS = 500;

/**
 * All props but `navigation` end up in `sources` and go to `openAdvice` together.
 */
type Props = FromAppContext<'localAdvices' | 'remoteAdvices' | 'channels'> & { navigation: Navigation };

/** What is to do today and tomorrow, over the reports. While there is advice, the first report shows above it. */
export const JourneyActionSheet = withAppContext(['localAdvices', 'remoteAdvices', 'channels'])(function JourneyActionSheet({
  navigation,
  ...sources
}: Props) {
  const window = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  // Made once, in the state, since it carries the position and the start of a drag from render to
  // render. The drop is a card and its gap, the same measure by which `JourneyCardList` leaves
  // room at its end; in windows wider than 500, 224 takes the place of the card's height.
  const [sheet] = useState(() => new SheetMotion((window.width > 500 ? 224 : cardSizeIn(window).height) + CARD_GAP));

  useEffect(() => {
    // Advice is counted when the timer fires, so whatever arrives within the half second still
    // counts. With none, it glides to 0, where it already rests unless it was dragged.
    const timer = setTimeout(() => sheet.glide(openAdvice(sources).length > 0), DECISION_DELAY_MS);
    // Whoever leaves sooner stops the timer, so nothing glides after the sheet is gone.
    return () => clearTimeout(timer);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- later advice does not move it
  }, [sheet]);

  return (
    <MovingView motion={sheet.motion} style={[styles.sheet, { height: window.height - NAVIGATION_TOP_AREA_HEIGHT - bottom }]}>
      <View {...sheet.handlers} style={[styles.header, draggedUpAndDown]}>
        <View style={styles.handle} />
        <View style={styles.title}>
          <Icon icon={IconNames.DOT} size={16} color="white" />
          <Title2TextV2 accessibilityRole="header" color="white">
            行动
          </Title2TextV2>
        </View>
      </View>
      {/* What lies below the edge of the screen while it is lowered can be scrolled up. */}
      <ScrollView contentContainerStyle={{ paddingBottom: sheet.drop + 24 }}>
        <JourneyDayActionList navigation={navigation} />
      </ScrollView>
    </MovingView>
  );
});

/**
 * Anchored at the bottom: `SheetMotion` shifts it down from there by 0 up to `drop`.
 */
const styles = StyleSheet.create({
  sheet: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: '#1a1a1a',
  },
  header: { gap: 12, paddingTop: 12, paddingBottom: 18, paddingHorizontal: 16 },
  handle: { alignSelf: 'center', width: 40, height: 4, borderRadius: 2, backgroundColor: 'rgba(255,255,255,0.3)' },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});

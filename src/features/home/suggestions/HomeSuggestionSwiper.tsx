import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { swipedSideways } from '../../../common/components/swipeSideways';
import type { Navigation } from '../../../navigation/routeTypes';
import { MovingView } from '../../../platform/views/Motion';
import { PanelHeading } from '../shared/PanelHeading';
import { goAdvice } from './goAdvice';
import { HomeSuggestionCard } from './HomeSuggestionCard';
import type { HomeSuggestion } from './HomeSuggestions';
import { LoopMotion } from './LoopMotion';

export const SWIPER_HEIGHT = 148;
const MARGIN = 16;

/** One suggestion at a time; after the last comes the first. */
export function HomeSuggestionSwiper({ suggests = [] }: { suggests?: readonly HomeSuggestion[] }) {
  const width = useWindowDimensions().width - 2 * MARGIN;
  return (
    <View>
      <PanelHeading title="信息" />
      {/* With another number of cards it begins anew. */}
      <Ring key={`${suggests.length}/${width}`} suggests={suggests} width={width} />
    </View>
  );
}

function Ring({ suggests, width }: { suggests: readonly HomeSuggestion[]; width: number }) {
  const navigation = useNavigation<Navigation>();
  const [isSwiping, setIsSwiping] = useState(false);
  const [front, setFront] = useState(0);
  const [ring] = useState(() => new LoopMotion(suggests.length, width, setIsSwiping, setFront));

  return (
    <>
      <View {...ring.handlers} style={[styles.ring, swipedSideways]}>
        {suggests.map((suggestion, index) => (
          <MovingView
            key={index}
            motion={ring.motions[index]!}
            aria-hidden={index !== front}
            // Letting go after a swipe is no press.
            style={[styles.card, { width, pointerEvents: isSwiping ? 'none' : 'auto' }]}
          >
            {suggestion.title === 'heartJourney' ? (
              <HomeSuggestionCard suggest={suggestion} />
            ) : (
              <Button
                activeOpacity={0.2}
                tabIndex={index === front ? 0 : -1}
                style={styles.press}
                onPress={() => goAdvice(suggestion, navigation)}
              >
                <HomeSuggestionCard suggest={suggestion} />
              </Button>
            )}
          </MovingView>
        ))}
      </View>
      {suggests.length > 1 && (
        <View style={styles.marks}>
          {suggests.map((_, index) => (
            <Pressable
              key={index}
              accessibilityRole="button"
              accessibilityLabel={`第 ${index + 1} 张`}
              aria-current={index === front}
              style={styles.mark}
              onPress={() => ring.turnTo(index)}
            >
              <View style={[styles.bar, index === front && styles.current]} />
            </Pressable>
          ))}
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  ring: { height: SWIPER_HEIGHT, borderRadius: 10, overflow: 'hidden' },
  card: { position: 'absolute', height: SWIPER_HEIGHT },
  press: { alignItems: 'stretch', height: SWIPER_HEIGHT },
  marks: { flexDirection: 'row', alignSelf: 'flex-end', height: 20 },
  mark: { justifyContent: 'flex-end', paddingTop: 12, paddingHorizontal: 3 },
  bar: { width: 6, height: 2, borderRadius: 1, backgroundColor: 'rgba(255,255,255,0.3)' },
  current: { width: 12, backgroundColor: 'white' },
});

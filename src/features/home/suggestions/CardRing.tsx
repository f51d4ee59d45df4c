/*
 * Shows cards in a carousel with a row of marks beneath, one for each card. `CardRing` only gives
 * `Ring` a key; `Ring` holds the number of the front card, which the carousel, the marks and the
 * keyboard focus all follow.
 */
import { Fragment, useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { asChosen } from '../../../common/components/controls/asChosen';
import { Button } from '../../../common/components/controls/Button';
import { PageCarousel } from '../../../common/components/gestures/PageCarousel';

/**
 * The carousel and the pressable cards share this height, so a card fills its page.
 */
export const CARD_HEIGHT = 148;

interface RingProps {
  cards: readonly {
    content: ReactNode;
    /** A card without it has buttons of its own. */
    onPress?: () => void;
  }[];
  width: number;
  /** After how many milliseconds the next card comes by itself. Without it, only people turn the ring. */
  turnAfter?: number;
}

/** One card at a time; after the last comes the first. With another number of cards it begins anew. */
export const CardRing = (props: RingProps) => <Ring key={`${props.cards.length}/${props.width}`} {...props} />;

/**
 * The key from `CardRing` changes with the number of cards or the width, for example from "3/343"
 * to "4/343". `front` then starts again at 0 and cannot point past the last card. New contents in
 * the same number keep the place.
 */
function Ring({ cards, width, turnAfter }: RingProps) {
  const [front, setFront] = useState(0);
  // The carousel gets `front` as its page and reports turns through `onTurn`, while a tapped mark
  // sets it directly. Only the front card has `tabIndex` 0, so the keyboard does not reach cards
  // out of view.
  const turning = { page: front, onTurn: setFront, autoplay: turnAfter !== undefined, autoplayInterval: turnAfter };
  return (
    <>
      <View style={styles.ring}>
        <PageCarousel isUnnamed width={width} height={CARD_HEIGHT} {...turning}>
          {cards.map(({ content, onPress }, index) =>
            onPress ? (
              <Button key={index} activeOpacity={0.2} tabIndex={index === front ? 0 : -1} style={styles.press} onPress={onPress}>
                {content}
              </Button>
            ) : (
              <Fragment key={index}>{content}</Fragment>
            ),
          )}
        </PageCarousel>
      </View>
      {cards.length > 1 && (
        <View style={styles.marks}>
          {cards.map((_, index) => (
            <Pressable
              key={index}
              accessibilityRole="button"
              accessibilityLabel={`第 ${index + 1} 张`}
              {...asChosen(index === front)}
              style={styles.mark}
              onPress={() => setFront(index)}
            >
              <View style={[styles.bar, index === front && styles.current]} />
            </Pressable>
          ))}
        </View>
      )}
    </>
  );
}

/**
 * A bar is only 2 high, but its mark is 20 high and 3 wider on either side, which makes it easier
 * to hit.
 */
const styles = StyleSheet.create({
  ring: { borderRadius: 10, overflow: 'hidden' },
  press: { alignItems: 'stretch', height: CARD_HEIGHT },
  marks: { flexDirection: 'row', alignSelf: 'flex-end', height: 20 },
  mark: { justifyContent: 'flex-end', paddingTop: 12, paddingHorizontal: 3 },
  bar: { width: 6, height: 2, borderRadius: 1, backgroundColor: 'rgba(255,255,255,0.3)' },
  current: { width: 12, backgroundColor: 'white' },
});

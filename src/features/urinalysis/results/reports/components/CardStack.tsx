import { useEffect, useState, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { swipedSideways } from '../../../../../common/components/gestures/swipeSideways';
import { MovingView } from '../../../../../platform/views/Motion';
import { StackMotion } from './StackMotion';

interface CardStackProps {
  /** Of each card. */
  width: number;
  height: number;
  /** The first lies in front. Each needs its key. */
  children: ReactElement[];
}

/** Cards that lie on each other, and that a finger leafs through. */
export function CardStack({ width, height, children }: CardStackProps) {
  const [isSwiping, setIsSwiping] = useState(false);
  const [stack] = useState(() => new StackMotion(width, setIsSwiping));
  const keys = children.map(({ key }) => String(key)).join('\n');
  useEffect(() => stack.show(keys.split('\n')), [keys, stack]);

  return (
    <View {...stack.handlers} style={[styles.stack, swipedSideways, { height }]}>
      {children.map((card, index) => (
        <MovingView
          key={card.key}
          motion={stack.motionOf(String(card.key), index)}
          // Letting go after a swipe is no press.
          style={[styles.card, { zIndex: children.length - index, pointerEvents: isSwiping ? 'none' : 'auto' }]}
        >
          {card}
        </MovingView>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  stack: { alignItems: 'center', overflow: 'hidden' },
  card: { position: 'absolute' },
});

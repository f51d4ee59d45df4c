import { useEffect, useState, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { MovingView } from '../../../platform/views/Motion';
import { CarouselMotion } from './CarouselMotion';
import { swipedSideways } from './swipeSideways';

export interface PageCarouselProps {
  /** From the last page on to the first, and back. */
  loop?: boolean;
  /** Turns the pages by itself. */
  autoplay?: boolean;
  /** In milliseconds, between two pages that turn by themselves. */
  autoplayInterval?: number;
}

interface Props extends PageCarouselProps {
  width: number;
  height: number;
  /** The page that shows, for whoever wants to turn them, too. Without it, a dot for each page stands below. */
  page?: number;
  onTurn?: (page: number) => void;
  /** Something else tells screen readers which page shows. */
  isUnnamed?: boolean;
  children: ReactElement[];
}

/** Pages that a finger turns. */
export function PageCarousel({ width, height, page, onTurn, isUnnamed, children, ...options }: Props) {
  const { loop = true, autoplay = false, autoplayInterval = 3000 } = options;
  const count = children.length;
  const [front, setFront] = useState(0);
  const [isSwiping, setIsSwiping] = useState(false);
  const [motion] = useState(() => new CarouselMotion({ count, width, loop, onSwipe: setIsSwiping, onShow: setFront }));

  useEffect(() => {
    if (!autoplay || isSwiping || count < 2) return undefined;
    const timer = setTimeout(() => motion.turnOn(), autoplayInterval);
    return () => clearTimeout(timer);
  }, [autoplay, autoplayInterval, isSwiping, count, front, motion]);

  useEffect(() => {
    if (page !== undefined) motion.turnTo(page);
  }, [page, motion]);
  // eslint-disable-next-line react-hooks/exhaustive-deps -- it tells of each turn once
  useEffect(() => onTurn?.(front), [front]);

  return (
    <View>
      <View {...motion.handlers} style={[styles.window, swipedSideways, { width, height }]}>
        {children.map((child, index) => (
          <MovingView
            key={index}
            motion={motion.motions[index]!}
            {...(!isUnnamed && { role: 'group', 'aria-label': `第${index + 1}页，共${count}页` })}
            aria-hidden={index !== front}
            // Letting go after a swipe is no press.
            style={[styles.page, { width, height, pointerEvents: isSwiping ? 'none' : 'auto' }]}
          >
            {child}
          </MovingView>
        ))}
      </View>
      {page === undefined && (
        <View style={styles.dots}>
          {children.map((_, index) => (
            <View key={index} style={[styles.dot, index !== front && styles.pale]} />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  window: { overflow: 'hidden' },
  page: { position: 'absolute' },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 8, marginTop: 16 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: 'white' },
  pale: { opacity: 0.3 },
});

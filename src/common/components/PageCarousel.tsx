import { useEffect, useState, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { MovingView } from '../../platform/views/Motion';
import { PageMotion } from './PageMotion';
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
  children: ReactElement[];
}

/** Pages that a finger turns. */
export function PageCarousel({ width, height, page, onTurn, children, loop = true, autoplay = false, ...props }: Props) {
  const { autoplayInterval = 3000 } = props;
  const count = children.length;
  const pageAt = (place: number) => ((place % count) + count) % count;
  const [place, setPlace] = useState(0);
  const [motion] = useState(() => new PageMotion(width, loop ? Infinity : count - 1, setPlace));

  useEffect(() => {
    if (!autoplay) return undefined;
    const timer = setInterval(() => motion.turn(1), autoplayInterval);
    return () => clearInterval(timer);
  }, [autoplay, autoplayInterval, motion]);

  useEffect(() => {
    if (page !== undefined) motion.turnTo(page);
  }, [page, motion]);
  // eslint-disable-next-line react-hooks/exhaustive-deps -- it tells of each turn once
  useEffect(() => onTurn?.(pageAt(place)), [place]);

  const shown = loop ? [place - 1, place, place + 1] : children.map((_, index) => index);
  return (
    <View>
      <View {...motion.handlers} style={[styles.window, swipedSideways, { width, height }]}>
        <MovingView motion={motion.track} style={styles.track}>
          {shown.map((each) => (
            <View
              key={each}
              role="group"
              aria-label={`第${pageAt(each) + 1}页，共${count}页`}
              aria-hidden={each !== place}
              style={[styles.page, { left: each * width, width, height }]}
            >
              {children[pageAt(each)]}
            </View>
          ))}
        </MovingView>
      </View>
      {page === undefined && (
        <View style={styles.dots}>
          {children.map((_, index) => (
            <View key={index} style={[styles.dot, index !== pageAt(place) && styles.pale]} />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  window: { overflow: 'hidden' },
  track: { flex: 1 },
  page: { position: 'absolute', top: 0 },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 8, marginTop: 16 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: 'white' },
  pale: { opacity: 0.3 },
});

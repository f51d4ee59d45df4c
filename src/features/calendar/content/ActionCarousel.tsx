/*
 * Shows an action's pages in a carousel with a row of small pictures beneath. Both share one page
 * index: turning a page moves the frame to its thumbnail, and pressing a thumbnail turns the
 * carousel to its page. The index lives in the component, so a newly mounted carousel starts at
 * the first page.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { asChosen } from '../../../common/components/controls/asChosen';
import { Button } from '../../../common/components/controls/Button';
import { PageCarousel } from '../../../common/components/gestures/PageCarousel';
import { HeadlineTextV2 } from '../../../common/components/text/typography';
import { moved } from '../../../common/img/moved';
import { Drawing } from '../../../platform/views/Drawing';
import type { CarouselPage } from './carousel';

interface ActionCarouselProps {
  /**
   * Their texts serve as React keys, so no two pages of an action may have the same text.
   */
  pages: readonly CarouselPage[];
  /** Behind each page. */
  color: string;
}

/** Explains an action page by page. The small pictures below lead to each. */
export function ActionCarousel({ pages, color }: ActionCarouselProps) {
  // Leaves 32 points beside the carousel. A window 402 wide gives pages of 370 by about 493, in
  // the ratio 3 to 4.
  const width = useWindowDimensions().width - 32;
  const [shown, setShown] = useState(0);
  return (
    <View style={styles.carousel}>
      <PageCarousel width={width} height={(width * 4) / 3} loop={false} page={shown} onTurn={setShown}>
        {pages.map(({ text, picture }) => (
          <View key={text} style={[styles.page, { backgroundColor: color }]}>
            <View style={styles.picture}>
              <Picture {...picture} />
            </View>
            <HeadlineTextV2 style={styles.text}>{text}</HeadlineTextV2>
          </View>
        ))}
      </PageCarousel>
      <View style={styles.thumbnails}>
        {pages.map(({ text, picture }, index) => (
          <Button
            key={text}
            accessibilityLabel={`第${index + 1}页`}
            {...asChosen(index === shown)}
            hitSlop={6}
            style={[styles.thumbnail, { backgroundColor: color }, index === shown && styles.framed]}
            onPress={() => setShown(index)}
          >
            <View style={styles.small}>
              <Picture {...picture} />
            </View>
          </Button>
        ))}
      </View>
    </View>
  );
}

/**
 * The pale disc comes first in the markup, so that the picture is painted over it. The view box
 * lets the same drawing serve at 200 and at 22 points.
 */
const Picture = ({ body }: CarouselPage['picture']) => (
  <Drawing
    viewBox="0 0 120 120"
    body={`<circle cx="60" cy="60" r="60" fill="#fff" fill-opacity=".6"/>${moved(20, 20, 2.5, body)}`}
  />
);

/**
 * Each thumbnail has a transparent border, so the frame only changes its colour and nothing
 * shifts. The gap of 12 is just twice the hit slop of 6, so neighbouring touch areas meet without
 * overlapping.
 */
const styles = StyleSheet.create({
  carousel: { gap: 16 },
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 28, padding: 24, borderRadius: 20 },
  picture: { width: 200, height: 200 },
  text: { textAlign: 'center' },
  thumbnails: { flexDirection: 'row', justifyContent: 'center', gap: 12 },
  thumbnail: { width: 30, height: 30, borderRadius: 6, borderWidth: 1.5, borderColor: 'transparent' },
  framed: { borderColor: '#00DCCA' },
  small: { width: 22, height: 22 },
});

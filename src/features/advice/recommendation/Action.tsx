/*
 * Shows one recommendation as a full page. The id in the params picks words and colour from one
 * table and drawings from another, and the card appears only when both have an entry. A press on
 * the button calls the opener's callback, then swaps the icon for an animation and disables the
 * button.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { IconDisc } from '../../../common/components/icons/IconDisc';
import { BodyTextV2, Title2TextV2 } from '../../../common/components/text/typography';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { Drawing } from '../../../platform/views/Drawing';
import { DoneAnimation, SmallDoneAnimation } from './DoneAnimation';
import { picturesOf } from './recommendationPictures';
import { recommendationOf } from './recommendations';

/** Recommends one simple thing, and lets people say that it is done. */
function Action({ route: { params } }: ScreenProps<'Action'>) {
  // Each opening is another advice, also where the last one still shows.
  const [finished, setFinished] = useState<unknown>(null);
  // Compares by identity. At first finished is null, which equals neither an object nor undefined,
  // so the button can be pressed. Pressing it stores these very params. A new params object, even
  // with the same id, differs from them and makes the button ready again.
  const isFinish = finished === params;
  const { color, page } = recommendationOf(params?.id);
  const pictures = picturesOf(params?.id);

  function finish() {
    // Params can lack the callback or hold something else under its name, so only a function is
    // called. It runs before the state is set: if it throws, the advice does not show as done.
    if (typeof params?.onFinished === 'function') params.onFinished();
    setFinished(params);
  }

  return (
    <View style={[styles.screen, { backgroundColor: color }]}>
      {pictures && (
        <View style={styles.ground}>
          <Drawing viewBox="0 0 375 260" body={pictures.ground} />
        </View>
      )}
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.top}>
          {isFinish ? (
            <DoneAnimation />
          ) : (
            page && <IconDisc icon={page.icon} size={96} iconSize={56} color="white" ground="gray10" />
          )}
        </View>
        {page && pictures && (
          <View style={styles.card}>
            <View style={styles.picture}>
              <Drawing viewBox="0 0 32 32" body={pictures.card} />
            </View>
            <Title2TextV2 role="heading" style={styles.text}>
              {page.headline}
            </Title2TextV2>
            <BodyTextV2 color="gray70" style={styles.text}>
              {page.text}
            </BodyTextV2>
          </View>
        )}
        <Button disabled={isFinish} style={[styles.button, isFinish && styles.finished]} onPress={finish}>
          {isFinish && <SmallDoneAnimation />}
          <Title2TextV2 color={isFinish ? 'white' : 'gray'} accessibilityLiveRegion="polite">
            {isFinish ? '恭喜你变得更健康' : page?.done}
          </Title2TextV2>
        </Button>
      </ScrollView>
    </View>
  );
}

export default Action;

/**
 * The ground has the proportions of its 375 × 260 view box, so the drawing fills the full width.
 * In top, 144 high, the icon of 96 leaves 24 above and below, while the animation of 200 reaches
 * 28 beyond each edge.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  ground: { position: 'absolute', bottom: 0, left: 0, width: '100%', aspectRatio: 375 / 260 },
  content: { flexGrow: 1, justifyContent: 'space-between', gap: 24, padding: 24 },
  // The animation is higher, and reaches into the space around: so the card stays in its place.
  top: { alignItems: 'center', justifyContent: 'center', height: 144 },
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 193,
    padding: 24,
    borderRadius: 20,
    backgroundColor: 'white',
  },
  picture: { width: 72, height: 72 },
  text: { textAlign: 'center' },
  button: {
    flexDirection: 'row',
    gap: 8,
    minHeight: 48,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderRadius: 24,
    backgroundColor: 'white',
  },
  finished: { backgroundColor: '#4BC3BB' },
});

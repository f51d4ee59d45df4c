/*
 * Shows the sections that `chosenContent` picks for an action, scrolling over a soft glow, with
 * one button below to confirm them. A press goes to `report`, which marks the action as done at
 * once, so that `isDone` disables the button while the request runs. The screen closes only if
 * `report` yields true; after a failure it stays, and the button can be pressed again.
 */
import { useId } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { useTheme } from '../../../../common/components/theme';
import { closeScreen } from '../../../../navigation/closeScreen';
import { NAVIGATION_TOP_AREA_HEIGHT } from '../../../../navigation/headerHeight';
import { useHeaderScroll } from '../../../../navigation/useHeaderScroll';
import { Drawing } from '../../../../platform/views/Drawing';
import { BottomButton } from '../../components/BottomButton';
import { journeyActionScreen, type JourneyActionProps } from '../journeyActionScreen';
import { useActionReport } from '../useActionReport';
import { chosenContent } from './chosenContent';
import { ContentSection } from './ContentSection';

/** Advice to take note of. */
function ContentAction({ navigation, route: { key }, detail, action, ...stores }: JourneyActionProps) {
  const { colors } = useTheme();
  const scroll = useHeaderScroll(navigation);
  const { isDone, report } = useActionReport(detail, stores);

  return (
    <View style={[styles.screen, { backgroundColor: colors.lightGray }]}>
      <Glow />
      <Animated.ScrollView {...scroll} contentContainerStyle={styles.content}>
        {chosenContent(detail, action).map(([id, section]) => (
          <ContentSection key={id} id={id} section={section} />
        ))}
      </Animated.ScrollView>
      <BottomButton title="我知道了" disabled={isDone} onPress={async () => (await report()) && closeScreen(navigation, key)} />
    </View>
  );
}

export default journeyActionScreen(ContentAction);

/**
 * Rendered before the scroll view, so it lies behind the text. Of its 320 points, 120 lie beyond
 * the right edge and 140 above the top, which leaves 200 × 180 in sight.
 */
function Glow() {
  // The circle finds its gradient by id, so each instance needs one of its own.
  const id = useId();
  return (
    <View style={styles.glow}>
      <Drawing
        viewBox="0 0 320 320"
        body={`<radialGradient id="${id}"><stop stop-color="#00DCCA" stop-opacity=".22"/><stop offset="1" stop-color="#00DCCA" stop-opacity="0"/></radialGradient><circle cx="160" cy="160" r="160" fill="url(#${id})"/>`}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden' },
  glow: { position: 'absolute', top: -140, right: -120, width: 320, height: 320 },
  content: { gap: 28, paddingTop: NAVIGATION_TOP_AREA_HEIGHT + 12, paddingHorizontal: 16, paddingBottom: 32 },
});

/*
 * Draws the bed with the plant at its present step, the light of growth and ripeness, and the
 * speech bubble. It holds no state and takes no touches. The chosen picture also tells how high
 * the plant is, and SCALE turns that height into the distance of the bubble from the foot of the
 * plot.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { BodyTextV2 } from '../../common/components/text/typography';
import { useTheme } from '../../common/components/theme';
import { Drawing } from '../../platform/views/Drawing';
import { GrowingLight, GrowingSprigs, RipeShine } from './pictures/animations';
import { emptyPlot, growthSteps, PLANT_VIEW_BOX } from './pictures/plantDrawings';
import { speechBubble } from './pictures/signs';
import type { Plant } from './plants';

/** From the 200 × 240 of the drawings. */
const SCALE = 1.15;
const PLANT_BOTTOM = 116;
/** From the top. */
const HARVEST_BOTTOM = 120;

interface PlantViewProps {
  plant: Plant | null;
  bubbleText: string | null;
  /** It has just come to the next step. */
  isGrowing: boolean;
}

/** What stands in the bed, and what it says. */
export const PlantView = observer(function PlantView({ plant, bubbleText, isGrowing }: PlantViewProps) {
  // The progress is the index, from 0. A plant with more steps than there are pictures keeps the
  // last one, so growthSteps must not be empty.
  const picture = plant ? (growthSteps[plant.progress] ?? growthSteps.at(-1)!) : emptyPlot;
  return (
    <View style={styles.plot} pointerEvents="none">
      {plant?.mature && <RipeShine />}
      <View style={StyleSheet.absoluteFill}>
        <Drawing viewBox={PLANT_VIEW_BOX} body={picture.body} />
      </View>
      {isGrowing && <GrowingLight />}
      {isGrowing && !plant?.mature && <GrowingSprigs />}
      {bubbleText && <Bubble text={bubbleText} above={picture.height * SCALE} />}
    </View>
  );
});

/** Rather over a high plant than over the harvest. */
function Bubble({ text, above }: { text: string; above: number }) {
  const scale = useTheme().bigText ? 1.45 : 1;
  const height = 60 * scale;
  // Counted from the foot of the plot, as bottom is. In a window 500 high with normal text it is
  // 500 - 116 - 120 - 60 = 204, so over a picture of 240, which is 276 after scaling, the bubble
  // comes down to 204.
  const room = useWindowDimensions().height - PLANT_BOTTOM - HARVEST_BOTTOM - height;
  return (
    <View accessibilityLiveRegion="polite" style={[styles.bubble, { bottom: Math.min(above, room), width: 176 * scale, height }]}>
      <View style={StyleSheet.absoluteFill}>
        <Drawing viewBox="0 0 176 60" body={speechBubble} />
      </View>
      <BodyTextV2 style={styles.text}>{text}</BodyTextV2>
    </View>
  );
}

const styles = StyleSheet.create({
  plot: { position: 'absolute', bottom: PLANT_BOTTOM, alignSelf: 'center', width: 200 * SCALE, height: 240 * SCALE },
  // The lower 8 of its 60 are the tip.
  bubble: { position: 'absolute', alignSelf: 'center', justifyContent: 'center', paddingHorizontal: 12, paddingBottom: 8 },
  text: { textAlign: 'center' },
});

/*
 * Shows a wrapping row of nutrients, each with its count on a round badge and its name below. The
 * badge is teal once the count is above zero and pale white when it is 0 or missing. Both badges
 * are drawn ahead as strings, so rendering just chooses between them.
 */
import { StyleSheet, View } from 'react-native';

import { CaptionTextV2, Title2Text } from '../../../../common/components/text/typography';
import { Drawing } from '../../../../platform/views/Drawing';
import { Headline } from './Headline';
import type { ReportProps } from './JourneyCard';

/**
 * The outline and the small leaf are stronger than the disc by fixed factors: an opacity of 0.3
 * gives 0.75 and 0.9, one of 0.12 gives 0.3 and 0.36. Above a third the leaf would pass 1, where
 * SVG cuts it off.
 */
const leaf = (color: string, opacity: number) =>
  `<circle cx="23" cy="23" r="21" fill="${color}" fill-opacity="${opacity}"/><path d="M23 3c11 0 20 9 20 20S34 43 23 43 3 34 3 23 12 3 23 3z" fill="none" stroke="${color}" stroke-opacity="${2.5 * opacity}" stroke-width="2"/>
<path d="M30 6c5-5 10-5 14-4 0 6-3 11-9 12-4 .5-7-4-5-8z" fill="${color}" fill-opacity="${3 * opacity}"/>`;
const pictures = { hit: leaf('#00dcca', 0.3), miss: leaf('#fff', 0.12) };

/** How often the person has had each of the nutrients. */
export const PreciseNutritionCard = ({ report: { subtitle, fact_hits = [] } }: ReportProps) => (
  <View style={styles.content}>
    <Headline title={subtitle} />
    <View style={styles.row}>
      {fact_hits.map(({ id, name, value }, place) => (
        <View key={id ?? place} style={styles.item}>
          <View style={styles.picture}>
            <View style={StyleSheet.absoluteFill}>
              <Drawing viewBox="0 0 46 46" body={value ? pictures.hit : pictures.miss} />
            </View>
            <Title2Text color="white">{value}</Title2Text>
          </View>
          <CaptionTextV2 color="white50">{name}</CaptionTextV2>
        </View>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  content: { flex: 1, justifyContent: 'space-evenly', gap: 12 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  item: { alignItems: 'center', gap: 4, minWidth: 46 },
  picture: { alignItems: 'center', justifyContent: 'center', width: 46, height: 46 },
});

/*
 * Lays out tags as a wrapping row of chips, each an icon and a name, and hands other view props to
 * the outer view, where the caller's `style` comes last and so wins over the row's own.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';

import { BodyTextV2 } from '../../common/components/text/typography';
import type { HealthTagTerm } from '../ontology/HealthTagTerms';
import { TagIcon } from './TagIcon';

interface HealthTagChipsProps extends ViewProps {
  /**
   * Ids serve as keys, so they must not repeat within one list.
   */
  healthTags?: readonly HealthTagTerm[];
  /**
   * An undefined colour, as from a `LifeRecord` without `tagColor`, becomes gray.
   */
  fontColor?: string;
}

/** The tags of a record in a row. */
export const HealthTagChips = ({ healthTags = [], fontColor = 'gray', style, ...props }: HealthTagChipsProps) => (
  <View {...props} style={[styles.row, style]}>
    {healthTags.map(({ id, name, tagImgId }) => (
      <View key={id} style={styles.chip}>
        <TagIcon tag={tagImgId} size={20} highlight />
        <BodyTextV2 color={fontColor}>{name}</BodyTextV2>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexShrink: 1, flexWrap: 'wrap', alignItems: 'center', columnGap: 12, rowGap: 8 },
  chip: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});

/*
 * Draws a grid of health tags as checkboxes and keeps no choice of its own. The ids in
 * `selectedTagIds` decide which cells are highlighted, and a press only hands an id to `onChoice`,
 * so a cell changes once the parent passes a new list.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';

import { Button } from '../../common/components/controls/Button';
import { DeviceWidth } from '../../common/components/edges/deviceSize';
import { BodyTextV2 } from '../../common/components/text/typography';
import { useTheme } from '../../common/components/theme';
import type { HealthTagTerm } from '../ontology/HealthTagTerms';
import { TagIcon } from './TagIcon';

interface TagsViewProps extends ViewProps {
  data?: readonly HealthTagTerm[];
  selectedTagIds?: readonly string[];
  /**
   * Gets the id of a tag that is already selected too, so the caller decides whether such a press
   * removes it.
   */
  onChoice: (id: string) => void;
}

/** Tags to choose from, five in a row. */
export function TagsView({ data = [], selectedTagIds = [], onChoice, style, ...props }: TagsViewProps) {
  const { colors } = useTheme();
  return (
    <View {...props} style={[styles.grid, { backgroundColor: colors.lightGray }, style]}>
      {data.map(({ id, name, tagImgId }) => {
        const isSelected = selectedTagIds.includes(id);
        return (
          <Button key={id} role="checkbox" aria-checked={isSelected} style={styles.cell} onPress={() => onChoice(id)}>
            <TagIcon tag={tagImgId} size={40} imageSize={32} highlight={isSelected} />
            <BodyTextV2 color={isSelected ? 'main' : 'gray'} style={styles.name}>
              {name}
            </BodyTextV2>
          </Button>
        );
      })}
    </View>
  );
}

/**
 * The 40 taken off `DeviceWidth` is the grid's padding of 20 on both sides: at a width of 390 a
 * cell gets 350 / 5 = 70.
 */
const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'flex-start',
    minHeight: 176,
    paddingVertical: 8,
    paddingHorizontal: 20,
  },
  cell: { justifyContent: 'flex-start', width: (DeviceWidth - 40) / 5, minHeight: 80, paddingTop: 8 },
  name: { marginTop: 4, textAlign: 'center' },
});

/*
 * Lays the items of one entry out as cells, each with a figure above its title, and draws
 * hairlines between them. The number of items decides both the cell widths and which cells carry a
 * line.
 */
import { StyleSheet, View } from 'react-native';

import { BodyTextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import { Figure } from './Figure';
import { itemsOf, type MonitorEntry } from './monitorReport';

/** Two or three figures side by side, or more of them in two columns. */
export function SummaryGrid({ entry }: { entry: MonitorEntry }) {
  const { colors } = useTheme();
  const items = itemsOf(entry);
  // A grid needs at least two figures; for none or one it draws nothing.
  if (items.length < 2) return null;

  const isOneRow = items.length <= 3;
  // Lines belong between cells, not around them. Three items are each a third wide, with right
  // borders on the first two. Four items are half as wide as the grid, with right borders on
  // indexes 0 and 2 and bottom borders on 0 and 1.
  const line = (isDrawn: boolean) => (isDrawn ? StyleSheet.hairlineWidth : 0);
  return (
    <View style={styles.grid}>
      {items.map((item, index) => (
        <View
          key={index}
          style={[
            styles.cell,
            {
              width: isOneRow ? `${100 / items.length}%` : '50%',
              borderColor: colors.lineGray,
              borderRightWidth: line(isOneRow ? index < items.length - 1 : index % 2 === 0),
              borderBottomWidth: line(!isOneRow && index < items.length - 2),
            },
          ]}
        >
          <Figure item={item} style={styles.figure} />
          <BodyTextV2 color="gray70" style={styles.title}>
            {item.title}
          </BodyTextV2>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 12 },
  cell: { alignItems: 'center', gap: 4, paddingVertical: 16, paddingHorizontal: 8 },
  // All the width, since letters are a little wider in the shared picture, and would wrap.
  figure: { alignSelf: 'stretch', justifyContent: 'center' },
  title: { textAlign: 'center' },
});

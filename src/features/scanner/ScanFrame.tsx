/*
 * Lays a shaded mask over its parent, with a clear square in the middle for the code. Three rows
 * make the mask: shade, a middle row as high as the square, and shade again with the caption. The
 * square holds the moving `ScanLine` and four corner marks, and touches pass through the whole of
 * it.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Footnote1TextV2 } from '../../common/components/text/typography';
import { useTheme } from '../../common/components/theme';
import { ScanLine } from './ScanLine';

const PART_OF_WIDTH = 0.677;

const corners = [
  { top: 0, left: 0, borderTopWidth: 3, borderLeftWidth: 3 },
  { top: 0, right: 0, borderTopWidth: 3, borderRightWidth: 3 },
  { bottom: 0, left: 0, borderBottomWidth: 3, borderLeftWidth: 3 },
  { bottom: 0, right: 0, borderBottomWidth: 3, borderRightWidth: 3 },
];

/** Darkens all but the square that the code belongs in. */
export function ScanFrame() {
  const { colors } = useTheme();
  const { width } = useWindowDimensions();
  // Halving before rounding down makes the side an even number. At a width of 390, 195 * 0.677 is
  // 132.015, so the side is 264 and each shade beside it is 63 wide.
  const side = 2 * Math.floor((width / 2) * PART_OF_WIDTH);
  const shade = { flex: 1, backgroundColor: colors.gray35 };

  return (
    <View pointerEvents="none" style={StyleSheet.absoluteFill}>
      <View style={shade} />
      <View style={[styles.middle, { height: side }]}>
        <View style={shade} />
        <View style={{ width: side }}>
          <ScanLine side={side} />
          {corners.map((corner, index) => (
            <View key={index} style={[styles.corner, corner, { borderColor: colors.main }]} />
          ))}
        </View>
        <View style={shade} />
      </View>
      <View style={[shade, styles.below]}>
        <Footnote1TextV2 color="white" style={styles.caption}>
          将二维码放入框内，即可自动扫描
        </Footnote1TextV2>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { flexDirection: 'row' },
  corner: { position: 'absolute', width: 16, height: 16 },
  below: { paddingTop: 16, paddingHorizontal: 16 },
  caption: { textAlign: 'center' },
});

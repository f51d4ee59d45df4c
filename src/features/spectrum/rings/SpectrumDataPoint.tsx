import { Pressable, StyleSheet, View } from 'react-native';

import { Title4Text } from '../../../common/components/text/typography';
import { UnScaleText } from '../../../common/components/text/UnScaleText';
import { RightSideView, TurningView, type Rotation } from '../../../platform/views/Rotation';
import { colorsOfLevel, heardAs } from '../levels';
import { NAME_ROOM } from '../sizes';
import type { PlacedItem } from './placeItems';

interface SpectrumDataPointProps {
  place: PlacedItem;
  rotation: Rotation;
  scale: number;
  /** The diameter of the circle with the first letter. */
  size: number;
  /** How far from the right the name shows, in degrees: nearer to the top it would cover the next one. */
  reach: number;
  onPress: () => void;
}

/** The name of an item. It stays upright while its ring turns, and shows where no other is in its way. */
export function SpectrumDataPoint({
  place: { item, angle, x, y },
  rotation,
  scale,
  size,
  reach,
  onPress,
}: SpectrumDataPointProps) {
  const { name = '', level } = item;
  const color = colorsOfLevel(level).mainColor;
  const circle = { width: size, height: size, backgroundColor: color };
  return (
    <View style={[styles.point, { left: x - size / 2, top: y - size / 2, transform: [{ scale }] }]}>
      <TurningView rotation={rotation} upright style={[styles.upright, { width: size, height: size }]}>
        <View style={[styles.circle, circle]}>
          <UnScaleText aria-hidden style={[styles.letter, { lineHeight: size }]}>
            {[...name][0]}
          </UnScaleText>
        </View>
        <RightSideView rotation={rotation} angle={angle} reach={reach} style={styles.place}>
          <Pressable
            role="button"
            aria-label={heardAs(name, level)}
            style={({ pressed }) => [styles.name, { borderColor: color, opacity: pressed ? 0.5 : 1 }]}
            onPress={onPress}
          >
            <Title4Text color={color} numberOfLines={1}>
              {name}
            </Title4Text>
          </Pressable>
        </RightSideView>
      </TurningView>
    </View>
  );
}

const styles = StyleSheet.create({
  point: { position: 'absolute', pointerEvents: 'box-none' },
  upright: { pointerEvents: 'box-none' },
  circle: { borderRadius: 15, alignItems: 'center', pointerEvents: 'none' },
  letter: { fontSize: 12, fontWeight: 'bold', color: 'white' },
  /** The phone gives no more room than there is around it, unless it is told. */
  place: { position: 'absolute', left: 42, top: -4, width: NAME_ROOM, flexDirection: 'row', pointerEvents: 'box-none' },
  name: {
    flexShrink: 1,
    height: 32,
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 17,
    backgroundColor: '#131313',
  },
});

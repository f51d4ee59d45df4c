/*
 * Shows the show types as a bar of tabs in which a block slides behind the chosen one. The parent
 * owns the choice: a tap only reports the type's index, and the new typeIndex that comes back
 * starts the movement. BarMotion keeps the moving positions and opacities, while the render sets
 * the areas that can be pressed.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { Icon } from '../../../common/components/icons/Icon';
import { UnScaleText } from '../../../common/components/text/UnScaleText';
import { useTheme } from '../../../common/components/theme';
import { MovingView } from '../../../platform/views/Motion';
import type { ShownType } from '../showTypes';
import { RING_WIDTH } from '../sizes';
import { BarMotion } from './BarMotion';
import { ENTRY_WIDTH, gapInBar, NAME_WIDTH, SIDE } from './placesInBar';

interface SpectrumTypeBarProps {
  bigText: boolean;
  showTypeList: readonly ShownType[];
  typeIndex: number;
  /** Is given the show type that was tapped. */
  selectTypeCallBack: (typeIndex: number) => void;
}

/** What to see of the spectrum. The chosen entry shows its name. */
export function SpectrumTypeBar({ bigText, showTypeList, typeIndex, selectTypeCallBack }: SpectrumTypeBarProps) {
  const { colors } = useTheme();
  // typeIndex is matched with the index of a type, which need not be its position in the list. The
  // motion and the layout work with the position.
  const chosen = showTypeList.findIndex(({ index }) => index === typeIndex);
  // Made once and kept across renders, so that glides go on from where the parts are. It has as
  // many entries as the list had at first, so the list must not grow while the bar is mounted.
  const [motion] = useState(() => new BarMotion(showTypeList.length, chosen));
  // The first run does nothing, since the motion was built with this same choice.
  useEffect(() => motion.choose(chosen), [motion, chosen]);
  // Taps between two entries belong to the nearer one.
  const margin = gapInBar(showTypeList.length, chosen, RING_WIDTH) / 2;

  return (
    <View accessibilityRole="tablist" style={[styles.bar, { backgroundColor: colors.white10 }]}>
      <MovingView motion={motion.block} style={[styles.block, { backgroundColor: colors.white10 }]} />
      {showTypeList.map(({ index, icon, name }, place) => {
        const moving = motion.entries[place]!;
        // The area reaches half a gap beyond the entry on both sides. With a gap of 12 it starts 6
        // further left, and the padding pushes the icon 6 back, so it stays where the motion puts
        // it.
        const width = ENTRY_WIDTH + (place === chosen ? NAME_WIDTH : 0) + 2 * margin;
        return (
          <MovingView key={index} motion={moving.place} style={styles.entry}>
            <Pressable
              accessibilityRole="tab"
              aria-selected={place === chosen}
              aria-label={name}
              style={[styles.press, { width, marginLeft: -margin, paddingLeft: margin + SIDE }]}
              onPress={() => selectTypeCallBack(index)}
            >
              <MovingView motion={moving.icon}>
                <Icon icon={icon!} size={16} color="white" />
              </MovingView>
              <MovingView motion={moving.name} style={styles.name}>
                <UnScaleText numberOfLines={1} style={[styles.text, { fontSize: bigText ? 16 : 14 }]}>
                  {name}
                </UnScaleText>
              </MovingView>
            </Pressable>
          </MovingView>
        );
      })}
    </View>
  );
}

/**
 * The name lies outside the layout, 6 to the right of the 16 wide icon, so it can fade without
 * shifting anything. The block's 4 above and 32 of height leave 4 below in the bar of 40.
 */
const styles = StyleSheet.create({
  bar: { alignSelf: 'center', width: RING_WIDTH, height: 40, borderRadius: 20, zIndex: 10 },
  block: { position: 'absolute', top: 4, left: 0, width: 68, height: 32, borderRadius: 16 },
  entry: { position: 'absolute', top: 0, left: 0 },
  press: { justifyContent: 'center', height: 40 },
  name: { position: 'absolute', marginLeft: 16 + 6, width: 32, pointerEvents: 'none' },
  text: { fontWeight: '500', color: 'white' },
});

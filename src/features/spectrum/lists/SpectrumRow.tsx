/*
 * Draws one item of the spectrum as a row that can be pressed, with its name on the left and its
 * reading on the right. readingOf picks the text and the unit, and the level gives the colour and
 * the words for a missing reading. Whether the text holds a digit decides both its type style and
 * where the unit goes.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { BodyTextV2, DataText, Footnote1TextV2, HeadTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { colorsOfLevel, heardAs, textWithoutValue } from '../levels';
import { BlurCircle } from '../shared/BlurCircle';
import type { SpectrumItem } from '../spectrumData';
import { readingOf } from './listing';

interface SpectrumRowProps {
  item: SpectrumItem;
  category: string;
  isFollowed: boolean;
  onPress: () => void;
}

export function SpectrumRow({ item, category, isFollowed, onPress }: SpectrumRowProps) {
  const { colors } = useTheme();
  const { name, level } = item;
  const { mainColor } = colorsOfLevel(level);
  // For a risk the text is its verdict, unless the value is exactly 0. For other categories it is
  // the value, and the verdict only steps in when there is none.
  const { text, unit, isNumber } = readingOf(item, category);
  const MainText = isNumber ? DataText : BodyTextV2;
  // A number leaves its unit to the line beside the name, so 5.2 shows as '5.2'. Words and signs
  // carry it along: '+' becomes '+ 阳性'. With no text at all the level speaks, such as '数据过期' for
  // 'expired'.
  const shown = `${text || textWithoutValue(level)}${text && !isNumber && unit ? ` ${unit}` : ''}`;
  return (
    <Button style={styles.row} onPress={onPress}>
      <BlurCircle color={mainColor} />
      <View style={styles.left}>
        <HeadTextV2 color="white" numberOfLines={1}>
          {name}
        </HeadTextV2>
        {isNumber && unit && <Footnote1TextV2 color="white50">{`单位：${unit}`}</Footnote1TextV2>}
        {isFollowed && (
          <View style={[styles.badge, { borderColor: colors.white30 }]}>
            <Footnote1TextV2 color="white75">已关注</Footnote1TextV2>
          </View>
        )}
      </View>
      <MainText accessibilityLabel={heardAs(shown, level)} color={mainColor} numberOfLines={1} style={styles.value}>
        {shown}
      </MainText>
      <Icon icon={IconNames.FORWARD} size={16} color="white50" />
    </Button>
  );
}

/**
 * The reading does not shrink but stops at half the row, and the left part takes what remains.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 64, paddingVertical: 10, paddingHorizontal: 16 },
  // What does not fit beside the name goes below it.
  left: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, rowGap: 2 },
  badge: { paddingHorizontal: 6, borderWidth: 1, borderRadius: 4 },
  value: { flexShrink: 0, maxWidth: '50%', marginRight: -4 },
});

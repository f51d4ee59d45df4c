/*
 * Draws one recommended disease as a button that leads to its detail page. The name comes from the
 * caller, while the sign, the subtitle and the advice are looked up in SickListInfo by id. An id
 * without an entry still gives a card with its name, but a disabled one.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { BodyTextV2, Footnote2TextV2, Title1TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import type { Navigation } from '../../../navigation/routeTypes';
import { SickListInfo } from './sickList';
import { SicknessSign } from './SicknessSign';

interface SicknessCardProps {
  data: { id: string; name?: string };
  /** For this person above all. */
  isSpecified?: boolean;
  /**
   * Used when the card is pressed, to hand the id on as sick_id; the detail page then does its own
   * lookup.
   */
  navigation: Navigation;
}

/** A disease to look for. One of which the app knows nothing leads nowhere. */
export function SicknessCard({ data: { id, name }, isSpecified, navigation }: SicknessCardProps) {
  const { colors } = useTheme();
  // Undefined for an unknown id, hence the optional chaining below and the test before the sign is
  // drawn.
  const info = SickListInfo.get(id);
  return (
    <Button
      disabled={!info}
      activeOpacity={0.7}
      style={[styles.card, { backgroundColor: colors.white10 }, isSpecified && { borderColor: colors.green }]}
      onPress={() => navigation.navigate('SicknessDetailScreen', { sick_id: id })}
    >
      {info && (
        <View style={styles.sign}>
          <SicknessSign name={info.img} size={120} />
        </View>
      )}
      <Title1TextV2 color="white" style={isSpecified && styles.besideTab}>
        {name}
      </Title1TextV2>
      <BodyTextV2 color="white50">{info?.subTitle}</BodyTextV2>
      <BodyTextV2 color="white50">{info?.reason}</BodyTextV2>
      {isSpecified && (
        <View style={[styles.tab, { backgroundColor: colors.green }]}>
          <Footnote2TextV2 color="dark">推荐</Footnote2TextV2>
        </View>
      )}
    </Button>
  );
}

/**
 * The border is 2 wide on every card and merely transparent by default, so the green one of a
 * specified card does not shift its content. The sign hangs 12 over the right edge and 16 over the
 * bottom, and overflow cuts it off there. besideTab keeps a long name from running under the tab.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'flex-start',
    justifyContent: 'flex-start',
    gap: 4,
    minHeight: 120,
    padding: 20,
    borderWidth: 2,
    borderColor: 'transparent',
    borderRadius: 16,
    overflow: 'hidden',
  },
  sign: { position: 'absolute', right: -12, bottom: -16 },
  besideTab: { paddingRight: 56 },
  tab: {
    position: 'absolute',
    top: 20,
    right: 0,
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderTopLeftRadius: 12,
    borderBottomLeftRadius: 12,
  },
});

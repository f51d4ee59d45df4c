/*
 * Shows a small chip whose label and plus sign follow from whether the id is among the attentions
 * of headLineManager. The chip holds no state of its own: a tap asks the manager to add or remove
 * the id, and the look changes with the manager's list.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { Footnote1TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';

interface FollowChipProps {
  /** Of an index or a risk. */
  id: string;
}

/** Says whether the person keeps an eye on something, and changes it. */
export const FollowChip = withAppContext(['headLineManager'])(function FollowChip({
  headLineManager,
  id,
}: FollowChipProps & FromAppContext<'headLineManager'>) {
  const { colors } = useTheme();
  const isFollowed = headLineManager.attentions.includes(id);
  // Decides by what was last drawn, so a tap does the opposite of what the label says.
  const toggleFocus = () => (isFollowed ? headLineManager.removeAttentionFacts(id) : headLineManager.addAttentionFacts(id));
  return (
    <Button style={styles.target} onPress={() => void toggleFocus()}>
      <View style={[styles.chip, { borderColor: colors.gray }]}>
        {!isFollowed && <Icon icon={IconNames.PLUS} size={10} />}
        <Footnote1TextV2>{isFollowed ? '已关注' : ' 关注'}</Footnote1TextV2>
      </View>
    </Button>
  );
});

/**
 * The chip looks 26 high, but the area to tap is at least 44.
 */
const styles = StyleSheet.create({
  target: { minHeight: 44 },
  chip: { flexDirection: 'row', alignItems: 'center', minHeight: 26, paddingHorizontal: 10, borderWidth: 1, borderRadius: 13 },
});

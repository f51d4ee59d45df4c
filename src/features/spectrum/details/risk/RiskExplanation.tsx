/*
 * Shows one risk's name and description in a notice dialog, and hands the props it does not use
 * itself, visibility and closing, straight on to NoticeModal.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { NoticeModal } from '../../../../common/components/dialogs/NoticeModal';
import { BodyTextV2, Title2TextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import { RiskExplained } from '../../../../common/img/scenes/RiskExplained';
import type { Risk } from './risk';

interface RiskExplanationProps {
  risk: Risk;
  isVisible: boolean;
  onClose: () => void;
}

export function RiskExplanation({ risk: { name, desc }, ...modal }: RiskExplanationProps) {
  const { colors } = useTheme();
  // The box follows the window, so it keeps up with rotation: a window 375 wide gives a box of
  // 311. Because of this the width is set at render and not in the static styles.
  const width = useWindowDimensions().width - 64;
  return (
    <NoticeModal
      {...modal}
      footText="我知道了"
      componentStyle={[styles.box, { width }]}
      footerStyle={{ borderTopWidth: 0.5, borderColor: colors.lineGray }}
    >
      <RiskExplained />
      <View style={styles.text}>
        <Title2TextV2 accessibilityRole="header">{name}</Title2TextV2>
        <BodyTextV2 color="gray70">{desc}</BodyTextV2>
      </View>
    </NoticeModal>
  );
}

const styles = StyleSheet.create({ box: { borderRadius: 8, backgroundColor: 'white' }, text: { gap: 12, padding: 20 } });

/*
 * Puts a second question over the screen before a report is assigned to the user. It keeps no
 * state: the parent decides through isOpen whether it shows, and has to close it after an answer.
 * Both buttons report through onAnswer, while a request of the layer to close goes to onClose and
 * gives no answer. The dimmed ground comes before the card, so the card lies on top of it.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { TapsAround } from '../../../common/components/gestures/TapsAround';
import { Title1TextV2, Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { ModalLayer } from '../../../platform/views/ModalLayer';
import { ReportGround } from './ReportGround';

interface ReportClaimDialogProps {
  isOpen: boolean;
  /**
   * Gets false for a no, which is an answer too and differs from closing.
   */
  onAnswer: (isMine: boolean) => void;
  /** Leaves the question open. */
  onClose: () => void;
}

/** Asks once more, since a report under the wrong name would mislead two people. */
export function ReportClaimDialog({ isOpen, onAnswer, onClose }: ReportClaimDialogProps) {
  // Colors of the theme are known only while rendering, so they are set inline beside the fixed
  // styles.
  const { colors } = useTheme();
  return (
    <ModalLayer visible={isOpen} animationType="fade" onRequestClose={onClose}>
      <View style={styles.layer}>
        <TapsAround style={{ backgroundColor: colors.gray50 }} />
        <ReportGround style={styles.card}>
          <Title1TextV2 accessibilityRole="header" style={styles.question}>
            这是您的体检报告吗
          </Title1TextV2>
          <View style={styles.answers}>
            <Button style={[styles.answer, styles.no]} onPress={() => onAnswer(false)}>
              <Title3TextV2 color="gray70" style={styles.plain}>
                不是我的
              </Title3TextV2>
            </Button>
            <Button style={[styles.answer, { backgroundColor: colors.main }]} onPress={() => onAnswer(true)}>
              <Title3TextV2 color="white" style={styles.bold}>
                是我的
              </Title3TextV2>
            </Button>
          </View>
        </ReportGround>
      </View>
    </ModalLayer>
  );
}

/**
 * In a window 360 wide the padding leaves 312 for the card; from 388 on, it stops growing at 340.
 */
const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  card: { width: '100%', maxWidth: 340, gap: 40, padding: 24 },
  question: { marginTop: 12, marginRight: 72 },
  answers: { flexDirection: 'row', gap: 12 },
  answer: { flex: 1, minHeight: 48, borderRadius: 24 },
  no: { backgroundColor: 'white' },
  plain: { fontWeight: 'normal' },
  bold: { fontWeight: 'bold' },
});

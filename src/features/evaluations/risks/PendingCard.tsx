/*
 * Explains a missing result and, where answers would help, leads to the questionnaire. The caller
 * chooses the texts, while the grade decides about the animation and the button. `IS_COMPUTED`
 * brings the rings and `WAITS_FOR_ANSWERS` the button, so the two never appear together.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { BodyTextV2, Title2TextV2, Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import type { Navigation } from '../../../navigation/routeTypes';
import type { ChannelForm } from '../ChannelForm';
import { Computing } from './Computing';
import { IS_COMPUTED, WAITS_FOR_ANSWERS } from './riskKinds';

interface PendingCardProps {
  /** None: no card. */
  texts?: { title: string; explanation: string };
  /**
   * Only the two negative marks from `riskKinds` have an effect here; with any other grade the
   * card shows just its texts.
   */
  grade?: number;
  /** Whether the answers to the questions would help. */
  asks: boolean;
  /** The questions that wait. */
  formData?: ChannelForm;
  navigation: Navigation;
}

/** Why there is no result, and what somebody can do about it. */
export function PendingCard({ texts, grade, asks, formData, navigation }: PendingCardProps) {
  // Stays above the early return, as hooks must run on each render.
  const { colors } = useTheme();
  if (!texts) return null;
  return (
    <View style={styles.card}>
      {grade === IS_COMPUTED && (
        <View style={styles.animation}>
          <Computing size={108} color={colors.indexGround} />
        </View>
      )}
      <Title2TextV2>{texts.title}</Title2TextV2>
      <BodyTextV2 color="gray35" style={styles.explanation}>
        {texts.explanation}
      </BodyTextV2>
      {asks && grade === WAITS_FOR_ANSWERS && formData && (
        <Button
          style={[styles.button, { backgroundColor: colors.indexGround }]}
          onPress={() => navigation.navigate('Questionnaire', { formData })}
        >
          <Title3TextV2 color="white">立即补充健康信息</Title3TextV2>
        </Button>
      )}
    </View>
  );
}

/**
 * The animation's box is 56 high although the drawing measures 108. The surplus spills over evenly
 * above and below, and the title moves up closer to the drop.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 8, padding: 24, borderRadius: 20, backgroundColor: 'white' },
  // The rings reach beyond it.
  animation: { alignItems: 'center', justifyContent: 'center', height: 56, marginBottom: 16 },
  explanation: { textAlign: 'center' },
  button: { alignSelf: 'stretch', minHeight: 48, marginTop: 16, paddingVertical: 8, borderRadius: 24 },
});

/*
 * Draws a sign on a white disc with its label below, all of it one pressable button. A press is
 * first put to useSecondTap and reaches onPress only when that says no.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { useSecondTap } from '../../common/components/hooks/useSecondTap';
import { Title4TextV2 } from '../../common/components/text/typography';
import { useTheme } from '../../common/components/theme';
import { elevation } from '../../platform/elevation';
import { Drawing } from '../../platform/views/Drawing';
import { SIGN_VIEW_BOX } from './pictures/signs';

interface SignButtonProps {
  /**
   * The body of a drawing, which has to be made for SIGN_VIEW_BOX.
   */
  sign: string;
  /**
   * No accessibilityLabel is given, so this text is also what a screen reader announces.
   */
  label: string;
  onPress: () => void;
}

/** Each lies where another one was before, which a double tap was meant for. */
export function SignButton({ sign, label, onPress }: SignButtonProps) {
  const { colors } = useTheme();
  const isSecondTap = useSecondTap();
  return (
    <Pressable accessibilityRole="button" style={styles.button} onPress={() => isSecondTap() || onPress()}>
      <View style={[styles.disc, elevation(4), { backgroundColor: colors.white }]}>
        <View style={styles.sign}>
          <Drawing viewBox={SIGN_VIEW_BOX} body={sign} />
        </View>
      </View>
      <View style={[styles.label, { backgroundColor: colors.white }]}>
        <Title4TextV2>{label}</Title4TextV2>
      </View>
    </Pressable>
  );
}

/**
 * The radius of 34 is half of 68, which makes the disc round, and the negative margin pulls the
 * label 8 over its lower edge.
 */
const styles = StyleSheet.create({
  button: { alignItems: 'center', minWidth: 72 },
  disc: { width: 68, height: 68, borderRadius: 34, alignItems: 'center', justifyContent: 'center' },
  sign: { width: 46, height: 46 },
  label: { marginTop: -8, paddingHorizontal: 10, paddingVertical: 2, borderRadius: 16 },
});

import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { BigDataInput, BodyTextV2 } from '../../common/components/text/typography';
import { useTheme } from '../../common/components/theme';

interface ReadingNumberInputProps extends ComponentProps<typeof BigDataInput> {
  accessibilityLabel: string;
  /** What is wrong with the number. */
  hint: string;
}

/** A large number to type in. */
export function ReadingNumberInput({ hint, ...props }: ReadingNumberInputProps) {
  const { colors } = useTheme();
  return (
    <View style={styles.field}>
      <BigDataInput
        isNumber
        inputMode="numeric"
        {...props}
        color={hint ? 'alert' : 'gray'}
        style={[styles.input, { borderBottomColor: hint ? colors.alert : colors.lineGray }]}
      />
      <BodyTextV2 accessibilityLiveRegion="polite" color="alert" style={styles.hint}>
        {hint}
      </BodyTextV2>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { flex: 1 },
  input: { width: '100%', height: 56, borderBottomWidth: 1, textAlign: 'center' },
  hint: { minHeight: 20, marginTop: 4, textAlign: 'center' },
});

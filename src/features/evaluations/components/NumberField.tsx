import { useEffect, useRef, type ComponentProps } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';

import { BigDataInput, HeadTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';

interface NumberFieldProps extends Omit<ComponentProps<typeof BigDataInput>, 'ref' | 'style' | 'inputMode'> {
  unit?: string;
  /** Whether the person can type at once. A screen that still slides in would jump to the field. */
  hasFocus: boolean;
}

/** Takes a number as the answer to a question. */
export function NumberField({ unit, hasFocus, ...props }: NumberFieldProps) {
  const { colors } = useTheme();
  const input = useRef<TextInput>(null);
  useEffect(() => {
    if (hasFocus) input.current?.focus();
  }, [hasFocus]);

  return (
    <View style={[styles.field, { borderColor: colors.lineGray }]}>
      <BigDataInput {...props} ref={input} isNumber inputMode="decimal" style={styles.input} />
      <HeadTextV2 color="gray70">{unit}</HeadTextV2>
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: 80,
    paddingHorizontal: 20,
    borderWidth: 1,
    borderRadius: 16,
    backgroundColor: 'white',
  },
  input: { flex: 1, minWidth: 0 },
});

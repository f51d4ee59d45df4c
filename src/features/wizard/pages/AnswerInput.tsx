import { useState, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { BodyInput, BodyText } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { Question } from './Question';

interface AnswerInputProps extends ComponentProps<typeof BodyInput> {
  label: string;
  value: string;
  unit?: string;
  /** What is wrong with the value. */
  hint?: string;
  bigText: boolean;
}

export function AnswerInput({ label, value, unit, hint, bigText, onBlur, ...props }: AnswerInputProps) {
  const { colors } = useTheme();
  const [focused, setFocused] = useState(false);
  const size = { fontSize: bigText ? 20 : 16 };
  return (
    <Question label={label}>
      <View style={[styles.field, { borderBottomColor: focused ? 'black' : colors.lineGray }]}>
        <BodyInput
          accessibilityLabel={label}
          placeholderTextColor="rgba(0,0,0,0.3)"
          returnKeyType="done"
          {...props}
          value={value}
          style={[styles.input, size]}
          onFocus={() => setFocused(true)}
          onBlur={(event) => {
            setFocused(false);
            onBlur?.(event);
          }}
        />
        <BodyText accessibilityLiveRegion="polite" color="alert" style={size}>
          {hint}
        </BodyText>
        {unit && value !== '' && (
          <BodyText color="gray50" style={size}>
            {unit}
          </BodyText>
        )}
      </View>
    </Question>
  );
}

const styles = StyleSheet.create({
  field: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 52, borderBottomWidth: 1 },
  input: { flex: 1, minWidth: 0, height: 52, color: 'black' },
});

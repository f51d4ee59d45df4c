/*
 * A phone number input with a line beneath it that darkens on focus, and a button that empties it.
 * The number lives in the parent and comes back through `onChange`; the ref and the focus are kept
 * here.
 */
import { useRef, useState } from 'react';
import { Pressable, StyleSheet, View, type TextInput } from 'react-native';

import { PhoneInput } from '../../common/components/controls/PhoneInput';
import { Icon, IconNames } from '../../common/components/icons/Icon';
import { useTheme } from '../../common/components/theme';

interface MobileFieldProps {
  mobile: string;
  onChange: (digits: string) => void;
  onSubmit: () => void;
}

export function MobileField({ mobile, onChange, onSubmit }: MobileFieldProps) {
  const { bigText, colors } = useTheme();
  const input = useRef<TextInput>(null);
  const [focused, setFocused] = useState(false);
  // Used for the number and the placeholder alike, so the size does not jump at the first digit.
  const text = [styles.input, { fontSize: bigText ? 22 : 18 }];

  // Pressing the button can take the focus from the input, so it is given back and typing can go
  // on.
  function clear() {
    onChange('');
    input.current?.focus();
  }

  return (
    <View style={[styles.field, { borderBottomColor: focused ? 'black' : colors.lineGray }]}>
      <PhoneInput
        ref={input}
        mobile={mobile}
        onPhoneInput={onChange}
        onSubmit={onSubmit}
        style={text}
        placeholderStyle={text}
        focus={() => setFocused(true)}
        blur={() => setFocused(false)}
      />
      {mobile !== '' && (
        <Pressable accessibilityRole="button" accessibilityLabel="清空手机号" style={styles.clear} onPress={clear}>
          <Icon icon={IconNames.RESET} size={20} color="gray35" />
        </Pressable>
      )}
    </View>
  );
}

/**
 * The padding makes the 20-wide icon a target of 48, and the negative margin puts the icon itself
 * at the edge of the field.
 */
const styles = StyleSheet.create({
  field: { flexDirection: 'row', alignItems: 'center', height: 56, borderBottomWidth: 1 },
  input: { flex: 1, minWidth: 0, height: 48 },
  clear: { padding: 14, marginRight: -14 },
});

/*
 * Draws the input for a mobile number with a button that empties it. The number itself belongs to
 * the parent: it comes in as mobile, and edits go out through onChange. Only the focus is kept
 * here, to colour the line below.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { PhoneInput } from '../../common/components/controls/PhoneInput';
import { Icon, IconNames } from '../../common/components/Icon';
import { useTheme } from '../../common/components/theme';

interface MobileFieldProps {
  mobile: string;
  /**
   * Also called with an empty string by the reset button, which then disappears because mobile is
   * empty.
   */
  onChange: (digits: string) => void;
}

export function MobileField({ mobile, onChange }: MobileFieldProps) {
  const { bigText, colors } = useTheme();
  const [focused, setFocused] = useState(false);
  // Input and placeholder share this style, so both have the same size, 22 with big text and 18
  // otherwise.
  const text = [styles.input, { fontSize: bigText ? 22 : 18 }];

  return (
    <View style={[styles.field, { borderBottomColor: focused ? 'black' : colors.lineGray }]}>
      <PhoneInput
        mobile={mobile}
        onPhoneInput={onChange}
        style={text}
        placeholderStyle={text}
        focus={() => setFocused(true)}
        blur={() => setFocused(false)}
      />
      {mobile !== '' && (
        <Pressable accessibilityRole="button" accessibilityLabel="清空手机号" hitSlop={12} onPress={() => onChange('')}>
          <Icon icon={IconNames.RESET} size={20} color="gray35" />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { flexDirection: 'row', alignItems: 'center', height: 56, borderBottomWidth: 1 },
  input: { flex: 1, height: 48 },
});

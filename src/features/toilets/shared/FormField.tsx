/*
 * Draws a white row with a text input and, for a secret, an eye button beside it. The text itself
 * stays with the caller, who passes it in through the props, while the state kept here is whether
 * the secret can be read. A press on the eye flips that state, and with it the masking, the icon
 * and the spoken label.
 */
import { useState } from 'react';
import { StyleSheet, View, type TextInputProps } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { UnScaleTextInput } from '../../../common/components/text/UnScaleTextInput';
import { useTheme } from '../../../common/components/theme';

type FormFieldProps = Omit<TextInputProps, 'style'> & {
  /** What is typed shows as dots, until the person wants to see it. */
  isSecret?: boolean;
};

/**
 * The caller's props are spread after the defaults, so they win over them, but before `style`,
 * which stays fixed.
 */
export function FormField({ isSecret = false, ...props }: FormFieldProps) {
  const { fonts } = useTheme();
  // Starts hidden at each mount, and has no effect unless `isSecret` is set.
  const [isShown, setShown] = useState(false);
  return (
    <View style={styles.row}>
      <UnScaleTextInput
        autoCapitalize="none"
        autoComplete="off"
        autoCorrect={false}
        secureTextEntry={isSecret && !isShown}
        {...props}
        style={[fonts.headV2, styles.field]}
      />
      {isSecret && (
        <Button accessibilityLabel={isShown ? '隐藏密码' : '显示密码'} style={styles.eye} onPress={() => setShown(!isShown)}>
          <Icon icon={isShown ? IconNames.VISIBILITY : IconNames.VISIBILITY_OFF} color="gray50" />
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 56, borderRadius: 12, backgroundColor: 'white' },
  field: { flex: 1, minWidth: 0, alignSelf: 'stretch', paddingHorizontal: 16 },
  eye: { alignSelf: 'stretch', width: 56 },
});

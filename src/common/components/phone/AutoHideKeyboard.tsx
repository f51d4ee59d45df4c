import type { ComponentType } from 'react';
import { StyleSheet, TouchableWithoutFeedback, View, type GestureResponderEvent } from 'react-native';

import { phone } from '../../../platform/phone';

function hideKeyboard({ target }: GestureResponderEvent) {
  // In a browser, a tap on a field arrives here too, just after the field has opened the keyboard.
  const isField = 'value' in Object(target);
  if (!isField) phone.keyboard.dismiss();
}

/** Makes a screen hide the keyboard when a tap hits none of its controls. */
export function AutoHideKeyboard<Props extends object>(Screen: ComponentType<Props>) {
  return function AutoHidingKeyboard(props: Props) {
    return (
      <TouchableWithoutFeedback accessible={false} focusable={false} onPress={hideKeyboard}>
        <View style={styles.full}>
          <Screen {...props} />
        </View>
      </TouchableWithoutFeedback>
    );
  };
}

const styles = StyleSheet.create({ full: { flex: 1 } });

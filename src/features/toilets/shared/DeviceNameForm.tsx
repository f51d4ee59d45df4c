import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { showAlert } from '../../../common/components/dialogs/showAlert';
import { HeadTextV2 } from '../../../common/components/text/typography';
import { UnScaleTextInput } from '../../../common/components/text/UnScaleTextInput';
import { useTheme } from '../../../common/components/theme';
import { CommonStyles } from '../../../common/components/theme/legacyStyles';
import { closeScreen } from '../../../navigation/closeScreen';
import type { Navigation } from '../../../navigation/routeTypes';

const LONGEST = 16;

interface DeviceNameFormProps {
  navigation: Navigation;
  route: { key: string };
  name: string;
  save: (name: string) => Promise<void>;
}

/** Gives a device another name, and closes its screen. */
export function DeviceNameForm({ name: given, save, navigation, route }: DeviceNameFormProps) {
  const { colors, fonts } = useTheme();
  const [name, setName] = useState(given);
  const [operating, setOperating] = useState(false);
  const isLocked = operating || !name;

  function enter(text: string) {
    // A longer one, which the device got when it was added, can be cut down letter by letter.
    if (text.length <= Math.max(LONGEST, name.length - 1)) setName(text);
  }

  async function submit() {
    setOperating(true);
    try {
      await save(name);
      closeScreen(navigation, route.key);
    } catch (error) {
      console.warn('Cannot rename the device', error);
      if (navigation.isFocused()) showAlert('操作失败');
    } finally {
      setOperating(false);
    }
  }

  return (
    <View style={[CommonStyles.container, styles.screen]}>
      <UnScaleTextInput
        accessibilityLabel="设备名称"
        autoFocus
        clearButtonMode="while-editing"
        editable={!operating}
        value={name}
        onChangeText={enter}
        style={[fonts.headV2, styles.field, { borderColor: colors.main }]}
      />
      <Button
        disabled={isLocked}
        style={[styles.button, { backgroundColor: colors.main, opacity: isLocked ? 0.5 : 1 }]}
        onPress={() => void submit()}
      >
        {operating ? (
          <ActivityIndicator accessibilityLabel="请稍候" color="white" />
        ) : (
          <HeadTextV2 color="white">保存</HeadTextV2>
        )}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { gap: 32, padding: 24 },
  field: { alignSelf: 'stretch', height: 56, borderBottomWidth: 2 },
  button: { alignSelf: 'stretch', minHeight: 52, borderRadius: 26 },
});

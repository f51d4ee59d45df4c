import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Hud } from '../../../common/components/dialogs/Hud';
import { showAlert } from '../../../common/components/dialogs/showAlert';
import { HeadTextV2 } from '../../../common/components/text/typography';
import { UnScaleTextInput } from '../../../common/components/text/UnScaleTextInput';
import { useTheme } from '../../../common/components/theme';
import { CommonStyles } from '../../../common/components/theme/legacyStyles';
import type { Navigation } from '../../../navigation/routeTypes';
import { useSaving } from '../../../navigation/useSaving';
import { CompositionArea } from '../../../platform/views/CompositionArea';

const LONGEST = 16;

interface DeviceNameFormProps {
  navigation: Navigation;
  route: { key: string };
  name: string;
  save: (name: string) => Promise<void>;
}

/** Gives a device another name, and closes its screen. */
export function DeviceNameForm({ name: given, save, ...screen }: DeviceNameFormProps) {
  const { colors, fonts } = useTheme();
  const [name, setName] = useState(given);
  const saving = useSaving(screen, () => screen.navigation.isFocused() && showAlert('操作失败'));

  const isComposing = useRef(false);
  /** The last name that was short enough. */
  const fitting = useRef(given);

  function enter(text: string) {
    // Not the letters of a composed word count, but the characters that are chosen in the end.
    if (isComposing.current) return setName(text);
    // A longer one, which the device got when it was added, can be cut down letter by letter.
    if (text.length <= Math.max(LONGEST, fitting.current.length - 1)) fitting.current = text;
    setName(fitting.current);
  }

  function follow(composing: boolean) {
    isComposing.current = composing;
    if (!composing) enter(name);
  }

  return (
    <View style={[CommonStyles.container, styles.screen]}>
      <Hud ref={saving.hud} />
      <CompositionArea onChange={follow}>
        <UnScaleTextInput
          accessibilityLabel="设备名称"
          autoFocus
          clearButtonMode="while-editing"
          value={name}
          onChangeText={enter}
          style={[fonts.headV2, styles.field, { borderColor: colors.main }]}
        />
      </CompositionArea>
      <Button
        disabled={!name}
        style={[styles.button, { backgroundColor: colors.main, opacity: name ? 1 : 0.5 }]}
        onPress={() => void saving.save(() => save(name))}
      >
        <HeadTextV2 color="white">保存</HeadTextV2>
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { gap: 32, padding: 24 },
  field: { alignSelf: 'stretch', height: 56, borderBottomWidth: 2 },
  button: { alignSelf: 'stretch', minHeight: 52, borderRadius: 26 },
});

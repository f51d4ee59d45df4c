import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View, type TextInput } from 'react-native';

import { showAlert } from '../../../common/components/dialogs/showAlert';
import { useHasLeft } from '../../../common/components/hooks/useHasLeft';
import { HeadTextV2 } from '../../../common/components/text/typography';
import { UnScaleTextInput } from '../../../common/components/text/UnScaleTextInput';
import { useTheme } from '../../../common/components/theme';
import { CommonStyles } from '../../../common/components/theme/legacyStyles';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { RequestError } from '../../../ground/requests';
import { closeScreen } from '../../../navigation/closeScreen';
import type { ScreenProps } from '../../../navigation/routeTypes';

const DIGITS = 8;

/** Adds a toilet by the end of the serial number on its label, once the last digit is there. */
function DeviceAdd({ deviceManager, navigation, route }: FromAppContext<'deviceManager'> & ScreenProps<'DeviceAdd'>) {
  const { colors } = useTheme();
  const field = useRef<TextInput>(null);
  const [serial, setSerial] = useState('');
  const [activity, setActivity] = useState(false);
  const hasLeft = useHasLeft();
  useEffect(() => {
    // Not from under another screen, where the keyboard would come up.
    if (!activity && navigation.isFocused()) field.current?.focus();
  }, [activity, navigation]);

  async function enter(text: string) {
    setSerial(text);
    if (text.length !== DIGITS) return;
    setActivity(true);
    try {
      await deviceManager.bindDevice(idOf(text), undefined, null, () => !hasLeft());
      closeScreen(navigation, route.key);
    } catch (error) {
      console.warn('Cannot add the toilet', error);
      setSerial('');
      setActivity(false);
      if (navigation.isFocused()) showAlert(reasonFor(text, error as RequestError));
    }
  }

  return (
    <View style={[CommonStyles.container, styles.screen]}>
      <HeadTextV2 style={styles.prompt}>请输入马桶标签序列号后八位</HeadTextV2>
      <View style={styles.activity}>{activity && <ActivityIndicator accessibilityLabel="请稍候" color={colors.main} />}</View>
      <UnScaleTextInput
        ref={field}
        accessibilityLabel="序列号后八位"
        keyboardType="number-pad"
        maxLength={DIGITS}
        editable={!activity}
        value={serial}
        onChangeText={(text) => void enter(text)}
        style={[styles.field, { borderColor: colors.main }]}
      />
    </View>
  );
}

export default withAppContext(['deviceManager'])(DeviceAdd);

/** The label leaves out the letters in the middle, which all toilets share. */
const idOf = (digits: string) => `kyv-toilet-device.${digits.slice(0, 4)}BBBK${digits.slice(4)}`;

function reasonFor(digits: string, { code }: RequestError) {
  if (code === 'NotFound') return `无法找到设备: ${digits}`;
  return code === 'Conflict' ? `设备已添加: ${digits}` : '服务器错误';
}

const styles = StyleSheet.create({
  screen: { padding: 24 },
  prompt: { textAlign: 'center' },
  activity: { justifyContent: 'center', height: 40 },
  field: {
    alignSelf: 'stretch',
    height: 64,
    borderBottomWidth: 2,
    fontSize: 36,
    fontWeight: 'bold',
    letterSpacing: 4,
    textAlign: 'center',
  },
});

import { useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Hud } from '../../common/components/Hud';
import { askForPermission, logPermissionError } from '../../common/components/permissions/ensurePermission';
import { withAppContext, type FromAppContext } from '../../common/context/withAppContext';
import type { ScreenProps } from '../../navigation/routeTypes';
import { Camera } from '../../platform/views/Camera';
import { createCodeReader } from './createCodeReader';
import { ScanFrame } from './ScanFrame';

type ScannerProps = FromAppContext<'orderManager' | 'userProfile'> & ScreenProps<'Scan'>;

const HALF_HUD = 26;

const cameraTexts = {
  unavailable: '无法启用相机',
  blocked: {
    android: '在设置-应用-澜栖-权限中开启相机权限，以正常使用拍照、扫一扫等功能',
    ios: '请在iPhone的“设置-隐私-相机”选项中，允许澜栖访问你的相机',
  },
};

/** The camera over the whole screen. It takes the person on to what the code before it stands for. */
const Scanner = withAppContext(['orderManager', 'userProfile'])(function Scanner({
  orderManager,
  userProfile,
  navigation,
  route,
}: ScannerProps) {
  const { height } = useWindowDimensions();
  const [mounted, setMounted] = useState(false);
  const unmounted = useRef(false);
  const hud = useRef<Hud>(null);

  const isOpen = () => !unmounted.current && navigation.isFocused();
  async function waitFor<Result>(work: Promise<Result>) {
    // Without a mask, so that the person can still go back.
    hud.current?.show({ loading: true, mask: false, delay: Hud.DELAY_NETWORK, offset: height / 2 - HALF_HUD });
    return work.finally(() => hud.current?.dismiss());
  }
  const handlers = Array.isArray(route.params?.handlers) ? route.params.handlers : undefined;
  const [onBarCodeRead] = useState(() => createCodeReader({ handlers, navigation, orderManager, userProfile, isOpen, waitFor }));

  useEffect(() => {
    unmounted.current = false;
    askForPermission('camera', cameraTexts)
      .then((granted) => {
        if (granted) setMounted(true);
        else if (isOpen()) navigation.goBack();
      })
      .catch(logPermissionError);
    return () => void (unmounted.current = true);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- once, when the scanner opens
  }, []);

  return (
    <View style={styles.screen}>
      <Hud ref={hud} />
      {mounted && <Camera onCode={onBarCodeRead} />}
      <ScanFrame />
    </View>
  );
});

export default Scanner;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'black' },
});

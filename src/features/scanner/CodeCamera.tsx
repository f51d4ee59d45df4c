/*
 * Until the person has answered the permission request that goes out on mounting, this shows the
 * scan frame over plain black. A yes renders the camera beneath the frame and hands it `onCode`; a
 * no calls `onRefused`, and no camera is rendered.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { askForPermission, logPermissionError } from '../../common/components/permissions/ensurePermission';
import { Camera, type CameraProps } from '../../platform/views/Camera';
import { useLatest } from '../../platform/views/useLatest';
import { ScanFrame } from './ScanFrame';

const cameraTexts = {
  unavailable: '无法启用相机',
  blocked: {
    android: '在设置-应用-澜栖-权限中开启相机权限，以正常使用拍照、扫一扫等功能',
    ios: '请在iPhone的“设置-隐私-相机”选项中，允许澜栖访问你的相机',
  },
};

/** The camera over the whole screen, reading codes, once the person allows it. */
export function CodeCamera({ onCode, onRefused }: CameraProps & { onRefused: () => void }) {
  const [isAllowed, setIsAllowed] = useState(false);
  const answer = useLatest((granted: boolean) => (granted ? setIsAllowed(true) : onRefused()));

  // The answer can come many renders after the question, so it goes through `answer.current`
  // instead of a callback caught at the first render. A request that fails is logged and counts as
  // neither yes nor no.
  useEffect(() => {
    askForPermission('camera', cameraTexts)
      .then((granted) => answer.current(granted))
      .catch(logPermissionError);
  }, [answer]);

  return (
    <View style={styles.screen}>
      {isAllowed && <Camera onCode={onCode} />}
      <ScanFrame />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'black' },
});

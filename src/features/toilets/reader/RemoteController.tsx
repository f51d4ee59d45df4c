import { observer } from 'mobx-react-lite';
import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Dialog } from '../../../common/components/dialogs/Dialog';
import { Hud } from '../../../common/components/dialogs/Hud';
import { runUnderHud } from '../../../common/components/dialogs/runUnderHud';
import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { BodyTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { NavigationButton } from '../../../navigation/headerButtons';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import { whenInFront } from '../../../navigation/whenInFront';
import { withToilet, type ToiletScreenProps } from '../components/withToilet';
import { ReaderFingerprints } from './ReaderFingerprints';
import { ReaderKeys } from './ReaderKeys';
import { ReaderPicture } from './ReaderPicture';

const HUD_OFFSET = 288;

/** The fingerprint reader beside a toilet: which tests its keys and the person's fingers start. */
function RemoteController({ device, navigation }: ToiletScreenProps<'RemoteController'>) {
  const { colors } = useTheme();
  const scrollProps = useHeaderScroll(navigation);
  const hud = useRef<Hud>(null);
  const [networking, setNetworking] = useState(false);
  const reader = device.remoteController;
  const title = reader?.name || '遥控';
  const canChange = reader?.pairing === 'by_user';

  useLayoutEffect(() => {
    async function pairAnother() {
      const answer = await Dialog.confirm({
        title: '配对新的指纹识别仪',
        message: '此操作会解绑现有指纹识别仪，是否继续？',
        confirmText: '去配对',
      });
      if (answer === 'confirm') whenInFront(navigation, () => navigation.navigate('RemoteControllerPairing', { device }));
    }
    const headerRight = () => (
      <NavigationButton right disabled={networking} onPress={() => void pairAnother()}>
        <BodyTextV2 fixedScale color={networking ? 'gray35' : 'gray'}>
          更换
        </BodyTextV2>
      </NavigationButton>
    );
    navigation.setOptions({ title, headerRight: canChange ? headerRight : undefined });
  }, [navigation, device, title, canChange, networking]);

  async function run(command: () => Promise<unknown>, failureText: string) {
    setNetworking(true);
    const readAgain = () => void device.reload().catch((error: unknown) => console.warn('Cannot read the reader', error));
    const isDone = await runUnderHud(hud, command, failureText, { offset: HUD_OFFSET, onTimeout: readAgain });
    if (isDone === undefined) return;
    setNetworking(false);
    // The toilet can have followed all the same.
    if (!isDone) readAgain();
  }

  if (!reader) return null;
  const parts = { device, reader, run };
  return (
    <View style={[styles.screen, { backgroundColor: colors.lightGray }]}>
      <Hud ref={hud} />
      <SafeScrollView {...scrollProps} contentContainerStyle={styles.content}>
        <ReaderPicture model={reader.model} />
        <ReaderKeys {...parts} />
        {reader.supportFingerprints && <ReaderFingerprints {...parts} navigation={navigation} />}
      </SafeScrollView>
    </View>
  );
}

export default withToilet(observer(RemoteController));

const styles = StyleSheet.create({ screen: { flex: 1 }, content: { gap: 12, paddingBottom: 32 } });

import { createContext, Suspense, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { showAlert } from '../../../common/components/dialogs/showAlert';
import { LoadingView } from '../../../common/components/placeholders/LoadingView';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { lazyScreen } from '../../../common/lazyScreen';
import { useDismissal } from '../../../platform/overlays';
import { phone } from '../../../platform/phone';
import { ModalLayer } from '../../../platform/views/ModalLayer';

const ShareNavigator = lazyScreen(() => import('./ShareNavigator'));

interface ReceivedFile {
  url: string;
  fileType: string;
}

interface Receiving extends ReceivedFile {
  /** False while the page slides away, which can still be tapped. */
  isVisible: boolean;
  dismiss: () => void;
}

/** The file that is to be handed on, for the page that asks where to. */
export const ShareReceiverContext = createContext<Receiving | null>(null);

/** Takes the files that other apps hand over. */
export const ShareReceiver = withAppContext(['appSpace'])(function ShareReceiver({ appSpace }: FromAppContext<'appSpace'>) {
  const [file, setFile] = useState<ReceivedFile>();
  const [isVisible, setVisible] = useState(false);
  const dismiss = () => setVisible(false);

  useEffect(() => {
    const stop = phone.shareManager.onShareReceived(({ url, type }) => {
      if (!url || !type) return;
      if (!appSpace.userSpace) return showAlert('请先登陆');
      setFile({ url: phone.platformName === 'ios' ? decodeURIComponent(url) : url, fileType: type });
      setVisible(true);
    });
    phone.shareManager.checkIntent();
    return stop;
  }, [appSpace]);

  // Whom the next account shows the file to is a new question.
  useDismissal(dismiss, 'screen');

  return (
    <ModalLayer visible={isVisible} animationType="slide">
      <View style={styles.page}>
        {file && (
          <ShareReceiverContext value={{ ...file, isVisible, dismiss }}>
            <Suspense fallback={<LoadingView />}>
              <ShareNavigator />
            </Suspense>
          </ShareReceiverContext>
        )}
      </View>
    </ModalLayer>
  );
});

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'white' } });

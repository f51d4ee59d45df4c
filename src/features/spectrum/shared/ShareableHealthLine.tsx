import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { CardFooter } from '../../../common/components/sharing/CardFooter';
import { SharePanel } from '../../../common/components/sharing/SharePanel';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { CapturableView, type Capturable } from '../../../platform/views/CapturableView';
import HealthLine from '../screens/HealthLine';

/** The life spectrum with a button in its header to share it as a picture. */
export function ShareableHealthLine(props: ScreenProps<'HealthLine'>) {
  const { navigation } = props;
  const page = useRef<Capturable>(null);
  const [isSharing, setSharing] = useState(false);

  useEffect(() => navigation.setParams({ showSpectrumShare: () => setSharing(true) }), [navigation]);

  return (
    <>
      <CapturableView ref={page} style={styles.page}>
        <HealthLine {...props} />
      </CapturableView>
      {isSharing && (
        <SharePanel
          scenes={[0, 1, 2]}
          shareForm="image"
          viewRef={page.current!}
          footer={CardFooter.WeChatOfficial}
          hiddenUser
          onClose={() => setSharing(false)}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });

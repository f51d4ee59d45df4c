import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { LoadFailedView } from '../../common/components/LoadFailedView';
import { WebPage } from '../../platform/views/WebPage';
import { ScreenLoading } from '../../navigation/ScreenLoading';
import type { ScreenProps } from '../../navigation/routeTypes';

function AgreementScreen({ route }: ScreenProps<'Agreement'>) {
  const [status, setStatus] = useState<'loading' | 'shown' | 'failed'>('loading');

  if (status === 'failed') return <LoadFailedView onRetry={() => setStatus('loading')} />;
  return (
    <View style={styles.screen}>
      <WebPage url={String(route.params?.url)} onLoad={() => setStatus('shown')} onFail={() => setStatus('failed')} />
      {status === 'loading' && (
        <View style={[StyleSheet.absoluteFill, styles.loading]}>
          <ScreenLoading />
        </View>
      )}
    </View>
  );
}

export default AgreementScreen;

const styles = StyleSheet.create({ screen: { flex: 1 }, loading: { pointerEvents: 'none' } });

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { LoadFailedView } from '../common/components/LoadFailedView';
import { WebPage, type WebPageProps } from '../platform/views/WebPage';
import { ScreenLoading } from './ScreenLoading';

/** A screen that is a page of the web. */
export function WebScreen({ onLoad, ...page }: Omit<WebPageProps, 'onFail'>) {
  const [status, setStatus] = useState<'loading' | 'shown' | 'failed'>('loading');

  if (status === 'failed') return <LoadFailedView onRetry={() => setStatus('loading')} />;
  return (
    <View style={styles.screen}>
      <WebPage
        {...page}
        onLoad={() => {
          setStatus('shown');
          onLoad?.();
        }}
        onFail={() => setStatus('failed')}
      />
      {status === 'loading' && (
        <View style={[StyleSheet.absoluteFill, styles.loading]}>
          <ScreenLoading />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 }, loading: { pointerEvents: 'none' } });

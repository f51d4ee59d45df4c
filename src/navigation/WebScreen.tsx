import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { LoadFailedView } from '../common/components/placeholders/LoadFailedView';
import { useTheme } from '../common/components/theme';
import { WebPage, type WebPageProps } from '../platform/views/WebPage';
import { ScreenLoading } from './ScreenLoading';

interface WebScreenProps extends Omit<WebPageProps, 'onFail' | 'zoom'> {
  /** Hides what of the page is there already while it loads. */
  isCovered?: boolean;
}

/**
 * A screen that is a page of the web. It grows with the app's text. What the page says reaches `onMessage` as text, and can be
 * anything: `obeyPage` does what it may ask for. A partner's page wants `keepsNothing`.
 */
export function WebScreen({ onLoad, isCovered, ...page }: WebScreenProps) {
  const { bigText } = useTheme();
  const { onCanGoBack } = page;
  const [status, setStatus] = useState<'loading' | 'shown' | 'failed'>('loading');

  // A page that is not there leads nowhere, whatever the one before it has led to.
  useEffect(() => {
    if (status !== 'shown') onCanGoBack?.(false);
  }, [status, onCanGoBack]);

  if (status === 'failed') return <LoadFailedView onRetry={() => setStatus('loading')} />;
  return (
    <View style={styles.screen}>
      <WebPage
        {...page}
        // One that does not scroll has told how high it is.
        zoom={bigText && page.scrolls !== false ? 1.2 : 1}
        onLoad={() => {
          setStatus('shown');
          onLoad?.();
        }}
        onFail={() => setStatus('failed')}
      />
      {status === 'loading' && (
        <View style={[StyleSheet.absoluteFill, styles.loading, isCovered && styles.cover]}>
          <ScreenLoading />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  loading: { pointerEvents: 'none' },
  cover: { backgroundColor: 'white' },
});

import { WebView } from 'react-native-webview';

const WIPE = `<script>
  (async () => {
    localStorage.clear();
    if (indexedDB.databases) for (const { name } of await indexedDB.databases()) indexedDB.deleteDatabase(name);
    return 'clean';
  })().then((word) => ReactNativeWebView.postMessage(word), () => ReactNativeWebView.postMessage('failed'));
</script>`;

interface CleanSlateProps {
  url: string;
  onClean: () => void;
  onFail: () => void;
}

/**
 * Wipes what the site of an address has stored on the phone, without calling it. Android's `incognito` takes cookies and
 * the cache only, and nothing but a page of the site reaches the rest: so this empty one passes for it.
 */
export const CleanSlate = ({ url, onClean, onFail }: CleanSlateProps) => (
  <WebView
    source={{ html: WIPE, baseUrl: url }}
    onMessage={({ nativeEvent }) => (nativeEvent.data === 'clean' ? onClean() : onFail())}
    onError={onFail}
    onRenderProcessGone={onFail}
  />
);

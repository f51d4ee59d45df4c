import { useEffect, useState } from 'react';
import { WebView } from 'react-native-webview';

import { phone } from '../phone';
import { isWebAddress } from '../webAddress';

const VISITED = 'visited_site#';

const WIPE = `<script>
  (async () => {
    localStorage.clear();
    if (indexedDB.databases) for (const { name } of await indexedDB.databases()) indexedDB.deleteDatabase(name);
    return 'clean';
  })().then((word) => ReactNativeWebView.postMessage(word), () => ReactNativeWebView.postMessage('failed'));
</script>`;

/** A page can lead on to other sites, such as the one that signs people in. The next `CleanSlate` wipes those, too. */
export function noteSite(url: string) {
  if (isWebAddress(url)) phone.keyValueStorage.set(VISITED + new URL(url).origin, '').catch(console.warn);
}

async function sitesToWipe(url: string) {
  const noted = (await phone.keyValueStorage.allKeys()).filter((key) => key.startsWith(VISITED));
  return [...new Set([new URL(url).origin, ...noted.map((key) => key.slice(VISITED.length))])];
}

interface CleanSlateProps {
  url: string;
  onClean: () => void;
  onFail: () => void;
}

/**
 * Wipes what the site of an address has stored on the phone, without calling it. Android's `incognito` takes cookies and
 * the cache only, and nothing but a page of the site reaches the rest: so this empty one passes for it.
 */
export function CleanSlate({ url, onClean, onFail }: CleanSlateProps) {
  const [[site, ...others], setSites] = useState<string[]>([]);
  // eslint-disable-next-line react-hooks/exhaustive-deps -- asked once for each address
  useEffect(() => void sitesToWipe(url).then(setSites, onFail), [url]);
  if (!site) return null;

  function goOn() {
    phone.keyValueStorage.remove(VISITED + site).catch(console.warn);
    if (others.length) setSites(others);
    else onClean();
  }
  return (
    <WebView
      key={site}
      source={{ html: WIPE, baseUrl: site }}
      onMessage={({ nativeEvent }) => (nativeEvent.data === 'clean' ? goOn() : onFail())}
      onError={onFail}
      onRenderProcessGone={onFail}
    />
  );
}

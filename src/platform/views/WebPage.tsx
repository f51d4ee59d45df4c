import { useEffect } from 'react';
import { WebView } from 'react-native-webview';

import { isSameSite, isWebAddress } from '../webAddress';

export interface WebPageProps {
  url: string;
  onLoad?: () => void;
  /** The page did not come. To try again, take this component away and show it anew. */
  onFail: () => void;
  /** What the page itself says to the app; what it leads to has no say. */
  onMessage?: (text: string) => void;
}

/** A page of the web that fills its place in a screen. */
export function WebPage({ url, onLoad, onFail, onMessage }: WebPageProps) {
  const isAllowed = isWebAddress(url);
  useEffect(() => {
    if (!isAllowed) onFail();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- told once for each address
  }, [isAllowed, url]);
  return (
    isAllowed && (
      <WebView
        source={{ uri: url }}
        onLoad={onLoad}
        onError={onFail}
        onHttpError={onFail}
        onMessage={({ nativeEvent }) => isSameSite(nativeEvent.url, url) && onMessage?.(nativeEvent.data)}
      />
    )
  );
}

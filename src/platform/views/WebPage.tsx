import { useEffect } from 'react';
import { WebView } from 'react-native-webview';

import { isWebAddress } from '../webAddress';

export interface WebPageProps {
  url: string;
  onLoad?: () => void;
  /** The page did not come. To try again, take this component away and show it anew. */
  onFail: () => void;
}

/** A page of the web that fills its place in a screen. */
export function WebPage({ url, onLoad, onFail }: WebPageProps) {
  const isAllowed = isWebAddress(url);
  useEffect(() => {
    if (!isAllowed) onFail();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- told once for each address
  }, [isAllowed, url]);
  return isAllowed && <WebView source={{ uri: url }} onLoad={onLoad} onError={onFail} onHttpError={onFail} />;
}

import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { WebView } from 'react-native-webview';

import { isSameSite, isWebAddress } from '../webAddress';
import { CleanSlate, noteSite } from './CleanSlate';

export interface WebPageHandle {
  /** Says something to the page; what it has led to does not hear it. */
  post(text: string): void;
  /** Back to the page before, when there is one. */
  goBack(): void;
}

export interface WebPageProps {
  ref?: Ref<WebPageHandle>;
  url: string;
  /** Also when the page has loaded itself anew. */
  onLoad?: () => void;
  /** The page did not come. To try again, take this component away and show it anew. */
  onFail: () => void;
  /** Whether links have led on from the first page. In a browser only the app's own site tells. */
  onCanGoBack?: (canGoBack: boolean) => void;
  /** What the page itself says to the app; what it leads to has no say, unless `hears` names it. */
  onMessage?: (text: string) => void;
  /** The site whose pages may speak to the app, where it is not the page's own. */
  hears?: string;
  /** The address is used up when it is opened. So nobody tries it first, and where the site refuses, its own words show. */
  isGoodOnce?: boolean;
  /** The site learns nothing that it could tell the next person on this phone. See `forgetVisits`, too. */
  keepsNothing?: boolean;
  /**
   * The colour behind the page once it has loaded. It then looks like a part of the screen, and does not bounce. In a
   * browser only the app's own site can have it.
   */
  ground?: string;
  /** How much larger than usual the page is. In a browser only the app's own site can be. */
  zoom?: number;
  /** Without it, the screen around the page scrolls. */
  scrolls?: boolean;
}

/** A page of the web that fills its place in a screen. */
export function WebPage({
  ref,
  url,
  onLoad,
  onFail,
  onCanGoBack,
  onMessage,
  hears = url,
  isGoodOnce,
  keepsNothing,
  ground,
  zoom = 1,
  scrolls = true,
}: WebPageProps) {
  const view = useRef<WebView>(null);
  const shownUrl = useRef(url);
  const [cleanUrl, setCleanUrl] = useState<string>();
  useImperativeHandle(
    ref,
    () => ({
      post: (text) => void (isSameSite(shownUrl.current, url) && view.current?.postMessage(text)),
      goBack: () => view.current?.goBack(),
    }),
    [url],
  );
  const isAllowed = isWebAddress(url);
  useEffect(() => {
    if (!isAllowed) onFail();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- told once for each address
  }, [isAllowed, url]);
  const dress = `Object.assign(document.body.style, ${JSON.stringify({ background: ground, zoom })}); true;`;
  useEffect(() => view.current?.injectJavaScript(dress), [dress]);
  if (!isAllowed) return null;
  if (keepsNothing && cleanUrl !== url) return <CleanSlate url={url} onClean={() => setCleanUrl(url)} onFail={onFail} />;
  return (
    <WebView
      ref={view}
      source={{ uri: url }}
      incognito={keepsNothing}
      geolocationEnabled={false} // else a page knows the place, unasked, once the app does
      bounces={!ground}
      overScrollMode={ground ? 'never' : 'always'}
      injectedJavaScript={dress}
      scrollEnabled={scrolls}
      nestedScrollEnabled // inside of a screen that scrolls, too
      onLoad={onLoad}
      onNavigationStateChange={(shown) => {
        shownUrl.current = shown.url;
        if (keepsNothing) noteSite(shown.url);
        onCanGoBack?.(shown.canGoBack);
      }}
      onError={onFail}
      onRenderProcessGone={onFail} // the phone needed its memory, and the view would stay empty
      onHttpError={isGoodOnce ? undefined : onFail}
      onMessage={({ nativeEvent }) => isSameSite(nativeEvent.url, hears) && onMessage?.(nativeEvent.data)}
    />
  );
}

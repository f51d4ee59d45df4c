import { useEffect, useImperativeHandle, useRef, useState } from 'react';

import { isSameSite, isWebAddress } from '../webAddress';
import { noteVisit } from './visits.web';
import type { WebPageProps } from './WebPage';

const PATIENCE_MS = 15_000;

const frame = { flex: 1, width: '100%', border: 0 };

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
  const view = useRef<HTMLIFrameElement>(null);
  useImperativeHandle(
    ref,
    () => ({
      post: (text) => view.current?.contentWindow?.postMessage(text, new URL(url).origin),
      goBack: () => visitsIn(view.current)?.back(),
    }),
    [url],
  );
  const listener = useRef(onMessage);
  listener.current = onMessage;
  const [shownUrl, setShownUrl] = useState('');
  /** The page to come is one of the app's own site. */
  const awaitsOwn = useRef(false);
  useEffect(() => {
    let isGone = false;
    void siteOf(url, isGoodOnce).then((site) => {
      if (isGone) return;
      awaitsOwn.current = site === 'own';
      if (site) setShownUrl(url);
      else onFail();
    });
    return () => {
      isGone = true;
    };
    // eslint-disable-next-line react-hooks/exhaustive-deps -- asked once for each address
  }, [url]);

  useEffect(() => {
    function hear({ source, origin, data }: MessageEvent<unknown>) {
      const isFromPage = source === view.current?.contentWindow && source !== null;
      if (isFromPage && isSameSite(origin, hears) && typeof data === 'string') listener.current?.(data);
    }
    window.addEventListener('message', hear);
    return () => window.removeEventListener('message', hear);
  }, [hears]);

  useEffect(() => {
    if (keepsNothing) noteVisit();
  }, [keepsNothing]);

  useEffect(() => dress(view.current, ground, zoom), [ground, zoom]);

  function show() {
    const page = view.current?.contentDocument;
    // What the browser says about a lost line is no page of ours.
    if (!isGoodOnce && (page ? isRefused(page) : awaitsOwn.current)) return onFail();
    awaitsOwn.current = false; // its links can lead anywhere
    dress(view.current, ground, zoom);
    onCanGoBack?.(visitsIn(view.current)?.canGoBack ?? false);
    onLoad?.();
  }

  return (
    shownUrl === url && (
      // It may do all that a page does, but not lead the app itself away.
      <iframe
        {...(keepsNothing && { credentialless: '' })}
        ref={view}
        src={url}
        style={frame}
        sandbox="allow-forms allow-popups allow-same-origin allow-scripts"
        // An address can hold what only our server may see.
        referrerPolicy="no-referrer"
        scrolling={scrolls ? undefined : 'no'}
        onLoad={show}
      />
    )
  );
}

function dress(frame: HTMLIFrameElement | null, background: string | undefined, zoom: number) {
  const page = frame?.contentDocument; // of another site: null
  if (!page) return;
  Object.assign(page.body.style, { background, zoom });
  page.documentElement.style.scrollbarWidth = 'none'; // as on a phone
}

interface Visits {
  readonly canGoBack: boolean;
  back(): void;
}

/** The frame's own part of the history, which it shares with the app. */
const visitsIn = (frame: HTMLIFrameElement | null) =>
  frame?.contentDocument ? (frame.contentWindow as { navigation?: Visits } | null)?.navigation : undefined;

/** A busy server can still refuse what it gave a moment before. Only the app's own site tells. */
function isRefused(page: Document) {
  const visits = page.defaultView?.performance.getEntriesByType('navigation') ?? [];
  return (visits as PerformanceNavigationTiming[]).some(({ responseStatus }) => responseStatus >= 400);
}

/** Whose page it is; nothing without one. A frame does not tell when its page fails, so the page is asked for beforehand. */
async function siteOf(url: string, isGoodOnce = false) {
  if (!isWebAddress(url)) return;
  if (isGoodOnce) return 'unknown';
  try {
    const { ok, type } = await fetch(url, {
      mode: 'no-cors',
      referrerPolicy: 'no-referrer',
      signal: AbortSignal.timeout(PATIENCE_MS),
    });
    if (type === 'opaque') return 'unknown'; // other servers keep their status to themselves
    return ok ? 'own' : undefined;
  } catch {
    return;
  }
}

import { useEffect, useRef, useState } from 'react';

import type { Session } from '../../../ground/session';
import { HealthDocDataProvider } from './HealthDocDataProvider';
import type { HealthDocument } from './healthDocuments';

const FIRST_PAGE = 15;
const FURTHER_PAGE = 10;

/** What the phone has kept shows at once, and the server's newest documents take its place. */
export function useDocs(session: Session) {
  const [provider] = useState(() => new HealthDocDataProvider(session));
  const [docs, setDocs] = useState<HealthDocument[]>([]);
  const [hasFailed, setHasFailed] = useState(false);
  /** The time of the last document that the server has given. Until then nothing older can be asked for. */
  const tail = useRef<number>(undefined);
  const first = useRef<Promise<void>>(undefined);
  const isLoading = useRef(false);

  async function nextPage(limit: number) {
    const { current: end } = tail;
    try {
      const page = await (end ? provider.getSummariesBefore(end, limit) : provider.getSummaries({}, limit));
      tail.current = page.at(-1)?.updated_time ?? end;
      return page;
    } catch (error) {
      console.warn('Failed to load docs', error);
      setHasFailed(true);
      return [];
    }
  }

  async function readFirst() {
    setHasFailed(false);
    try {
      setDocs(await provider.getCachedSummaries());
    } catch (error) {
      console.warn('Failed to load docs from cache', error);
    }
    const page = await nextPage(FIRST_PAGE);
    if (page.length) setDocs(page);
  }

  async function loadOlder() {
    if (!docs.length || isLoading.current) return;
    isLoading.current = true;
    // The list tells only once that it was read to its end, which can be the end of what the phone has kept.
    await first.current;
    const page = tail.current ? await nextPage(FURTHER_PAGE) : [];
    isLoading.current = false;
    setDocs((shown) => [...shown, ...page.filter(({ id }) => !shown.some((doc) => doc.id === id))]);
  }

  const loadFirst = () => void (first.current = readFirst());
  useEffect(() => {
    loadFirst();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- once, when the screen opens
  }, []);

  return { docs, hasFailed, loadFirst, loadOlder };
}

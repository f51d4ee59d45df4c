import { useEffect, useRef, useState } from 'react';

/** One document by its id. An answer for another id than the present one comes too late. */
export function useDocument<Document>(id: string | undefined, query: (id: string) => Promise<Document>) {
  const [answer, setAnswer] = useState<{ id: string; document?: Document } | null>(null);
  const wanted = useRef<string>(undefined);

  async function load() {
    if (!id) return;
    setAnswer(null);
    const document = await query(id).catch((error: unknown) => {
      console.warn('The document did not load', id, error);
      return undefined;
    });
    if (wanted.current === id) setAnswer({ id, document });
  }

  useEffect(() => {
    wanted.current = id;
    void load();
    return () => void (wanted.current = undefined);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- once for each id
  }, [id]);

  const current = answer?.id === id ? answer : null;
  return { document: current?.document, hasFailed: current !== null && !current.document, load: () => void load() };
}

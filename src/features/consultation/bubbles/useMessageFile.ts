import { useEffect, useState } from 'react';

import { useLaterTries } from '../../../common/components/hooks/useLaterTries';
import type { BubbleProps } from './Messenger';

/** The path of the message's file on this phone, once it is there, and what asks for it at once. */
export function useMessageFile({ message, messenger }: BubbleProps) {
  const [path, setPath] = useState<string>();
  const [hasFailed, setHasFailed] = useState(false);

  async function load() {
    setHasFailed(false);
    const found = await messenger._fileCache.getCachedFileOf(message);
    if (found) setPath(found);
    else setHasFailed(true);
    return found;
  }

  // eslint-disable-next-line react-hooks/exhaustive-deps -- it stays the same file, whatever becomes of the message
  useEffect(() => void load(), []);
  useLaterTries(hasFailed, load);
  return [path, load] as const;
}

import { useEffect, useState } from 'react';

import type { BubbleProps } from './Messenger';

/** The path of the message's file on this phone, once it is there, and what asks for it again. */
export function useMessageFile({ message, messenger }: BubbleProps) {
  const [path, setPath] = useState<string>();

  async function load() {
    const found = await messenger._fileCache.getCachedFileOf(message);
    if (found) setPath(found);
    return found;
  }

  // eslint-disable-next-line react-hooks/exhaustive-deps -- it stays the same file, whatever becomes of the message
  useEffect(() => void load(), []);
  return [path, load] as const;
}

import { useEffect, useState } from 'react';

import type { BubbleProps } from './Messenger';

/** The path of the message's file on this phone, once it is there. */
export function useMessageFile({ message, messenger }: BubbleProps) {
  const [path, setPath] = useState<string>();
  useEffect(() => {
    let isGone = false;
    void messenger._fileCache.getCachedFileOf(message).then((found) => isGone || setPath(found));
    return () => void (isGone = true);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- it stays the same file, whatever becomes of the message
  }, []);
  return path;
}

import { useEffect, useRef, useState } from 'react';

import { objectUrlOf } from '../browser/files';

/** The address at which the page can show a file of the phone; empty until it is there. */
export function useFileUrl(path: string | undefined, onError: (error: unknown) => void, type?: string) {
  const [url, setUrl] = useState('');
  const tellError = useRef(onError);
  useEffect(() => {
    tellError.current = onError;
  });
  useEffect(() => {
    if (!path) return;
    let isGone = false;
    const opening = objectUrlOf(path, type);
    opening.then(
      (opened) => isGone || setUrl(opened),
      (error: unknown) => isGone || tellError.current(error),
    );
    return () => {
      isGone = true;
      setUrl('');
      opening.then(URL.revokeObjectURL, () => {});
    };
  }, [path, type]);
  return url;
}

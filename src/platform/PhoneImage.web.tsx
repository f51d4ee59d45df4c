import { useEffect, useState } from 'react';
import { Image, type ImageProps } from 'react-native';

import { objectUrlOf } from './browser/files';

const FILE_SCHEME = 'file://';

/** An image that can also show a file of the phone, which a page has no address for. */
export function PhoneImage({ source, ...props }: ImageProps) {
  const uri = typeof source === 'object' && 'uri' in source ? source.uri : undefined;
  const url = useFileUrl(uri?.startsWith(FILE_SCHEME) ? uri.slice(FILE_SCHEME.length) : undefined);
  return <Image source={url === undefined ? source : { uri: url }} {...props} />;
}

/** Empty until the file is there, and undefined without one to show. */
function useFileUrl(path?: string) {
  const [url, setUrl] = useState('');
  useEffect(() => {
    if (!path) return;
    let isGone = false;
    const opening = objectUrlOf(path);
    opening.then(
      (opened) => isGone || setUrl(opened),
      (error: unknown) => console.warn(`Cannot show ${path}`, error),
    );
    return () => {
      isGone = true;
      setUrl('');
      opening.then(URL.revokeObjectURL, () => {});
    };
  }, [path]);
  return path === undefined ? undefined : url;
}

import { useEffect, useState } from 'react';
import { Image, type ImageProps } from 'react-native';

import { objectUrlOf } from './browser/files';

const FILE_SCHEME = 'file://';

/** An image that can also show a file of the phone, which a page has no address for. */
export function PhoneImage({ source, ...props }: ImageProps) {
  const uri = typeof source === 'object' && source && 'uri' in source ? source.uri : undefined;
  const path = uri?.startsWith(FILE_SCHEME) ? uri.slice(FILE_SCHEME.length) : undefined;
  const [shown, setShown] = useState<string>();

  useEffect(() => {
    if (!path) return;
    let gone = false;
    let url: string | undefined;
    objectUrlOf(path).then(
      (created) => {
        if (gone) return URL.revokeObjectURL(created);
        url = created;
        setShown(created);
      },
      () => props.onError?.({ nativeEvent: { error: 'no such file' } } as Parameters<NonNullable<ImageProps['onError']>>[0]),
    );
    return () => {
      gone = true;
      if (url) URL.revokeObjectURL(url);
      setShown(undefined);
    };
    // eslint-disable-next-line react-hooks/exhaustive-deps -- a new callback must not load the file again
  }, [path]);

  return <Image source={path ? (shown ? { uri: shown } : undefined) : source} {...props} />;
}

import { useEffect, useRef, useState } from 'react';
import { Image, type ImageProps } from 'react-native';

import { useFileUrl } from './useFileUrl.web';

const FILE_SCHEME = 'file://';

/** An image that can also show a file of the phone, which a page has no address for. */
export function PhoneImage({ source, onLoad, onError, ...props }: ImageProps) {
  const uri = source && typeof source === 'object' && 'uri' in source ? source.uri : undefined;
  const path = uri?.startsWith(FILE_SCHEME) ? uri.slice(FILE_SCHEME.length) : undefined;
  const handlers = { onLoad: useStable(onLoad), onError: useStable(onError) };
  const url = useFileUrl(path, (error) => onError?.({ nativeEvent: { error } } as Parameters<typeof onError>[0]));
  return <Image source={path === undefined ? source : url ? { uri: url } : undefined} {...handlers} {...props} />;
}

/** The image would load again for each new function that it is given. */
function useStable<Event>(handler?: (event: Event) => void) {
  const latest = useRef(handler);
  useEffect(() => {
    latest.current = handler;
  });
  const [stable] = useState(() => (event: Event) => latest.current?.(event));
  return stable;
}

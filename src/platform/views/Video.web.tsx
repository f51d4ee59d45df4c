import { useEffect, useRef } from 'react';

import { phone } from '../phone';
import type { VideoProps } from './Video';

const cover = { position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: 'cover' } as const;

export function Video({ source, loop = false }: VideoProps) {
  const view = useRef<HTMLVideoElement>(null);

  useEffect(() => {
    const video = view.current!;
    // It ends in an error when a pause comes before the first picture.
    const play = () => void (video.ended || video.play().catch(() => {}));
    play();
    return phone.appLife.onStateChange((state) => (state === 'active' ? play() : video.pause()));
  }, []);

  return <video ref={view} aria-hidden src={String(source)} muted playsInline loop={loop} style={cover} />;
}

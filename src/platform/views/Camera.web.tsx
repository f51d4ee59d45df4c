import { lazy, Suspense, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { Image, StyleSheet, Text } from 'react-native';

import { virtualPhone } from '../browser/virtualPhone';
import { watchCamera } from '../browser/watchCamera';
import type { CameraProps } from './Camera';
import { useLatest } from './useLatest';

const REPORT_EVERY_MS = 300;

const { camera } = virtualPhone;

/** Shows the code that is held before the virtual phone; without one, what the computer's own camera sees. */
export function Camera({ onCode }: CameraProps) {
  const code = useSyncExternalStore(camera.subscribe, () => camera.heldCode);
  return <div style={room}>{code === null ? <OwnCamera onCode={onCode} /> : <HeldCode code={code} onCode={onCode} />}</div>;
}

function HeldCode({ code, onCode }: CameraProps & { code: string }) {
  const report = useLatest(() => onCode(code));
  useEffect(() => {
    const timer = setInterval(() => report.current(), REPORT_EVERY_MS);
    return () => clearInterval(timer);
  }, [report]);
  return (
    <Suspense>
      <CodePicture code={code} />
    </Suspense>
  );
}

const CodePicture = lazy(async () => {
  const { renderSVG } = await import('uqr');
  const addressOf = (code: string) => `data:image/svg+xml,${encodeURIComponent(renderSVG(code, { border: 3 }))}`;
  return {
    default: ({ code }: { code: string }) => (
      <Image accessibilityLabel="二维码" source={{ uri: addressOf(code) }} style={styles.code} />
    ),
  };
});

function OwnCamera({ onCode }: CameraProps) {
  const video = useRef<HTMLVideoElement>(null);
  const [hint, setHint] = useState('');
  const report = useLatest(onCode);

  useEffect(() => {
    const leaving = new AbortController();
    watchCamera(video.current!, (code) => report.current(code), leaving.signal).catch((error: unknown) => {
      console.warn('There is no camera to use', error);
      const isRefused = (error as Error).name === 'NotAllowedError';
      setHint(isRefused ? '浏览器没有允许使用摄像头' : '镜头前还没有二维码');
    });
    return () => leaving.abort();
  }, [report]);

  if (hint) return <Text style={styles.hint}>{hint}</Text>;
  return <video ref={video} autoPlay muted playsInline style={filling} />;
}

const room = {
  position: 'absolute',
  inset: 0,
  display: 'grid',
  placeItems: 'center',
  background: 'linear-gradient(160deg, #54686a, #1d2b2d)',
} as const;
const filling = { position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' } as const;

const styles = StyleSheet.create({
  code: {
    width: '50%',
    aspectRatio: 1,
    borderRadius: 12,
    boxShadow: '0 16px 40px rgba(0,0,0,0.4)',
    transform: [{ rotate: '-3deg' }],
  },
  hint: { color: 'rgba(255,255,255,0.6)', fontSize: 14 },
});

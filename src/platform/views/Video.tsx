import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { phone } from '../phone';

export interface VideoProps {
  /** What importing the file gives. */
  source: string | number;
  /** Begins again and again. Else it stays at its last picture. */
  loop?: boolean;
}

/** Plays without sound over the whole of the view around it, while the app is in front. */
export function Video({ source, loop = false }: VideoProps) {
  const player = useVideoPlayer(source, (created) => {
    Object.assign(created, { loop, muted: true, audioMixingMode: 'mixWithOthers' });
    created.play();
  });
  useEffect(() => phone.appLife.onStateChange((state) => (state === 'active' ? player.play() : player.pause())), [player]);
  // Only a texture moves and fades with the views around it.
  return (
    <VideoView
      player={player}
      contentFit="cover"
      nativeControls={false}
      surfaceType="textureView"
      style={StyleSheet.absoluteFill}
    />
  );
}

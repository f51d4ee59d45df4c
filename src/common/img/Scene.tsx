import { useId } from 'react';
import { View } from 'react-native';

import { Drawing } from '../../platform/views/Drawing';
import { moved } from './moved';

/** One of @iconify-icons/fluent-emoji-flat, a drawing of 32 × 32. */
interface Picture {
  body: string;
}

export interface SceneSize {
  width?: number;
}

export interface SceneProps extends SceneSize {
  /** The hue of the ground, in degrees. */
  hue: number;
  main: Picture;
  /** The first stands on the right, the second floats on the left. */
  companions: [Picture, Picture?];
}

/** All pictures of the app are composed here, so that they look like one family. */
export function Scene({ hue, main, companions: [right, left], width = 240 }: SceneProps) {
  // Not one name for all: a screen that lies hidden below would take its gradient from this one.
  const ground = useId();
  const body = `
<linearGradient id="${ground}" x2="0" y2="1"><stop stop-color="hsl(${hue}, 62%, 90%)"/><stop offset="1" stop-color="hsl(${hue}, 70%, 97%)"/></linearGradient>
<path fill="url(#${ground})" d="M28 42C50 4 104 16 148 8s80 24 84 76-28 82-90 86-114 8-130-34S8 76 28 42z"/>
<circle cx="120" cy="88" r="66" fill="#fff" fill-opacity=".6"/>
<ellipse cx="120" cy="138" rx="50" ry="4" fill="hsl(${hue}, 40%, 40%)" fill-opacity=".14"/>
${moved(72, 43, 3, main.body)}${moved(166, 98, 1.3, right.body)}${left ? moved(36, 34, 1.1, left.body) : ''}`;
  return (
    <View style={{ width, aspectRatio: 4 / 3, alignSelf: 'center' }}>
      <Drawing body={body} viewBox="0 0 240 180" />
    </View>
  );
}

import { useId } from 'react';
import { View } from 'react-native';

import { moved } from '../../../common/img/moved';
import { Drawing } from '../../../platform/views/Drawing';
import { deviceDrawings } from '../shared/deviceDrawings';

/** A device as wide as the window. Nothing for a kind that the app does not know. */
export function WideDevicePicture({ type }: { type: string }) {
  const shade = useId();
  const drawing = deviceDrawings.get(type);
  if (!drawing) return null;
  return (
    <View style={{ width: '100%', aspectRatio: 3 / 2 }}>
      <Drawing
        viewBox="0 0 300 200"
        body={`
<radialGradient id="${shade}"><stop stop-color="#5b7682" stop-opacity=".3"/><stop offset="1" stop-color="#5b7682" stop-opacity="0"/></radialGradient>
<ellipse cx="150" cy="156" rx="104" ry="11" fill="url(#${shade})"/>${moved(70, 18, 5, drawing.body)}`}
      />
    </View>
  );
}

import { useState, type ReactElement } from 'react';
import { StyleSheet, View, type ImageProps, type StyleProp, type ViewStyle } from 'react-native';

import { PhoneImage } from '../../../platform/views/PhoneImage';
import { useLaterTries } from '../hooks/useLaterTries';

interface ServerImageProps extends Pick<ImageProps, 'accessibilityLabel' | 'resizeMode'> {
  uri?: string | null;
  style: StyleProp<ViewStyle>;
  /** Shows until the picture is there; a gray place otherwise. */
  instead?: ReactElement;
}

/** A picture of the server. One that did not come is asked for again by itself. */
export function ServerImage({ uri, style, instead, ...look }: ServerImageProps) {
  const [outcome, setOutcome] = useState<{ uri: string; hasCome: boolean }>();
  const hasCome = outcome?.uri === uri ? outcome?.hasCome : undefined;
  useLaterTries(hasCome === false, () => setOutcome(undefined));
  return (
    <View style={[styles.frame, !hasCome && !instead && styles.empty, style]}>
      {!hasCome && instead}
      {uri && hasCome !== false && (
        <PhoneImage
          {...look}
          source={{ uri }}
          style={StyleSheet.absoluteFill}
          onLoad={() => setOutcome({ uri, hasCome: true })}
          onError={() => setOutcome({ uri, hasCome: false })}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  empty: { backgroundColor: '#8080802E' }, // on light and on dark
});

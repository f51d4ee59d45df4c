import { useState, type ReactElement } from 'react';
import { StyleSheet, View, type ImageProps, type StyleProp, type ViewStyle } from 'react-native';

import { PhoneImage } from '../../../platform/views/PhoneImage';
import { useLaterTries } from '../hooks/useLaterTries';

interface ServerImageProps extends Pick<ImageProps, 'accessibilityLabel' | 'resizeMode'> {
  uri?: string | null;
  style: StyleProp<ViewStyle>;
  /** Shows until the picture is there. */
  instead?: ReactElement;
}

/** A picture of the server. One that did not come is asked for again by itself. */
export function ServerImage({ uri, style, instead, ...look }: ServerImageProps) {
  const [lostUri, setLostUri] = useState<string>();
  const [shownUri, setShownUri] = useState<string>();
  const isLost = Boolean(uri) && uri === lostUri;
  useLaterTries(isLost, () => setLostUri(undefined));
  return (
    <View style={[styles.frame, style]}>
      {(!uri || uri !== shownUri) && instead}
      {uri && !isLost ? (
        <PhoneImage
          {...look}
          source={{ uri }}
          style={StyleSheet.absoluteFill}
          onLoad={() => setShownUri(uri)}
          onError={() => setLostUri(uri)}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });

import { useRef, type ComponentType, type ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';
import ImageZoom, { type ImageZoomProps } from 'react-native-image-pan-zoom';

export interface ZoomAreaProps {
  onTap: () => void;
  /** Called with whether it is larger than it began. */
  onZoom: (isEnlarged: boolean) => void;
  /** As large as the screen. */
  children: ReactNode;
}

/** Two fingers enlarge what lies in it, and one moves it then. */
export function ZoomArea({ onTap, onZoom, children }: ZoomAreaProps) {
  const { width, height } = useWindowDimensions();
  const isEnlarged = useRef(false);
  return (
    <Zoom
      cropWidth={width}
      cropHeight={height}
      imageWidth={width}
      imageHeight={height}
      minScale={1}
      maxScale={5}
      enableDoubleClickZoom={false}
      doubleClickInterval={0}
      onClick={onTap}
      onMove={({ scale }) => onZoom((isEnlarged.current = scale > 1))}
      // What lies around it may take a swipe over, as long as nothing is enlarged.
      onPanResponderTerminationRequest={() => !isEnlarged.current}
    >
      {children}
    </Zoom>
  );
}

// Its types are from before React wanted children named.
const Zoom = ImageZoom as unknown as ComponentType<ImageZoomProps & { children: ReactNode }>;

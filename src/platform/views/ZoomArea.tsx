import { ReactNativeZoomableView } from '@openspacelabs/react-native-zoomable-view';
import type { ReactNode } from 'react';

export interface ZoomAreaProps {
  onTap: () => void;
  /** Called with whether it is larger than it began. */
  onZoom: (isEnlarged: boolean) => void;
  children: ReactNode;
}

/** Two fingers enlarge what lies in it, and one moves it then. */
export const ZoomArea = ({ onTap, onZoom, children }: ZoomAreaProps) => (
  <ReactNativeZoomableView
    minZoom={1}
    maxZoom={5}
    initialZoom={1}
    bindToBorders
    disablePanOnInitialZoom
    doubleTapDelay={0}
    animatePin={false}
    onSingleTap={onTap}
    onTransform={({ zoomLevel }) => onZoom(zoomLevel > 1)}
    // What lies around it may take a swipe over, as long as nothing is enlarged.
    onPanResponderTerminationRequest={(_, __, { zoomLevel }) => zoomLevel <= 1}
  >
    {children}
  </ReactNativeZoomableView>
);

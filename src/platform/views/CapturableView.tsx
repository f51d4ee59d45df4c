import { useImperativeHandle, useRef, type Ref } from 'react';
import { View, type ViewProps } from 'react-native';

import { captureView } from '../captureView';

export interface Capturable {
  /** Draws the view into a PNG file, also what lies outside the screen, and completes with its address for `dropCapture`. */
  capture(): Promise<string>;
}

/** A view that can be made a picture of. */
export function CapturableView({ ref, ...props }: ViewProps & { ref?: Ref<Capturable> }) {
  const view = useRef<View>(null);
  useImperativeHandle(ref, () => ({ capture: () => captureView(view.current) }), []);
  // Android leaves out views that only hold others, and there would be nothing to draw.
  return <View {...props} ref={view} collapsable={false} />;
}

import { useRef } from 'react';
import { TransformComponent, TransformWrapper } from 'react-zoom-pan-pinch';

import type { ZoomAreaProps } from './ZoomArea';

/** A finger or mouse that moves farther did not tap. */
const TAP_REACH = 6;

export function ZoomArea({ onTap, onZoom, children }: ZoomAreaProps) {
  const start = useRef<{ x: number; y: number }>(null);

  function press(x: number, y: number) {
    const from = start.current ?? { x, y }; // a screen reader presses without a pointer
    start.current = null;
    if (Math.hypot(x - from.x, y - from.y) < TAP_REACH) onTap();
  }

  return (
    <div
      style={filling}
      onPointerDown={({ clientX: x, clientY: y }) => (start.current = { x, y })}
      onClick={({ clientX, clientY }) => press(clientX, clientY)}
    >
      <TransformWrapper
        minScale={1}
        maxScale={5}
        doubleClick={{ disabled: true }}
        panning={{ releaseAtBounds: true }}
        onTransform={(_, { scale }) => onZoom(scale > 1)}
      >
        <TransformComponent wrapperStyle={filling} contentStyle={filling}>
          {children}
        </TransformComponent>
      </TransformWrapper>
    </div>
  );
}

const filling = { display: 'flex', width: '100%', height: '100%' };

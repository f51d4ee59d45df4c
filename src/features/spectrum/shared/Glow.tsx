import { useId } from 'react';

import { Drawing } from '../../../platform/views/Drawing';

interface GlowProps {
  color: string;
  /** How strong the light is at which part of the way out. */
  fading: readonly (readonly [offset: number, opacity: number])[];
}

/** Light that fades from the middle of the view around it. */
export function Glow({ color, fading }: GlowProps) {
  const id = useId();
  const stops = fading.map(([offset, opacity]) => `<stop offset="${offset}" stop-color="${color}" stop-opacity="${opacity}"/>`);
  return (
    <Drawing
      viewBox="0 0 24 24"
      body={`<radialGradient id="${id}">${stops.join('')}</radialGradient><circle cx="12" cy="12" r="12" fill="url(#${id})"/>`}
    />
  );
}

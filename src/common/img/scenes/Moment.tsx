/*
 * Draws a device on a pale disc with a round badge at its lower right. The caller gives the device
 * as SVG markup and picks the badge's sign by key; a plus gets a yellow badge, the others a teal
 * one.
 */
import { useId } from 'react';
import { View } from 'react-native';

import { Drawing } from '../../../platform/views/Drawing';

/**
 * Each sign is drawn around 0,0, because the badge's group moves that point to its middle at
 * 128,126. They inherit white lines without a fill, which is why the solid house sets both itself.
 */
const signs = {
  plus: '<path d="M0-8V8M-8 0H8"/>',
  tick: '<path d="M-8 1-2 7 8-6"/>',
  wifi: '<path d="M-10-3a14 14 0 0 1 20 0M-5 3a7 7 0 0 1 10 0M0 8.5v.01"/>',
  home: '<path fill="#fff" stroke="none" d="M0-11 11-1H8V9H2V3h-4v6h-6V-1h-3z"/>',
};

interface MomentProps {
  /** A drawing of 32 × 32. */
  picture: { body: string };
  sign: keyof typeof signs;
  size?: number;
}

/** A device at a step of its way into the account, which the sign beside it tells. */
export function Moment({ picture, sign, size = 160 }: MomentProps) {
  const ground = useId();
  return (
    <View style={{ width: size, height: size }}>
      <Drawing
        viewBox="0 0 160 160"
        body={`
<linearGradient id="${ground}" x2="0" y2="1"><stop stop-color="#fff"/><stop offset="1" stop-color="#e1f5f4"/></linearGradient>
<circle cx="80" cy="80" r="80" fill="url(#${ground})"/><ellipse cx="78" cy="120" rx="40" ry="3.5" fill="#2a7a78" fill-opacity=".16"/>
<g transform="translate(37 36) scale(2.7)">${picture.body}</g>
<g transform="translate(128 126)"><circle r="25" fill="#f7f7f7"/><circle r="20" fill="${sign === 'plus' ? '#fabf5a' : '#36c3bf'}"/>
<g fill="none" stroke="#fff" stroke-width="3.2" stroke-linecap="round" stroke-linejoin="round">${signs[sign]}</g></g>`}
      />
    </View>
  );
}

import { Drawing } from '../../../platform/views/Drawing';

/** A drop of water that waves hello, of 52 × 75. */
export const DropFriend = () => (
  <Drawing
    viewBox="0 0 52 75"
    body={`
<ellipse cx="26" cy="72" rx="15" ry="3" fill="#171717" fill-opacity=".08"/>
<path d="M20 60v10M32 60v10" stroke="#2a9c99" stroke-width="4" stroke-linecap="round"/>
<path d="M8 46l-5 8M44 42l5-11" stroke="#2a9c99" stroke-width="4" stroke-linecap="round"/>
<path d="M26 4C31 16 46 27 46 43a20 20 0 0 1-40 0C6 27 21 16 26 4z" fill="#36c3bf"/>
<path d="M13 40c0-7 4-12 8-17" fill="none" stroke="#fff" stroke-opacity=".55" stroke-width="3.500" stroke-linecap="round"/>
<circle cx="20" cy="42" r="2.600" fill="#171717"/><circle cx="33" cy="42" r="2.600" fill="#171717"/>
<circle cx="15.500" cy="48" r="2.800" fill="#ff9c91" fill-opacity=".7"/><circle cx="37.500" cy="48" r="2.800" fill="#ff9c91" fill-opacity=".7"/>
<path d="M21.500 49c2.500 3.500 7.500 3.500 10 0" fill="none" stroke="#171717" stroke-width="2" stroke-linecap="round"/>`}
  />
);

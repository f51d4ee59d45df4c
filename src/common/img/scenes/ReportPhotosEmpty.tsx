/*
 * Layers a soft blob, a tinted sheet, a white report and a camera into one SVG string, where what
 * comes later covers what came before. The report's text is grey bars from `lines`, inside the
 * group that tilts the sheet, so they turn with it.
 */
import camera from '@iconify-icons/fluent-emoji-flat/camera';

import { Drawing } from '../../../platform/views/Drawing';
import { moved } from '../moved';

/**
 * One bar for each width, 10 apart from `y` down: `lines(46, 56, 48, 56)` gives bars at 46, 56 and
 * 66 that are 56, 48 and 56 wide.
 */
const lines = (y: number, ...widths: number[]) =>
  widths.map((width, index) => `<rect x="38" y="${y + index * 10}" width="${width}" height="4" rx="2"/>`).join('');

/** A paper report, and the camera that keeps it. It fills its place. */
export const ReportPhotosEmpty = () => (
  <Drawing
    viewBox="0 0 140 147"
    body={`
<linearGradient id="report-photos-ground" x2="0" y2="1"><stop stop-color="#d8f5f3"/><stop offset="1" stop-color="#f4fcfb"/></linearGradient>
<path fill="url(#report-photos-ground)" d="M14 40C22 10 56 14 84 6s50 20 52 56-14 70-58 76S-2 96 14 40z"/>
<ellipse cx="74" cy="131" rx="46" ry="4" fill="#1c6f78" fill-opacity=".12"/>
<g transform="rotate(7 80 70)"><rect x="36" y="22" width="76" height="98" rx="6" fill="#bfe9e6"/></g>
<g transform="rotate(-4 66 72)"><path fill="#fff" d="M32 24a6 6 0 0 1 6-6h48l18 18v78a6 6 0 0 1-6 6H38a6 6 0 0 1-6-6z"/><path fill="#d8f5f3" d="M86 18l18 18H90a4 4 0 0 1-4-4z"/>
<rect x="38" y="30" width="30" height="6" rx="3" fill="#36c3bf"/><g fill="#dfe6e8">${lines(46, 56, 48, 56)}</g>
<path d="M38 88h10l5-10 8 18 6-12 3 4h12" fill="none" stroke="#ff9c91" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"/></g>
${moved(70, 70, 2, camera.body)}`}
  />
);

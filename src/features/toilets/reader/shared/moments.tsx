/*
 * Pictures for the steps of pairing a reader and teaching it a finger, each an SVG on a coloured
 * circle. `moment` turns a ground colour and a drawing into a component, and two helpers supply
 * the repeated parts: the back of the reader and the thick white signs. The components are made
 * once, when the module loads, so their types stay the same between renders.
 */
import sparkles from '@iconify-icons/fluent-emoji-flat/sparkles';
import thumbsUp from '@iconify-icons/fluent-emoji-flat/thumbs-up';
import { View } from 'react-native';

import { fingerprintReader } from '../../../../common/img/fingerprintReader';
import { smartToilet } from '../../../../common/img/smartToilet';
import { Drawing } from '../../../../platform/views/Drawing';

/**
 * Equal to the width of the view box, so one unit of a drawing is one unit of layout. Overlays
 * that are placed by the drawing's coordinates rely on this.
 */
export const SIZE = 200;

/** What just happens, on a round ground. People look at it for a moment only, so each has a colour and a shape of its own. */
const moment = (ground: string, body: string) =>
  function Moment() {
    return (
      <View style={{ width: SIZE, height: SIZE }}>
        <Drawing viewBox="0 0 200 200" body={`<circle cx="100" cy="100" r="100" fill="${ground}"/>${body}`} />
      </View>
    );
  };

/** The back of the reader, with the button to hold. */
const readerBack = (sign: string) => `
<g fill="none" stroke="#6aa7ef" stroke-width="4" stroke-linecap="round"><path stroke-opacity=".7" d="M36 74a66 66 0 0 0 0 52M164 74a66 66 0 0 1 0 52"/><path stroke-opacity=".35" d="M20 66a84 84 0 0 0 0 68M180 66a84 84 0 0 1 0 68"/></g>
<rect x="52" y="38" width="96" height="130" rx="26" fill="#3f5b74"/><rect x="52" y="34" width="96" height="128" rx="26" fill="#567690"/>
<circle cx="100" cy="98" r="32" fill="#3f5b74"/><circle cx="100" cy="96" r="29" fill="#fff"/>
<g transform="translate(100 96)" fill="none" stroke="#3f86e0" stroke-width="5" stroke-linecap="round" stroke-linejoin="round">${sign}</g>`;

/**
 * The sign is drawn in the coordinates of the whole picture, with its middle near 100, 100.
 */
const large = (sign: string) =>
  `<g fill="none" stroke="#fff" stroke-width="18" stroke-linecap="round" stroke-linejoin="round">${sign}</g>`;

/**
 * Signs for the reader's back are drawn around 0, 0, because `readerBack` moves the origin to the
 * middle of the button at 100, 96.
 */
export const ReaderWanted = moment('#e3edfb', readerBack('<path d="M-12 0h24M0-12v24"/>'));
export const TouchTaken = moment('#36c3bf', large('<path d="m54 104 32 32 62-68"/>'));
export const TouchRefused = moment('#ff6d6b', large('<path d="m66 66 68 68M134 66l-68 68"/>'));
/**
 * The thumb is 32 units wide and scaled by 4, so it covers 34 to 162 and sits about in the middle.
 */
export const FingerKnown = moment(
  '#fdeec6',
  `<g transform="translate(34 34) scale(4)">${thumbsUp.body}</g><g transform="translate(136 22) scale(1.5)">${sparkles.body}</g>`,
);

export const ReaderPairing = moment('#e3edfb', readerBack('<path d="M-9-7 9 8 0 16v-32l9 8L-9 7"/>'));
/**
 * The badge comes last so that it lies over both devices. Its pale circle of radius 27 leaves a
 * rim of 5 around the coloured one of 22, which sets it off from what is behind.
 */
export const ReaderPaired = moment(
  '#dff4f2',
  `<g transform="translate(24 52) scale(2.9)">${smartToilet.body}</g><g transform="translate(116 52) scale(2)">${fingerprintReader.body}</g>
<circle cx="148" cy="140" r="27" fill="#f7f7f7"/><circle cx="148" cy="140" r="22" fill="#36c3bf"/>
<path fill="none" stroke="#fff" stroke-width="4.5" stroke-linecap="round" stroke-linejoin="round" d="m138 141 7 8 14-16"/>`,
);

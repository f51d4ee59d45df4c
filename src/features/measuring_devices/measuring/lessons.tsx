/*
 * Draws the pictures that show how to measure, as SVG text handed to `Drawing`. `lesson` turns a
 * function that returns shapes into a component, and puts a round backdrop behind them. The shapes
 * share one coordinate space of 240 by 188, with the vertical middle line at x = 120.
 */
import { useId } from 'react';
import { View } from 'react-native';

import { Drawing } from '../../../platform/views/Drawing';

/** Each teaches one thing. */
const lesson = (shapes: (id: string) => string) =>
  function Lesson() {
    // An id in SVG must not be used twice where drawings share a document, so each mounted picture
    // gets its own. `PutOnCuff` names its clip path with it, while `StandOnScale` has nothing to
    // name and ignores it.
    const id = useId();
    // The view has the size of the viewBox, so one unit is one layout point. The circle comes
    // first and lies behind the rest. It spans x 34 to 206, and `PutOnCuff` clips to the same
    // circle: its table top runs to x = 228 and would otherwise stick out. Change both circles
    // together.
    return (
      <View style={{ width: 240, height: 188, alignSelf: 'center' }}>
        <Drawing viewBox="0 0 240 188" body={`<circle cx="120" cy="94" r="86" fill="#d3ecec"/>${shapes(id)}`} />
      </View>
    );
  };

/**
 * One foot, drawn in the left half only. `StandOnScale` adds it a second time with x turned into
 * 240 - x: the big toe at 99 appears again at 141, each 21 from the middle line. Moving this foot
 * therefore moves both, and they stay symmetrical.
 */
const foot = `
<g fill="#f2b79b">
<path d="M86 88c8-3 17 1 18 11 1 8-4 13-4 20 0 8 2 12 1 19-1 8-7 12-14 11-8-1-11-8-10-16 1-9 2-12 1-20-1-9-1-22 8-25z"/>
<ellipse cx="99" cy="80" rx="5.6" ry="7"/><ellipse cx="88.5" cy="80" rx="3.8" ry="4.8"/><ellipse cx="80.8" cy="84" rx="3.4" ry="4.2"/><ellipse cx="75" cy="90" rx="3" ry="3.8"/><ellipse cx="71.5" cy="97" rx="2.6" ry="3.4"/></g>
<path fill="#e79f80" opacity=".5" d="M84 137c2 6 10 7 14 2 1 6-4 10-10 10-7-1-10-7-10-13z"/>`;

/** Two bare feet, as far from the middle. */
export const StandOnScale = lesson(
  () => `
<path fill="#9fc3cf" d="M34 142 54 46a14 14 0 0 1 14-11h104a14 14 0 0 1 14 11l20 96v10a13 13 0 0 1-13 13H47a13 13 0 0 1-13-13z"/>
<path fill="#e4f1f5" d="M54 42a14 14 0 0 1 14-11h104a14 14 0 0 1 14 11l20 96a13 13 0 0 1-13 17H47a13 13 0 0 1-13-17z"/>
<path stroke="#36c3bf" stroke-width="2" stroke-dasharray="5 5" stroke-linecap="round" d="M120 68v80"/>
<g fill="#b7d3dc"><path d="M68 76h40l-2 28H63z"/><path d="M132 76h40l5 28h-43z"/><path d="M61 112h44l-1 30H56z"/><path d="M135 112h44l5 30h-48z"/></g>
<rect fill="#24474f" x="96" y="40" width="48" height="20" rx="5"/>
<path fill="none" stroke="#5fe3dc" stroke-width="3" stroke-linecap="round" stroke-linejoin="round" d="M112 45h-5v10h5v-5h-5M124 45h-5v5h5v5h-5M130 55h.01M134 45h4v5h-3m3 0v5h-4"/>
${foot}<g transform="translate(240 0) scale(-1 1)">${foot}</g>`,
);

/** The cuff is as high as the heart. */
export const PutOnCuff = lesson(
  (round) => `
<clipPath id="${round}"><circle cx="120" cy="94" r="86"/></clipPath><g clip-path="url(#${round})">
<rect fill="#c9a27e" x="118" y="136" width="110" height="9" rx="3"/><rect fill="#b48a66" x="184" y="145" width="9" height="60"/>
<path fill="#fff" d="M58 190v-80c0-19 12-29 29-29s30 10 30 29v80z"/>
<path fill="#f2b79b" d="M78 62h18v22c0 6-18 6-18 0z"/><path fill="#e79f80" d="M80 72c6 4 12 3 16-1v7c-6 3-12 1-16-6z"/>
<path fill="#f2b79b" d="M70 42c0-13 8-20 19-20s18 8 18 19c0 3 3 6 3 8s-3 2-3 3c0 9-6 17-16 17-12 0-21-12-21-27z"/>
<path fill="#5b4636" d="M70 58c-9-12-8-29 3-36 10-7 29-6 34 5 1 4-1 8-5 8-6 0-11-1-14 1-1 5-1 9-4 12-3-4-8-2-6 3 1 3 3 4 4 4-1 4-6 7-12 3z"/>
</g>
<g fill="none" stroke-linecap="round" stroke-linejoin="round"><path stroke="#f2b79b" stroke-width="17" d="M98 98l16 31h58"/><path stroke="#e3edf2" stroke-width="22" d="M96 93l3 6"/></g>
<path fill="#f2b79b" d="M166 120.5h16c7 0 12 3 12 8.5s-5 8.5-12 8.5h-16z"/>
<path stroke="#3a52b5" stroke-width="24" d="M98 101l10.5 20"/><path stroke="#6f8ae0" stroke-width="7" d="M90.5 105l10.5 20"/>
<path fill="none" stroke="#ff6d6b" stroke-width="2.4" stroke-dasharray="1 6" stroke-linecap="round" d="M84 111h40"/>
<path fill="#ff6d6b" d="M74 121c-9-7-12-10-8-15 3-3 6-2 8 1 2-3 5-4 8-1 4 5 1 8-8 15z"/>`,
);

import { moved } from '../../../common/img/moved';

/** Drawn in 100 × 100, and as small as the other pictures of a scene. */
const drawing = (shapes: string) => ({ body: moved(0, 0, 0.32, shapes) });

/** Flat drawings of 32 × 32, by the kind of device. */
export const deviceDrawings: ReadonlyMap<unknown, { body: string }> = new Map([
  [
    'tsec_fat_scale',
    drawing(`
<path fill="#9fc3cf" d="M9 72 20 30a7 7 0 0 1 7-5h46a7 7 0 0 1 7 5l11 42v5a7 7 0 0 1-7 7H16a7 7 0 0 1-7-7z"/>
<path fill="#e4f1f5" d="M20 28a7 7 0 0 1 7-5h46a7 7 0 0 1 7 5l11 42a7 7 0 0 1-7 9H16a7 7 0 0 1-7-9z"/>
<path fill="#fff" d="M24 29a4 4 0 0 1 4-3h44a4 4 0 0 1 4 3l1 4H23z" opacity=".7"/>
<rect fill="#24474f" x="37" y="30" width="26" height="11" rx="3"/>
<path fill="none" stroke="#5fe3dc" stroke-width="1.7" stroke-linecap="round" stroke-linejoin="round" d="M45 33h-3v5.2h3v-2.6h-3M52 33h-3v2.6h3v2.6h-3M55 38.2h.01M58 33h2.6v2.6h-2m2 0v2.6H58"/>
<g fill="#b7d3dc"><path d="M29 46h12l-1 12H26z"/><path d="M59 46h12l3 12H60z"/><path d="M24 62h16l-1 12H21z"/><path d="M60 62h16l3 12H61z"/></g>`),
  ],
  [
    'ic_fat_scale',
    drawing(`
<ellipse fill="#2f4a5c" cx="50" cy="58" rx="42" ry="27"/>
<ellipse fill="#567690" cx="50" cy="53" rx="42" ry="27"/>
<ellipse fill="#6c8ca5" cx="50" cy="52" rx="37" ry="23"/>
<g fill="none" stroke="#d5e8ee" stroke-width="3.4" stroke-linecap="round"><path d="M24 42a33 19 0 0 0 0 20M76 42a33 19 0 0 1 0 20"/></g>
<rect fill="#1f3442" x="36" y="34" width="28" height="12" rx="4"/>
<path fill="none" stroke="#fff" stroke-width="1.7" stroke-linecap="round" stroke-linejoin="round" d="M44 37.4h-3v5.2h3V40h-3M51 37.4h-3V40h3v2.6h-3M54.5 42.6h.01M58 37.4h2.6V40h-2m2 0v2.6H58"/>`),
  ],
  [
    'sphygmomanometer',
    drawing(`
<path fill="none" stroke="#9fc3cf" stroke-width="3.4" stroke-linecap="round" d="M30 40c0-18 8-22 20-20s12 6 24 4"/>
<path fill="#3a52b5" d="M62 20c0-6 6-10 15-10s15 4 15 10v26c0 6-6 10-15 10s-15-4-15-10z"/>
<ellipse fill="#2c3f8f" cx="77" cy="20" rx="15" ry="8.5"/><ellipse fill="#eef1fb" cx="77" cy="20" rx="10.5" ry="5"/>
<path fill="#6f8ae0" d="M66 27.5c3 2 7 3 11 3v25.5c-9 0-15-4-15-10V21c0 2.6 1.6 4.9 4 6.5z"/>
<rect fill="#9fc3cf" x="8" y="39" width="60" height="50" rx="11"/>
<rect fill="#e4f1f5" x="8" y="36" width="60" height="50" rx="11"/>
<rect fill="#24474f" x="15" y="43" width="33" height="36" rx="5"/>
<g fill="none" stroke="#5fe3dc" stroke-width="2.2" stroke-linecap="round" stroke-linejoin="round"><path d="M22 49v8M27 49h5v4h-5v4h5M37 49h5v8h-5z"/><path d="M27 64h5v8h-5zm0 4h5M37 64h5v8h-5z"/></g>
<path fill="#ff8d8b" d="M20.5 71c-2.6-2.1-3.4-3-2.3-4.3.8-.9 1.8-.5 2.3.3.5-.8 1.5-1.2 2.3-.3 1.1 1.3.3 2.2-2.3 4.3z"/>
<circle fill="#36c3bf" cx="58" cy="52" r="5.2"/><rect fill="#b7d3dc" x="53.5" y="64" width="9" height="4" rx="2"/><rect fill="#b7d3dc" x="53.5" y="72" width="9" height="4" rx="2"/>`),
  ],
  [
    'lz_bracelet',
    drawing(`
<path fill="#3d5a73" d="M37 10a6 6 0 0 1 6-6h14a6 6 0 0 1 6 6l3 26H34zM34 64h32l-3 26a6 6 0 0 1-6 6H43a6 6 0 0 1-6-6z"/>
<path fill="#567690" d="M40.5 10a4 4 0 0 1 4-4h11a4 4 0 0 1 4 4l2.5 26H38zM38 64h24l-2.5 26a4 4 0 0 1-4 4h-11a4 4 0 0 1-4-4z"/>
<g fill="#3d5a73"><circle cx="50" cy="80" r="1.7"/><circle cx="50" cy="86" r="1.7"/></g>
<rect fill="#2b4152" x="29" y="24" width="42" height="52" rx="14"/><rect fill="#16242e" x="32" y="27" width="36" height="46" rx="11"/>
<path fill="none" stroke="#5fe3dc" stroke-width="2.6" stroke-linecap="round" stroke-linejoin="round" d="M38 58h5l3-7 5 12 4-9 2 4h5"/>
<g fill="none" stroke="#fff" stroke-width="2.2" stroke-linecap="round" stroke-linejoin="round"><path d="M43 36h5l-3 9M54 36h4v4h-4v5h4"/></g>`),
  ],
]);

import testTube from '@iconify-icons/fluent-emoji-flat/test-tube';

import { Drawing } from '../../../platform/views/Drawing';

/** What a value of the urine tells, twice as wide as high. */
export const UrineExplained = () => (
  <Drawing
    viewBox="0 0 320 160"
    body={`
<path d="M0 0h320v130c-60 34-110-14-170 4S50 160 0 128z" fill="#ffe3b1"/>
<circle cx="160" cy="78" r="52" fill="#fff" fill-opacity=".65"/>
<g transform="translate(128 46) scale(2)">${testTube.body}</g>
<g fill="#fabf5a"><circle cx="66" cy="54" r="8" fill-opacity=".6"/><circle cx="88" cy="88" r="5" fill-opacity=".45"/>
<circle cx="246" cy="48" r="6" fill-opacity=".5"/><circle cx="262" cy="86" r="10" fill-opacity=".35"/></g>`}
  />
);

import lotus from '@iconify-icons/fluent-emoji-flat/lotus';

import { Drawing } from '../../../platform/views/Drawing';

/** Quiet water, for a coloured ground. It fills its place. */
export const CalmPicture = () => (
  <Drawing
    viewBox="0 0 160 120"
    body={`
<g fill="none" stroke="#fff" stroke-width="1.5"><ellipse cx="80" cy="86" rx="40" ry="9" stroke-opacity=".55"/>
<ellipse cx="80" cy="86" rx="58" ry="15" stroke-opacity=".32"/><ellipse cx="80" cy="86" rx="76" ry="21" stroke-opacity=".16"/></g>
<g transform="translate(48 22) scale(2)">${lotus.body}</g>`}
  />
);

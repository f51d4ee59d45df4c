import muscle from '@iconify-icons/fluent-emoji-flat/flexed-biceps';
import running from '@iconify-icons/fluent-emoji-flat/running-shoe';
import sun from '@iconify-icons/fluent-emoji-flat/sunrise';
import orange from '@iconify-icons/fluent-emoji-flat/tangerine';
import drop from '@iconify-icons/fluent-emoji-flat/test-tube';

import { moved } from '../../../../common/img/moved';
import { waterGlass } from '../../../../common/img/waterGlass';
import { tableOf } from '../../../../ground/tableOf';

const skippingRope = {
  body: `<path d="M8 9C2 34 30 34 24 9" fill="none" stroke="#e88083" stroke-width="2.500" stroke-linecap="round"/>
<path d="M8 3v7M24 3v7" stroke="#7d4533" stroke-width="4.500" stroke-linecap="round"/>`,
};

/** SVG elements in a space of 44 × 44, round. */
const picture = (color: string, { body }: { body: string }) =>
  `<circle cx="22" cy="22" r="22" fill="${color}" fill-opacity=".18"/>${moved(9, 9, 0.81, body)}`;

export const defaultPicture = picture('#FABF5A', drop);

/** By the id of the planned action. */
export const planPictures = tableOf({
  morning_urine: picture('#FABF5A', sun),
  random_urine: defaultPicture,
  drink_water: picture('#6CA4F5', waterGlass),
  shoulder_arm_stretch: picture('#9C9EE8', muscle),
  supply_vc: picture('#FEB26A', orange),
  jogging: picture('#6DC1A7', running),
  skipping_rope: picture('#E88083', skippingRope),
});

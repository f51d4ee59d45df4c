/*
 * Holds the drawings of the recommendation page as SVG markup, under the same ids as the
 * recommendations. The strings are put together when the module loads, with helpers for the shapes
 * that recur, and picturesOf looks them up. Within a drawing later shapes cover earlier ones, so
 * the order of the markup is the order of depth.
 */
import apple from '@iconify-icons/fluent-emoji-flat/red-apple';
import shoe from '@iconify-icons/fluent-emoji-flat/running-shoe';

import { moved } from '../../../common/img/moved';
import { waterGlass } from '../../../common/img/waterGlass';
import { text } from '../../../ground/readers';
import { tableOf } from '../../../ground/tableOf';

/**
 * x and y are the centre. Half of the outline lies outside the radius, so a bubble of 13 reaches
 * 13.75.
 */
const bubble = (x: number, y: number, r: number) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="#fff" fill-opacity=".1" stroke="#fff" stroke-opacity=".35" stroke-width="1.5"/>`;

/**
 * Drawn round a point at the top of the trunk, which x and y then place: the crown reaches 52 up
 * and 12 down, the trunk 46 down. At y 108 and a scale of 0.9 the foot stands at 108 + 46 × 0.9 =
 * 149.4. The trunk comes first, so that the crown covers its upper end.
 */
const tree = (x: number, y: number, scale: number, fruit: string) =>
  moved(
    x,
    y,
    scale,
    `<path d="M-3 0h6l2 46H-5z" fill="#6d8f2f"/><path d="M0-52c22 0 34 14 34 32S20 12 0 12-34-2-34-20s12-32 34-32z" fill="#7fae35"/>
<path d="M-8-44c14-4 30 6 32 20" fill="none" stroke="#fff" stroke-opacity=".25" stroke-width="5" stroke-linecap="round"/>
<g fill="${fruit}"><circle cx="-16" cy="-24" r="5"/><circle cx="4" cy="-34" r="5"/><circle cx="18" cy="-12" r="5"/><circle cx="-4" cy="-6" r="5"/></g>`,
  );

/** For each recommendation: a drawing of 32 × 32 for its card, and one of 375 × 260 for the foot of its page. */
const pictures = tableOf<{ card: string; ground: string }>({
  water: {
    card: waterGlass.body,
    ground: `${bubble(40, 84, 10)}${bubble(66, 66, 5)}${bubble(318, 82, 13)}${bubble(288, 70, 5)}${bubble(344, 108, 5)}
<path fill="#fff" fill-opacity=".14" d="M0 122c46-26 94-26 141-4s94 22 141 0 70-18 93-8v150H0z"/>
<path fill="#fff" fill-opacity=".18" d="M0 158c39 20 78 20 117 2s86-20 129 2 86 18 129-4v102H0z"/>
<path fill="#0584b8" fill-opacity=".55" d="M0 202c46-18 92-14 138 2s98 16 144 0 70-14 93-6v62H0z"/>`,
  },
  sports: {
    card: shoe.body,
    ground: `
<circle cx="292" cy="128" r="38" fill="#fff" fill-opacity=".34"/><circle cx="292" cy="128" r="54" fill="#fff" fill-opacity=".16"/>
<g fill="#fff" fill-opacity=".4"><rect x="160" y="84" width="64" height="12" rx="6"/><rect x="180" y="74" width="30" height="18" rx="9"/></g>
<path fill="#f28f1e" fill-opacity=".55" d="M0 128c54-46 106-44 158-12s110 42 217-16v160H0z"/>
<path fill="#d9632e" fill-opacity=".75" d="M0 178c110-44 250-48 375-14v96H0z"/>
<g fill="none" stroke="#fff" stroke-opacity=".6" stroke-width="2.5"><path d="M-4 196c112-40 256-42 383-10M-4 220c112-36 256-38 383-10M-4 246c112-32 256-34 383-8"/></g>`,
  },
  fruits: {
    card: apple.body,
    ground: `
<circle cx="164" cy="106" r="24" fill="#fff" fill-opacity=".3"/><circle cx="164" cy="106" r="36" fill="#fff" fill-opacity=".14"/>
<path fill="#88b43b" fill-opacity=".7" d="M0 142c60-34 130-32 190-8s120 18 185-14v140H0z"/>
${tree(296, 108, 0.9, '#ffd15c')}${tree(84, 126, 0.7, '#ff8a6b')}${tree(232, 132, 0.55, '#ff8a6b')}
<path fill="#74a02e" d="M0 196c70-30 150-30 222-10s110 14 153 0v74H0z"/>
<g fill="none" stroke="#fff" stroke-opacity=".35" stroke-width="2" stroke-linecap="round"><path d="M48 216q4-10 10-12M56 218q0-10 4-16M176 204q4-10 10-12M184 206q0-10 4-16M316 214q4-10 10-12M324 216q0-10 4-16"/></g>`,
  },
});

/**
 * The id comes from the route and may be anything, so the result can be missing: Action then
 * leaves out ground and card. An id added here needs an entry among the recommendations too, or
 * its card does not show.
 */
export const picturesOf = (id: unknown) => pictures[text(id) ?? ''];

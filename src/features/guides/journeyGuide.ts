/*
 * Describes a single picture for a guide, aimed at the calendar icon near the bottom. Its drawing
 * is one SVG string joined from the stops, a dashed path and two icons.
 */
import calendar from '@iconify-icons/fluent-emoji-flat/spiral-calendar';
import trophy from '@iconify-icons/fluent-emoji-flat/trophy';

import { IconNames } from '../../common/img/iconNames';
import { moved } from '../../common/img/moved';
import type { GuidePicture } from './GuideCard';

/**
 * The dashed path below runs through the same points, so a stop and the path have to move
 * together. Stops 0 and 1 are teal, stop 2 is white.
 */
const stops = [
  [28, 84],
  [64, 62],
  [100, 72],
]
  .map(([x, y], stop) => `<circle cx="${x}" cy="${y}" r="7" fill="${stop < 2 ? '#00DCCA' : '#fff'}"/>`)
  .join('');

/** Where the actions of a journey are. */
export const journeyGuide: readonly GuidePicture[] = [
  {
    width: 206,
    height: 381,
    target: { end: 'bottom', left: 98, width: 56, height: 56, icon: IconNames.JOURNEY_CALENDAR },
    title: '开始一段旅程',
    text: '选一个旅程加入，每天的行动就会出现在日历里。',
    drawing: `<path d="M28 84 64 62l36 10 50-34" fill="none" stroke="#fff" stroke-opacity=".4" stroke-width="3" stroke-dasharray="2 7" stroke-linecap="round"/>${stops}${moved(134, 12, 1.5, trophy.body)}${moved(20, 16, 0.9, calendar.body)}`,
  },
];

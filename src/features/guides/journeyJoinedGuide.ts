/*
 * Builds the three pictures shown for a joined journey, sized for the given window. The first has
 * a fixed size and points at the calendar icon; the other two span the window less 32 and carry a
 * drawn sample, a report and an action, as the picture of their target. The samples are plain SVG
 * strings made once, and only the sizes around them depend on the window.
 */
import droplet from '@iconify-icons/fluent-emoji-flat/droplet';
import trophy from '@iconify-icons/fluent-emoji-flat/trophy';

import { IconNames } from '../../common/img/iconNames';
import { moved } from '../../common/img/moved';
import type { GuidePicture } from './GuideCard';

const teal = '#00DCCA';

/**
 * Bars stand on the line y = 168, and since y grows downwards each starts at 168 less its height.
 * Day 0 gives x 16, y 146, height 22; day 6 gives x 172, y 102, height 66.
 */
const days = [0, 1, 2, 3, 4, 5, 6]
  .map((day) => {
    // The list needs one height for each day above, or the ! hides an undefined and the bar gets
    // NaN.
    const height = [22, 34, 28, 46, 40, 58, 66][day]!;
    return `<rect x="${16 + day * 26}" y="${168 - height}" width="12" height="${height}" rx="6" fill="${teal}" fill-opacity="${0.3 + day / 10}"/>`;
  })
  .join('');

const report = `<rect width="343" height="192" rx="12" fill="#262b2b"/><g fill="#fff"><text x="16" y="34" font-size="16" fill-opacity=".7">旅程报告</text>
<text x="327" y="34" font-size="14" text-anchor="end" fill-opacity=".5">第7天</text><text x="16" y="74" font-size="22" font-weight="600">越来越好</text></g>${days}
<circle cx="268" cy="122" r="50" fill="${teal}" fill-opacity=".12"/>${moved(238, 92, 1.9, trophy.body)}`;

/**
 * The ring sits at 39, half of the 78 in height, and its arc runs clockwise from the top to the
 * left, three quarters of the way round.
 */
const action = `<rect width="343" height="78" rx="12" fill="#16403d"/>${moved(16, 25, 0.9, droplet.body)}
<g fill="#fff"><text x="60" y="36" font-size="16" font-weight="500">喝水</text><text x="60" y="56" font-size="12" fill-opacity=".5">今天已经喝了六杯</text></g>
<g transform="translate(305 39)" fill="none" stroke="${teal}" stroke-width="4"><circle r="18" stroke-opacity=".2"/><path d="M0-18a18 18 0 1 1-18 18" stroke-linecap="round"/></g>`;

/** Where the actions of a journey are, how people see that they get on, and what is to do today. */
export function journeyJoinedGuide(window: { width: number }): readonly GuidePicture[] {
  const width = window.width - 32;
  // Scales a height from the 343-wide drawings to the real width, so the proportions stay. A
  // window of 375 gives a width of 343 and high(192) = 192; one of 411 gives 379 and about 212.
  const high = (height: number) => (height * width) / 343;
  const whole = { end: 'top', left: 0, width } as const;
  return [
    {
      width: 206,
      height: 381,
      target: { end: 'bottom', left: 98, width: 56, height: 56, icon: IconNames.JOURNEY_CALENDAR },
      title: '旅程开始了',
      text: '每天的行动都在日历里，完成一项，就打一次卡。',
      drawing: [28, 58, 88]
        .map(
          (y, row) =>
            `<rect x="28" y="${y - 10}" width="150" height="22" rx="8" fill="#fff" fill-opacity=".1"/><circle cx="42" cy="${y + 1}" r="6" fill="${row < 2 ? teal : 'none'}" stroke="${teal}" stroke-width="2"/><rect x="58" y="${y - 2}" width="${[64, 48, 76][row]}" height="6" rx="3" fill="#fff" fill-opacity="${row < 2 ? 0.4 : 0.8}"/>`,
        )
        .join(''),
    },
    {
      width,
      height: high(313),
      target: { ...whole, height: high(192), picture: { viewBox: '0 0 343 192', body: report } },
      title: '旅程报告',
      text: '在这里看看自己的进步。',
    },
    {
      width,
      height: high(191),
      target: { ...whole, height: high(78), picture: { viewBox: '0 0 343 78', body: action } },
      title: '今天的行动',
      text: '点按一项行动，就可以开始。',
    },
  ];
}

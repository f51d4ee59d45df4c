/*
 * Lays out the week as a winding dotted way with a picture and a few words at each day. `days` is
 * the one source: `stops` turns it into positions and markup, `body` joins these, and the label
 * for screen readers reads the same words. All but the view is worked out once, when the module
 * loads.
 */
import bed from '@iconify-icons/fluent-emoji-flat/bed';
import milk from '@iconify-icons/fluent-emoji-flat/glass-of-milk';
import salad from '@iconify-icons/fluent-emoji-flat/green-salad';
import shoe from '@iconify-icons/fluent-emoji-flat/running-shoe';
import sun from '@iconify-icons/fluent-emoji-flat/sun';
import tangerine from '@iconify-icons/fluent-emoji-flat/tangerine';
import telephone from '@iconify-icons/fluent-emoji-flat/telephone-receiver';
import { View } from 'react-native';

import { Drawing } from '../../../platform/views/Drawing';
import { moved } from '../moved';

/**
 * The order counts: it sets the place from top to bottom and, by turns, the side.
 */
const days = [
  { day: '周日', text: '晒晒太阳', hue: 40, picture: sun },
  { day: '周一', text: '喝一杯奶', hue: 205, picture: milk },
  { day: '周二', text: '多吃蔬菜', hue: 140, picture: salad },
  { day: '周三', text: '快走一圈', hue: 232, picture: shoe },
  { day: '周四', text: '吃个橙子', hue: 30, picture: tangerine },
  { day: '周五', text: '早点睡觉', hue: 256, picture: bed },
  { day: '周六', text: '问候家人', hue: 350, picture: telephone },
];

const WIDTH = 375;
const TOP = 90;
const DAY_HEIGHT = 190;
/**
 * Seven days make 90 + 7 × 190 = 1420, and another day would lengthen the picture by itself.
 */
const HEIGHT = TOP + days.length * DAY_HEIGHT;

/** Each day's picture stands on the other side of the way, its words beside it. */
const stops = days.map(({ day, text, hue, picture }, index) => {
  const isLeft = index % 2 === 0;
  // The words keep 20 from the disc of radius 66: on the left 110 + 66 + 20 = 196, on the right
  // 265 - 66 - 20 = 179, where they end instead of start.
  const [x, y, textX] = [isLeft ? 110 : 265, TOP + 80 + index * DAY_HEIGHT, isLeft ? 196 : 179];
  const anchor = isLeft ? 'start' : 'end';
  return {
    way: index ? `S${x} ${y - 95} ${x} ${y}` : `M${x} ${y}`,
    body: `<circle cx="${x}" cy="${y}" r="66" fill="hsl(${hue}, 45%, 24%)"/><circle cx="${x}" cy="${y}" r="52" fill="hsl(${hue}, 70%, 92%)"/>
${moved(x - 32, y - 32, 2, picture.body)}<g fill="#fff" font-family="sans-serif" text-anchor="${anchor}">
<text x="${textX}" y="${y - 8}" font-size="15" fill-opacity=".6">${day}</text><text x="${textX}" y="${y + 22}" font-size="23" font-weight="bold">${text}</text></g>`,
  };
});

/**
 * The way comes first so that the discs cover it. Dashes of 1 with round caps look like dots.
 */
const body = `<path fill="none" stroke="#fff" stroke-opacity=".16" stroke-width="5" stroke-linecap="round" stroke-dasharray="1 14" d="${stops.map(({ way }) => way).join('')}"/>
${stops.map(({ body }) => body).join('')}`;

/** One good thing for each day of the week, as wide as the screen. */
export const WeekContent = () => (
  <View
    role="img"
    aria-label={days.map(({ day, text }) => `${day}${text}`).join('，')}
    style={{ width: '100%', aspectRatio: WIDTH / HEIGHT }}
  >
    <Drawing viewBox={`0 0 ${WIDTH} ${HEIGHT}`} body={body} />
  </View>
);

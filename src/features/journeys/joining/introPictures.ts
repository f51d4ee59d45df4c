import heart from '@iconify-icons/fluent-emoji-flat/anatomical-heart';
import scale from '@iconify-icons/fluent-emoji-flat/balance-scale';
import calendar from '@iconify-icons/fluent-emoji-flat/calendar';
import chart from '@iconify-icons/fluent-emoji-flat/chart-increasing';
import clipboard from '@iconify-icons/fluent-emoji-flat/clipboard';
import bloodDrop from '@iconify-icons/fluent-emoji-flat/drop-of-blood';
import droplet from '@iconify-icons/fluent-emoji-flat/droplet';
import herb from '@iconify-icons/fluent-emoji-flat/herb';
import microbe from '@iconify-icons/fluent-emoji-flat/microbe';
import shower from '@iconify-icons/fluent-emoji-flat/shower';
import sparkles from '@iconify-icons/fluent-emoji-flat/sparkles';
import stethoscope from '@iconify-icons/fluent-emoji-flat/stethoscope';
import thermometer from '@iconify-icons/fluent-emoji-flat/thermometer';
import toilet from '@iconify-icons/fluent-emoji-flat/toilet';
import warning from '@iconify-icons/fluent-emoji-flat/warning';

import { moved } from '../../../common/img/moved';
import { waterGlass as glass } from '../../../common/img/waterGlass';
import type { journeyLookOf } from '../journeyTypes';

type Shape = { body: string };
type Row = readonly [icon: Shape, title: string, text: string];

interface IntroPicture {
  width: number;
  height: number;
  /** SVG elements. */
  body: string;
  /** The same for those who cannot see it. */
  text: string;
}

const WIDTH = 375;
const HEAD = 300;
const ROW = 100;

function picture(hue: number, [main, right, left]: readonly [Shape, Shape, Shape], title: string, lead: string, ...rows: Row[]) {
  const height = HEAD + rows.length * ROW + 16;
  const card = ([icon, heading, text]: Row, place: number) =>
    `<g transform="translate(20 ${HEAD + place * ROW})"><rect width="335" height="88" rx="16" fill="#fff"/>
<circle cx="46" cy="44" r="28" fill="hsl(${hue}, 70%, 94%)"/>${moved(30, 28, 1, icon.body)}
<text x="90" y="38" font-size="18" font-weight="600" fill="#171717">${heading}</text>
<text x="90" y="64" font-size="15" fill="#595a6c">${text}</text></g>`;
  const body = `<rect width="${WIDTH}" height="${height}" fill="hsl(${hue}, 60%, 92%)"/>
<circle cx="188" cy="146" r="82" fill="#fff" fill-opacity=".65"/><ellipse cx="188" cy="206" rx="54" ry="5" fill="hsl(${hue}, 40%, 40%)" fill-opacity=".16"/>
${moved(134, 92, 3.4, main.body)}${moved(252, 150, 1.5, right.body)}${moved(80, 88, 1.3, left.body)}
<g text-anchor="middle"><text x="188" y="250" font-size="26" font-weight="600" fill="#171717">${title}</text>
<text x="188" y="278" font-size="16" fill="#595a6c">${lead}</text></g>${rows.map(card).join('')}`;
  const text = [title, lead, ...rows.flatMap(([, heading, line]) => [heading, line])].join('，');
  return { width: WIDTH, height, body, text };
}

/** What a journey is about, one below the other. */
export const introPictures: Record<ReturnType<typeof journeyLookOf>['introPicArr'][number], IntroPicture> = {
  heartResearch: picture(
    4,
    [heart, stethoscope, sparkles],
    '一起守护心脏',
    '每天几分钟，帮助心衰研究，也了解自己',
    [bloodDrop, '每天量血压', '起床后静坐五分钟再测量'],
    [scale, '每天称体重', '三天重了两公斤以上，请联系医生'],
    [toilet, '每四天一次尿检', '像平常一样如厕就好'],
    [chart, '看见每天的变化', '所有行动都在日历里'],
    [warning, '胸闷、气短或浮肿', '请马上就医，不要等到下次测量'],
  ),
  infectionBasics: picture(
    198,
    [droplet, microbe, sparkles],
    '远离泌尿感染',
    '先了解它，再预防它',
    [thermometer, '常见的信号', '尿频、尿急，排尿时刺痛'],
    [microbe, '为什么会反复', '喝水少、常憋尿，细菌更容易停留'],
  ),
  infectionHabits: picture(
    165,
    [glass, herb, droplet],
    '三个好习惯',
    '不难，每天做一点就好',
    [glass, '多喝水', '少量多次，全天均匀地喝'],
    [toilet, '不憋尿', '有了尿意，就去洗手间'],
    [shower, '注意清洁', '从前往后擦，内裤选透气的'],
  ),
  infectionWay: picture(
    36,
    [calendar, clipboard, sparkles],
    '旅程这样进行',
    '随时可以退出',
    [clipboard, '回答几个问题', '让旅程适合您的生活'],
    [calendar, '每天几个行动', '在日历里查看和打卡'],
    [stethoscope, '发热、腰痛或血尿', '请尽快去看医生'],
  ),
};

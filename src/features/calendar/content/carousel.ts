import alarmClock from '@iconify-icons/fluent-emoji-flat/alarm-clock';
import bed from '@iconify-icons/fluent-emoji-flat/bed';
import bellPepper from '@iconify-icons/fluent-emoji-flat/bell-pepper';
import bowl from '@iconify-icons/fluent-emoji-flat/bowl-with-spoon';
import broccoli from '@iconify-icons/fluent-emoji-flat/broccoli';
import calendar from '@iconify-icons/fluent-emoji-flat/calendar';
import cherries from '@iconify-icons/fluent-emoji-flat/cherries';
import clipboard from '@iconify-icons/fluent-emoji-flat/clipboard';
import rice from '@iconify-icons/fluent-emoji-flat/cooked-rice';
import cooking from '@iconify-icons/fluent-emoji-flat/cooking';
import moon from '@iconify-icons/fluent-emoji-flat/crescent-moon';
import egg from '@iconify-icons/fluent-emoji-flat/egg';
import fish from '@iconify-icons/fluent-emoji-flat/fish';
import plate from '@iconify-icons/fluent-emoji-flat/fork-and-knife-with-plate';
import milk from '@iconify-icons/fluent-emoji-flat/glass-of-milk';
import grapes from '@iconify-icons/fluent-emoji-flat/grapes';
import salad from '@iconify-icons/fluent-emoji-flat/green-salad';
import hospital from '@iconify-icons/fluent-emoji-flat/hospital';
import knife from '@iconify-icons/fluent-emoji-flat/kitchen-knife';
import label from '@iconify-icons/fluent-emoji-flat/label';
import leafyGreen from '@iconify-icons/fluent-emoji-flat/leafy-green';
import bulb from '@iconify-icons/fluent-emoji-flat/light-bulb';
import lotus from '@iconify-icons/fluent-emoji-flat/lotus';
import memo from '@iconify-icons/fluent-emoji-flat/memo';
import noPhones from '@iconify-icons/fluent-emoji-flat/no-mobile-phones';
import olive from '@iconify-icons/fluent-emoji-flat/olive';
import pill from '@iconify-icons/fluent-emoji-flat/pill';
import speech from '@iconify-icons/fluent-emoji-flat/speech-balloon';
import stethoscope from '@iconify-icons/fluent-emoji-flat/stethoscope';
import sun from '@iconify-icons/fluent-emoji-flat/sun';
import tangerine from '@iconify-icons/fluent-emoji-flat/tangerine';
import teacup from '@iconify-icons/fluent-emoji-flat/teacup-without-handle';
import thermometer from '@iconify-icons/fluent-emoji-flat/thermometer';
import warning from '@iconify-icons/fluent-emoji-flat/warning';

import { waterGlass } from '../../../common/img/waterGlass';
import { tableOf } from '../../../ground/tableOf';
import { tofu } from './ownFoods';

export interface CarouselPage {
  /** One thing, in few words. */
  text: string;
  /** A drawing of 32 × 32. */
  picture: { body: string };
}

const page = (text: string, picture: CarouselPage['picture']): CarouselPage => ({ text, picture });

/** Pages to turn, by the action that they explain. */
export const carousel = tableOf<readonly CarouselPage[]>({
  sisteen_plus_eight_diet: [
    page('八小时内吃完三餐\n其余时间不进食', alarmClock),
    page('比如上午十点吃第一餐\n傍晚六点前吃完', plate),
    page('不进食的时候\n喝白水或淡茶', teacup),
    page('蛋白质和蔬菜\n一样都不少', salad),
    page('觉得头晕\n马上吃点东西', warning),
    page('孕期或有慢性病\n先问问医生', stethoscope),
  ],
  mediterranean_diet: [
    page('每餐半盘蔬菜', salad),
    page('主食换成全谷物', rice),
    page('每周吃两次鱼', fish),
    page('凉拌用橄榄油', olive),
    page('把水果当甜点', grapes),
  ],
  supplement_GABA: [
    page('睡前一小时\n调暗灯光', bulb),
    page('放下手机', noPhones),
    page('喝一杯温牛奶', milk),
    page('慢慢呼吸十次', lotus),
    page('房间凉一点\n睡得更香', bed),
    page('每天同一时间上床', moon),
  ],
  cranberry_supplement: [
    page('一小把蔓越莓\n拌进酸奶', cherries),
    page('选没有加糖的', label),
    page('多喝水，不憋尿', waterGlass),
    page('刺痛或发热时\n请去看医生', thermometer),
  ],
  take_a_calcium_supplement: [
    page('每天一杯奶', milk),
    page('豆腐也有很多钙', tofu),
    page('绿叶菜别忘了', leafyGreen),
    page('晒晒太阳\n帮助吸收', sun),
  ],
  VC_supplement: [
    page('每天一份新鲜水果', tangerine),
    page('彩椒里也很多', bellPepper),
    page('大火快炒\n少一点流失', cooking),
    page('现切现吃', knife),
  ],
  egg_supplement: [page('早餐一个鸡蛋', egg), page('水煮最清爽', bowl), page('配上蔬菜\n营养更全', broccoli)],
  nephrology_treatment: [
    page('先预约肾内科', calendar),
    page('带上最近的\n检测报告', clipboard),
    page('写下哪里不舒服', memo),
    page('说说正在吃的药', pill),
    page('听不懂\n就多问一句', speech),
    page('按约定的时间复查', hospital),
  ],
});

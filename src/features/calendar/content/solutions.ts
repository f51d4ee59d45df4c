import alarmClock from '@iconify-icons/fluent-emoji-flat/alarm-clock';
import banana from '@iconify-icons/fluent-emoji-flat/banana';
import beans from '@iconify-icons/fluent-emoji-flat/beans';
import bellPepper from '@iconify-icons/fluent-emoji-flat/bell-pepper';
import beverageBox from '@iconify-icons/fluent-emoji-flat/beverage-box';
import blueberries from '@iconify-icons/fluent-emoji-flat/blueberries';
import bowl from '@iconify-icons/fluent-emoji-flat/bowl-with-spoon';
import broccoli from '@iconify-icons/fluent-emoji-flat/broccoli';
import bubbleTea from '@iconify-icons/fluent-emoji-flat/bubble-tea';
import bubbles from '@iconify-icons/fluent-emoji-flat/bubbles';
import camel from '@iconify-icons/fluent-emoji-flat/camel';
import carrot from '@iconify-icons/fluent-emoji-flat/carrot';
import cheese from '@iconify-icons/fluent-emoji-flat/cheese-wedge';
import cherryBlossom from '@iconify-icons/fluent-emoji-flat/cherry-blossom';
import chestnut from '@iconify-icons/fluent-emoji-flat/chestnut';
import chocolate from '@iconify-icons/fluent-emoji-flat/chocolate-bar';
import rice from '@iconify-icons/fluent-emoji-flat/cooked-rice';
import cow from '@iconify-icons/fluent-emoji-flat/cow';
import cup from '@iconify-icons/fluent-emoji-flat/cup-with-straw';
import egg from '@iconify-icons/fluent-emoji-flat/egg';
import fish from '@iconify-icons/fluent-emoji-flat/fish';
import fourOclock from '@iconify-icons/fluent-emoji-flat/four-oclock';
import milk from '@iconify-icons/fluent-emoji-flat/glass-of-milk';
import goat from '@iconify-icons/fluent-emoji-flat/goat';
import herb from '@iconify-icons/fluent-emoji-flat/herb';
import jar from '@iconify-icons/fluent-emoji-flat/jar';
import knot from '@iconify-icons/fluent-emoji-flat/knot';
import leafyGreen from '@iconify-icons/fluent-emoji-flat/leafy-green';
import mushroom from '@iconify-icons/fluent-emoji-flat/mushroom';
import nineOclock from '@iconify-icons/fluent-emoji-flat/nine-oclock';
import oyster from '@iconify-icons/fluent-emoji-flat/oyster';
import pear from '@iconify-icons/fluent-emoji-flat/pear';
import runner from '@iconify-icons/fluent-emoji-flat/person-running';
import walker from '@iconify-icons/fluent-emoji-flat/person-walking';
import potato from '@iconify-icons/fluent-emoji-flat/potato';
import apple from '@iconify-icons/fluent-emoji-flat/red-apple';
import sweetPotato from '@iconify-icons/fluent-emoji-flat/roasted-sweet-potato';
import runningShoe from '@iconify-icons/fluent-emoji-flat/running-shoe';
import sheaf from '@iconify-icons/fluent-emoji-flat/sheaf-of-rice';
import shrimp from '@iconify-icons/fluent-emoji-flat/shrimp';
import strawberry from '@iconify-icons/fluent-emoji-flat/strawberry';
import sun from '@iconify-icons/fluent-emoji-flat/sun';
import cloudySun from '@iconify-icons/fluent-emoji-flat/sun-behind-cloud';
import sunflower from '@iconify-icons/fluent-emoji-flat/sunflower';
import sushi from '@iconify-icons/fluent-emoji-flat/sushi';
import tangerine from '@iconify-icons/fluent-emoji-flat/tangerine';
import teacup from '@iconify-icons/fluent-emoji-flat/teacup-without-handle';
import teapot from '@iconify-icons/fluent-emoji-flat/teapot';
import tomato from '@iconify-icons/fluent-emoji-flat/tomato';
import tropicalFish from '@iconify-icons/fluent-emoji-flat/tropical-fish';
import whiteFlower from '@iconify-icons/fluent-emoji-flat/white-flower';

import { tableOf } from '../../../ground/tableOf';
import * as own from './ownFoods';

/** A drawing of 32 × 32. */
interface Picture {
  body: string;
}

export interface Solution {
  name: string;
  /** Of the ground, in degrees. */
  hue: number;
  main: Picture;
  companion?: Picture;
}

const picture = (hue: number, name: string, main: Picture, companion?: Picture): Solution => ({ hue, name, main, companion });

const pictures = {
  milk: picture(205, '牛奶', milk),
  broccoli: picture(120, '西兰花', broccoli),
  egg: picture(40, '鸡蛋', egg),
  sugar_free_yoghurt: picture(205, '无糖酸奶', bowl, blueberries),
  shrimp: picture(16, '虾', shrimp),
  almond: picture(30, '杏仁', own.almond),
  orange: picture(30, '橙子', tangerine),
  tomato: picture(8, '番茄', tomato),
  capsicum: picture(120, '彩椒', bellPepper),
  fish: picture(195, '鱼', fish),
  tea: picture(150, '茶', teapot),
  natto: picture(30, '纳豆', beans),
  chocolates: picture(20, '黑巧克力', chocolate),
  mushroom: picture(25, '菌菇', mushroom),
  seaweed: picture(150, '海带', own.seaweed),
  salmon: picture(16, '三文鱼', sushi),
  rope_skipping: picture(232, '跳绳', runningShoe, knot),
  jogging: picture(232, '慢跑', runner),
  brisk_walk: picture(232, '快走', walker),
  morning910: picture(45, '上午9到10点', nineOclock, sun),
  afternoon4: picture(35, '下午4点', fourOclock, sun),
  othertime: picture(200, '其他时间', alarmClock, cloudySun),
  cow_milk: picture(205, '牛奶', milk, cow),
  goat_milk: picture(190, '羊奶', milk, goat),
  camel_milk: picture(40, '骆驼奶', milk, camel),
  tofu: picture(45, '豆腐', own.tofu),
  beancurd_stick: picture(45, '腐竹', own.tofuSkin),
  dried_beancurd: picture(30, '豆干', own.driedTofu),
  seafish: picture(195, '海鱼', tropicalFish),
  cowry: picture(195, '贝类', oyster),
  carrot_tassel: picture(120, '萝卜缨', leafyGreen, carrot),
  "shepherd's_purse": picture(120, '荠菜', herb),
  amaranthus: picture(330, '苋菜', leafyGreen, cherryBlossom),
  yogurt: picture(205, '酸奶', bowl, strawberry),
  cheese: picture(45, '奶酪', cheese),
  milk_powder: picture(205, '奶粉', jar, milk),
  green_tea: picture(140, '绿茶', teacup, herb),
  guihua_tea: picture(45, '桂花茶', teacup, sunflower),
  jasmine_tea: picture(90, '茉莉花茶', teapot, whiteFlower),
  'sugar-free_tea': picture(150, '无糖茶', bubbleTea),
  'sugar-free_soda': picture(195, '无糖苏打水', cup, bubbles),
  'sugar-free_milk': picture(205, '无糖牛奶', beverageBox, milk),
  meal_powder: picture(270, '代餐粉', jar, sheaf),
  meal_stick: picture(270, '代餐棒', chocolate, sheaf),
  meal_milk_shake: picture(270, '代餐奶昔', cup, strawberry),
  walnut: picture(30, '核桃', own.walnut),
  hazelnut: picture(30, '榛子', chestnut),
  spinach: picture(120, '菠菜', leafyGreen),
  pumpkin: picture(30, '南瓜', own.pumpkin),
  apple: picture(8, '苹果', apple),
  banana: picture(48, '香蕉', banana),
  pear: picture(75, '梨', pear),
  oatmeal: picture(40, '燕麦', bowl, sheaf),
  brown_rice: picture(30, '糙米', rice, sheaf),
  millet: picture(48, '小米', sheaf),
  potato: picture(35, '土豆', potato),
  sweet_potato: picture(330, '红薯', sweetPotato),
  yam: picture(35, '山药', own.yam),
  taro: picture(285, '芋头', own.taro),
};

/** What people can eat, drink or do to carry out an action, by the ids of the server. */
export const Calendar_Solution = tableOf<Solution>({
  ...pictures,
  eggs: pictures.egg,
  oats: pictures.oatmeal,
  staple_food_brown_rice: pictures.brown_rice,
  staple_food_millet: pictures.millet,
});

import heart from '@iconify-icons/fluent-emoji-flat/anatomical-heart';
import bed from '@iconify-icons/fluent-emoji-flat/bed';
import bone from '@iconify-icons/fluent-emoji-flat/bone';
import broccoli from '@iconify-icons/fluent-emoji-flat/broccoli';
import chair from '@iconify-icons/fluent-emoji-flat/chair';
import clipboard from '@iconify-icons/fluent-emoji-flat/clipboard';
import rice from '@iconify-icons/fluent-emoji-flat/cooked-rice';
import cup from '@iconify-icons/fluent-emoji-flat/cup-with-straw';
import droplet from '@iconify-icons/fluent-emoji-flat/droplet';
import eye from '@iconify-icons/fluent-emoji-flat/eye';
import footprints from '@iconify-icons/fluent-emoji-flat/footprints';
import milk from '@iconify-icons/fluent-emoji-flat/glass-of-milk';
import pill from '@iconify-icons/fluent-emoji-flat/pill';
import apple from '@iconify-icons/fluent-emoji-flat/red-apple';
import salt from '@iconify-icons/fluent-emoji-flat/salt';
import stethoscope from '@iconify-icons/fluent-emoji-flat/stethoscope';
import sun from '@iconify-icons/fluent-emoji-flat/sun';
import thermometer from '@iconify-icons/fluent-emoji-flat/thermometer';
import toilet from '@iconify-icons/fluent-emoji-flat/toilet';
import toothbrush from '@iconify-icons/fluent-emoji-flat/toothbrush';

import { clock } from '../../clock';
import type { Article } from './Articles';

interface Text {
  _id: string;
  title: string;
  summary: string;
  picture: { body: string };
  hue: number;
  paragraphs: string[];
}

const texts: Text[] = [
  {
    _id: 'morning_urine',
    title: '为什么医生总要晨尿',
    summary: '睡了一夜的尿液最浓，也最诚实',
    picture: toilet,
    hue: 178,
    paragraphs: [
      '夜里不喝水，肾脏把一整晚的废物浓缩在一起。少量的蛋白、糖或红细胞，在稀释的尿里可能查不出来，在晨尿里却很明显。',
      '起床后先不要喝水，第一次排尿时放掉开头的一小段，留取中间的部分。开头的那一段冲走了尿道口的细菌，结果会更干净。',
      '偶尔错过一次没有关系。重要的是每次都在差不多的时间检测，这样前后的数值才能放在一起比较。',
    ],
  },
  {
    _id: 'urine_colour',
    title: '尿液的颜色在说什么',
    summary: '从浅黄到浓茶色，哪些需要留意',
    picture: droplet,
    hue: 44,
    paragraphs: [
      '浅黄、透明，说明水分刚刚好。颜色越深，身体越缺水：喝两杯水，过两个小时再看一次。',
      '红心火龙果、甜菜和某些维生素会让尿液变红或变成亮黄色，停吃一天就会恢复。',
      '没有吃过这些食物，却出现红色、酱油色，或者连续几天泡沫久久不散，请尽快去医院做一次尿常规。',
    ],
  },
  {
    _id: 'drink_enough',
    title: '一天八杯水，真的需要吗',
    summary: '口渴、天气和运动，比杯数更可靠',
    picture: cup,
    hue: 200,
    paragraphs: [
      '一般成年人每天喝 1500 到 1700 毫升就够了，大约七八杯。汤、粥和水果里的水也算在内。',
      '出汗多、发烧或腹泻时要多喝一些；心脏或肾脏不好的人，请按医生说的量来喝。',
      '不必等到口渴才喝。把杯子放在看得见的地方，起床、上午、下午各一杯，很快就成了习惯。',
    ],
  },
  {
    _id: 'less_salt',
    title: '少吃一勺盐，血压先知道',
    summary: '藏在酱油、挂面和零食里的盐',
    picture: salt,
    hue: 210,
    paragraphs: [
      '每天的盐不要超过 5 克，大约是一个啤酒瓶盖平平的一盖。许多人吃进去的，是它的两倍。',
      '酱油、榨菜、火腿肠、挂面和话梅都很咸。炒菜出锅前再放盐，舌头尝到的咸味一样，用量却能少三分之一。',
      '口味变淡需要两三周。用醋、柠檬、葱姜和花椒提味，家里人往往感觉不到盐少了。',
    ],
  },
  {
    _id: 'measure_blood_pressure',
    title: '在家量血压，先坐五分钟',
    summary: '同一只手臂，同一个时间，数值才可信',
    picture: stethoscope,
    hue: 190,
    paragraphs: [
      '量之前半小时不抽烟、不喝咖啡、不运动，上过厕所后，背靠椅子安静地坐五分钟。',
      '袖带绑在裸露的上臂，和心脏一样高，松紧以能伸进两根手指为准。量的时候不说话，双脚平放，不要跷腿。',
      '早晚各量两次，中间隔一分钟，取平均值。在家里连续几天都高于 135/85，就该请医生看一看。',
    ],
  },
  {
    _id: 'deep_sleep',
    title: '睡不着的时候，先离开床',
    summary: '让床只和睡觉有关',
    picture: bed,
    hue: 250,
    paragraphs: [
      '躺下二十分钟还醒着，就起来坐一会儿，开一盏暗灯，听听轻音乐。困了再回到床上。这样身体会重新记住：床是用来睡觉的。',
      '每天在同一个时间起床，周末也一样。前一晚没睡好，第二天也不要补觉太久，午睡控制在半小时以内。',
      '睡前一小时放下手机。屏幕的光和里面的消息，都会告诉大脑现在还是白天。',
    ],
  },
  {
    _id: 'ten_thousand_steps',
    title: '不必走一万步',
    summary: '六千步开始，身体就已经受益',
    picture: footprints,
    hue: 130,
    paragraphs: [
      '一万步最早只是一句宣传语。对大多数人来说，每天走六千到八千步，心脏和血管就能得到大部分的好处。',
      '比步数更重要的是快慢：微微出汗，还能说话，但唱不了歌，就是合适的速度。',
      '膝盖不舒服时，把一次长走分成三次，每次十分钟，饭后走最好。',
    ],
  },
  {
    _id: 'sit_less',
    title: '久坐一小时，起来两分钟',
    summary: '不需要健身房，只需要站起来',
    picture: chair,
    hue: 28,
    paragraphs: [
      '坐着不动时，腿上的肌肉几乎停止工作，血糖和血脂也就消耗得慢。即使下班后去运动，也补不回一整天的久坐。',
      '每小时站起来两分钟：接杯水，伸展肩膀，踮脚二十次。打电话的时候站着打，也是好办法。',
    ],
  },
  {
    _id: 'vegetables',
    title: '一餐里的蔬菜，应该占一半',
    summary: '用盘子来分，不用称重',
    picture: broccoli,
    hue: 110,
    paragraphs: [
      '把盘子分成两半：一半放蔬菜，另一半再分给主食和鱼、肉、蛋、豆腐。这样一餐的比例就不会错。',
      '深绿色、橙色和紫色的蔬菜营养更多。先焯水再凉拌，或者大火快炒，都能留住大部分的维生素。',
      '土豆、山药和玉米算主食，不算蔬菜。吃了它们，米饭就少盛一些。',
    ],
  },
  {
    _id: 'slow_sugar',
    title: '同样一碗饭，怎样让血糖升得慢',
    summary: '换一换顺序，加一把杂粮',
    picture: rice,
    hue: 50,
    paragraphs: [
      '先吃菜，再吃肉，最后吃饭。只是换了顺序，饭后的血糖就会升得更平缓。',
      '煮饭时用三分之一的糙米、燕麦或红豆代替白米。粥煮得越烂，血糖升得越快，不如吃干饭。',
      '饭后半小时走一走，哪怕只有十分钟，肌肉也会帮忙用掉一部分糖。',
    ],
  },
  {
    _id: 'fruit_time',
    title: '水果什么时候吃都可以',
    summary: '重要的是吃多少，和怎么吃',
    picture: apple,
    hue: 355,
    paragraphs: [
      '“早上是金，晚上是铁”没有根据。每天 200 到 350 克水果，大约是一个苹果加一个橘子，什么时候吃都好。',
      '整个吃，不要榨汁。榨汁去掉了膳食纤维，一杯橙汁里却有三四个橙子的糖。',
      '血糖高的人可以放在两餐之间，选苹果、梨、柚子和草莓，每次一个拳头大小。',
    ],
  },
  {
    _id: 'calcium',
    title: '骨头汤补不了钙',
    summary: '牛奶、豆腐和绿叶菜才是好来源',
    picture: bone,
    hue: 30,
    paragraphs: [
      '骨头里的钙几乎不溶于水。熬得发白的汤，白色来自脂肪，一大碗里的钙还不如一口牛奶。',
      '每天一杯牛奶或酸奶，一块豆腐，一大份绿叶菜，钙就基本够了。',
      '三十岁以后骨量慢慢减少。走路、跳舞、提重物都会给骨骼压力，让它把钙留下来。',
    ],
  },
  {
    _id: 'milk_discomfort',
    title: '一喝牛奶就肚子胀怎么办',
    summary: '多半是乳糖不耐受，不是过敏',
    picture: milk,
    hue: 215,
    paragraphs: [
      '很多成年人分解乳糖的能力变弱了，空腹喝一大杯牛奶，就会腹胀、排气或腹泻。',
      '可以从小半杯开始，和面包一起吃，慢慢加量；也可以换成酸奶、奶酪，或者无乳糖的牛奶。',
      '如果喝完后出疹子、嘴唇发肿或喘不过气，那是过敏，请停止饮用并尽快就医。',
    ],
  },
  {
    _id: 'sunshine',
    title: '晒太阳，十五分钟就够',
    summary: '隔着玻璃晒，身体得不到维生素 D',
    picture: sun,
    hue: 40,
    paragraphs: [
      '皮肤晒到太阳，会自己合成维生素 D，帮助身体吸收钙。玻璃会挡住其中有用的那部分光。',
      '上午十点前或下午四点后，露出手臂和小腿，晒十五分钟左右。皮肤发红就是晒多了。',
      '冬天和很少出门的人，可以请医生查一次血里的维生素 D，再决定要不要补充。',
    ],
  },
  {
    _id: 'tired_eyes',
    title: '看屏幕二十分钟，看远处二十秒',
    summary: '眼睛干涩，常常只是忘了眨眼',
    picture: eye,
    hue: 205,
    paragraphs: [
      '盯着屏幕时，眨眼的次数会减少一半以上，眼睛自然又干又酸。',
      '每二十分钟，抬头看六米以外的地方二十秒，再慢慢地眨十次眼睛。',
      '屏幕比眼睛略低，房间里开着灯。看东西突然变形、出现闪光或黑影时，请当天就去看眼科。',
    ],
  },
  {
    _id: 'brush_well',
    title: '刷牙出血，更要好好刷',
    summary: '牙龈在发炎，不是刷得太用力',
    picture: toothbrush,
    hue: 185,
    paragraphs: [
      '牙龈出血，多半是牙缝里的菌斑引起了炎症。越不敢刷，菌斑越多，出血也越厉害。',
      '软毛牙刷斜着对准牙龈边缘，小幅度地来回刷，一次两分钟。每晚再用一次牙线。',
      '坚持两周还在出血，请去洗一次牙。牙龈健康了，血糖也会更容易控制。',
    ],
  },
  {
    _id: 'fever',
    title: '发烧到多少度才吃退烧药',
    summary: '看体温，更要看人舒不舒服',
    picture: thermometer,
    hue: 8,
    paragraphs: [
      '体温超过 38.5℃，或者人很难受时，可以吃一次退烧药。两次之间至少隔六个小时，不要同时吃两种。',
      '多喝温水，穿得宽松一些，不要捂汗，也不要用酒精擦身。',
      '持续三天不退，或者伴有呼吸困难、意识模糊、剧烈头痛，请立刻去医院。',
    ],
  },
  {
    _id: 'medicine_with_water',
    title: '吃药，请用一杯白开水',
    summary: '茶、牛奶和柚子汁，都可能改变药效',
    picture: pill,
    hue: 170,
    paragraphs: [
      '牛奶里的钙会让一些抗生素失去作用；柚子汁会让部分降压药、降脂药在身体里变得过多。',
      '用一杯温水送服，站着或坐着吃，吃完不要马上躺下，药片才不会粘在食管里。',
      '忘了吃一次，不要下次加倍。看一看说明书，或者问问开药的医生。',
    ],
  },
  {
    _id: 'heart_signs',
    title: '这几种不舒服，请马上打 120',
    summary: '心脏求救时，不一定是胸口痛',
    picture: heart,
    hue: 350,
    paragraphs: [
      '胸口像被重物压住，超过十五分钟不缓解；疼痛传到左臂、后背、下巴；突然出冷汗、恶心、喘不过气，都可能是心梗。',
      '立刻停下活动，坐下或躺下，拨打 120，把门打开，等人来。不要自己开车去医院。',
      '老人和糖尿病人的症状往往不典型，只觉得特别累，或者胃不舒服。宁可多跑一趟，也不要硬扛。',
    ],
  },
  {
    _id: 'read_a_report',
    title: '体检报告上的箭头，不都是坏消息',
    summary: '三步看懂一张化验单',
    picture: clipboard,
    hue: 178,
    paragraphs: [
      '第一步，看超出了多少。刚刚越过参考范围一点点，常常只是前一晚没睡好，或者吃得太油。',
      '第二步，和以前的比一比。一直稳定的数值，比一次突然的变化更让人放心。把每年的报告拍下来，放在一起看。',
      '第三步，看医生写的结论。建议复查的项目，记下时间按时去；写着“请尽快就诊”的，这一周就去。',
    ],
  },
];

const DAYS_BETWEEN = 5;

/** What there is to read in the encyclopedia, the newest first. */
export const healthLife = (): Article[] =>
  texts.map(({ picture, hue, ...text }, index) => {
    const time = clock
      .dayjs()
      .startOf('day')
      .subtract(1 + index * DAYS_BETWEEN, 'day')
      .unix();
    return {
      ...text,
      category: 'health_life',
      tags: [],
      created_time: time,
      updated_time: time,
      cover: { body: picture.body, hue },
    };
  });

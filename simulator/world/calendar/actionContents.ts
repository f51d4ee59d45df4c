/** What an action is good for, by its id. Advice that everybody can follow; what only a doctor should say is left to doctors. */
export const contents: Readonly<Record<string, object | undefined>> = {
  take_a_calcium_supplement: {
    summary: {
      title: '每天一点钙，骨骼更安心',
      desc: '骨骼每天都在更新。三餐里有奶、豆制品和绿叶菜，大多数人就能吃够钙。',
    },
    solution: {
      title: '怎么补充',
      text: '任选两三样，分到三餐里',
      pics: ['cow_milk', 'tofu', 'yogurt', 'cheese', 'dried_beancurd', 'amaranthus'],
    },
    consult: true,
    crowd: ['不常喝奶的人', '很少晒太阳的人', '正在长身体的青少年', '年纪渐长，想保持行动灵活的人'],
    effects: ['是骨骼和牙齿的主要原料', '帮助肌肉正常收缩', '参与心脏的规律跳动'],
    purchase: ['DORVE-ca'],
    warm_tip: {
      tip: { text: '少量多次，吸收更好' },
      desc: '一次吃太多并不会吸收得更多。分到三餐里，再晒晒太阳，效果更好。正在服药或有肾脏疾病时，请先问问医生。',
    },
  },
  egg_supplement: {
    summary: { title: '一个鸡蛋，一份好蛋白', desc: '鸡蛋的蛋白质容易吸收，早上吃一个，上午不容易饿。' },
    solution: { title: '怎么吃', text: '水煮或蒸蛋最清爽，配上主食和蔬菜', pics: ['eggs', 'oats', 'tomato', 'broccoli'] },
    crowd: ['早餐常常只有主食的人', '运动后需要恢复的人'],
    effects: ['为肌肉提供原料', '让饱腹感更持久'],
    warm_tip: { tip: { text: '蛋黄也一起吃' }, desc: '蛋黄里有多种维生素。对鸡蛋过敏的人，请换成豆腐或鱼。' },
  },
  VC_supplement: {
    summary: { title: '把彩虹放进果盘', desc: '新鲜蔬果里的维生素 C 最容易得到，每天换着颜色吃。' },
    solution: { title: '怎么补充', text: '生吃或快炒，少一点流失', pics: ['orange', 'capsicum', 'tomato', 'broccoli'] },
    crowd: ['蔬果吃得少的人', '经常在外就餐的人'],
    effects: ['帮助身体吸收植物里的铁', '参与胶原蛋白的形成'],
    purchase: ['DORVE-vc'],
  },
  supplement_GABA: {
    summary: { title: '给大脑一个晚安信号', desc: '睡前一小时调暗灯光，放下手机，喝一杯温热的牛奶。' },
    solution: { title: '睡前小食', text: '少量就好，不要吃饱了再睡', pics: ['milk', 'banana', 'oatmeal', 'almond'] },
    consult: true,
    crowd: ['晚上难以放松的人', '睡前总想着工作的人'],
    effects: ['让身体慢慢安静下来', '帮助养成固定的作息'],
    purchase: ['GABA'],
    warm_tip: { tip: { text: '固定时间上床' }, desc: '周末也尽量在同样的时间睡觉和起床。长期睡不好时，请和医生聊一聊。' },
  },
  mediterranean_diet: {
    summary: { title: '简单又好吃的一餐', desc: '半盘蔬菜，四分之一全谷物，四分之一鱼或豆类，再加一点橄榄油。' },
    solution: { title: '买菜清单', text: '从喜欢的开始', pics: ['fish', 'tomato', 'broccoli', 'brown_rice', 'walnut'] },
    effects: ['纤维多，饱得更久', '少油少盐，身体更轻松'],
  },
  lack_of_sunlight: {
    summary: { title: '去有阳光的地方走走', desc: '露出手臂和小腿，在温和的阳光下待 20 分钟，避开正午。' },
    solution: { title: '什么时候去', text: '阳光温和的时段更舒服', pics: ['morning910', 'afternoon4', 'othertime'] },
    effects: ['帮助身体合成维生素 D', '让心情更明亮'],
    warm_tip: { tip: { text: '眼睛不要直视太阳' }, desc: '皮肤发红或发烫时，请马上回到阴凉处，并喝一点水。' },
  },
  moment_of_meditation: {
    summary: { title: '给自己半小时', desc: '坐直，闭上眼睛，只留意呼吸。走神了也没关系，慢慢回来就好。' },
    effects: ['让呼吸和心跳慢下来', '帮助注意力恢复'],
  },
  speed_walking_25: {
    summary: { title: '走起来', desc: '抬头挺胸，摆动手臂，走到微微出汗。' },
    solution: { title: '也可以换成', text: '选你喜欢的一种', pics: ['brisk_walk', 'jogging', 'rope_skipping'] },
    effects: ['锻炼心肺', '让晚上睡得更香'],
    warm_tip: {
      tip: { text: '先热身，再出发' },
      desc: '胸口不舒服、头晕或喘不过气时，请马上停下休息，并告诉家人。几分钟后没有好转，请拨打 120。',
    },
  },
  drink_water_2000: {
    summary: { title: '今天喝够水了吗', desc: '每次一小杯，一天七八次，不必等到口渴。' },
    solution: { title: '喝什么', text: '白水最好，也可以换换口味', pics: ['green_tea', 'jasmine_tea', 'sugar-free_soda'] },
    effects: ['帮助身体带走废物', '让皮肤和喉咙更舒服'],
    warm_tip: { tip: { text: '睡前少喝一点' }, desc: '这样夜里不用起床。医生嘱咐过限制饮水的人，请按医生说的喝。' },
  },
  causes_of_ca_loss: { record_id: 'causes_of_ca_loss' },
  chinese_standard_daily_calcium_intake: { record_id: 'chinese_standard_daily_calcium_intake' },
};

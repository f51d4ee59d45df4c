// What the actions of journeys show, for the server's plans and for the links of the phone page.

/** What an article asks at its end. */
export const question = {
  title: '每天喝够八杯水',
  subtitle: '少量多次，一天大约两升',
  buttons: [{ button_text: '加入行动计划', cmd: 'add_action' }, { button_text: '暂时不用' }],
};

const moods = {
  happly: '开心',
  excited: '兴奋',
  leisure: '悠闲',
  chillax: '放松',
  tired: '疲惫',
  speechless: '无语',
  nervous: '紧张',
  anxiety: '焦虑',
  fear: '害怕',
  sad: '难过',
  angry: '生气',
};

export const moodButtons = Object.entries(moods).map(([value, button_text]) => ({ value, button_text }));

/** What people can answer in place of a plain check-in. */
export const fruitAnswers = [
  { type: 'answer', buttons: [{ button_text: '吃了水果' }, { button_text: '吃了蔬菜' }] },
  {
    type: 'footnote',
    buttons: [
      { button_text: '我在吃维生素片', dialog: { title: '不用再补了', text: '按说明书的量吃就够了，吃多了会影响尿检。' } },
    ],
  },
];

const advice = (title: string, text: string) => ({ title, text });

export const content = {
  urinalysis: {
    title: '尿检',
    times: '每周两次',
    desc: {
      good: advice('指标很好', '继续每天喝水，每周检测两次就够了。'),
      poor: advice('水喝得不够', '最近尿液偏浓，请每天多喝两杯水。'),
    },
  },
  physical_exam: {
    title: '体检',
    times: '每年一次',
    desc: advice('今年该体检了', '选一个不忙的早晨，空腹去。'),
    basic: advice('基础项目', '身高、体重、血压'),
    lab: advice('化验项目', '血常规、尿常规、肝肾功能'),
  },
  gene: { title: '基因', desc: advice('了解自己的体质', '基因检测一生只需要做一次。') },
};

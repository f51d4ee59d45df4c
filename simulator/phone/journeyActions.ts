const question = {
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

const advice = (title: string, text: string) => ({ title, text });

const content = {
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

/** Actions of a journey, as the server describes them to the screens on which people do them. */
export const journeyActions = {
  ShortScienceAction: {
    detail: {
      id: 'introduce_gene',
      title: '钙是怎么流失的',
      actions: { active: { record_id: 'causes_of_ca_loss', pick_action: [question] } },
    },
    action: { state: 'active' },
  },
  ChoiceJourneyAction: {
    detail: {
      id: 'emotion_diary',
      title: '今天心情怎么样',
      actions: { active: { buttons: Object.entries(moods).map(([value, button_text]) => ({ value, button_text })) } },
    },
    action: { state: 'active' },
  },
  ContentAction: {
    detail: { id: 'physical_examination_plan', title: '您的健康建议', content },
    action: { state: 'active', desc: { selections: { 'urinalysis-desc': 'poor' } } },
  },
};

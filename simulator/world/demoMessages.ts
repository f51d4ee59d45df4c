import { timeOn } from './timeOn';

/** That of the toilet in the bedroom. */
export const DEMO_TOILET_CHANNEL = 'device_message_kyv-toilet-device.2301BBBK0017';

const article = (id: string) => ({ url: `/sites/content/${id}`, cover: { url: `/sites/content/${id}/cover` } });

/** What a toilet has had to say in three weeks, oldest first. */
export const demoMessages = () => [
  { time: timeOn(21, 9, 12), title: '马桶已联网', message: '主卧马桶已连接到 HOME-5G，可以开始检测了。' },
  { time: timeOn(20, 7, 5), title: '第一次检测完成', message: '报告已生成，可以在“检测”中查看。' },
  { time: timeOn(18, 10, 0), title: '每天喝多少水才算够？', message: '尿液的颜色会告诉你答案。', ...article('drink-well') },
  { time: timeOn(16, 3, 0), title: '自动清洁完成', message: '下一次清洁在明天凌晨 3 点。' },
  { time: timeOn(13, 8, 30), title: '回收盒快满了', message: '请在这两天清空回收盒，以免影响检测。' },
  { time: timeOn(11, 20, 15), title: '回收盒已清空', message: '谢谢，马桶已恢复正常。' },
  {
    time: timeOn(9, 10, 0),
    title: '睡得好，第二天的血压也更稳',
    message: '固定的起床时间，比早睡更容易坚持。',
    ...article('sleep-well'),
  },
  { time: timeOn(7, 3, 20), title: '固件已更新', message: '版本 3.2.1：检测更快，夜间灯光更柔和。' },
  { time: timeOn(5, 18, 40), title: '芯片剩余 20 片', message: '按您的习惯，大约还能用三周。' },
  {
    time: timeOn(3, 10, 0),
    title: '少一勺盐，肾脏轻松一点',
    message: '先从少喝汤底做起，每天吃盐不超过 5 克。',
    ...article('eat-light'),
  },
  { time: timeOn(2, 7, 2), title: '晨起检测提醒', message: '早晨的第一次排尿，结果最准。' },
  {
    time: timeOn(1, 19, 30),
    title: '饭后走一走，血糖更平稳',
    message: '十分钟就有效果，不必走得很快。',
    url: '/sites/content/walk-more',
  },
];

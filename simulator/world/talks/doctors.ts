import { readFileSync } from 'node:fs';
import { join } from 'node:path';

export const fileOf = (name: string) => readFileSync(join(__dirname, 'files', name));

/** As the content service knows them. */
export const doctors = [
  {
    userId: 90001,
    nickName: '沈慧',
    title: '主任医师',
    orgName: '澜栖健康管理中心',
    office: '肾内科',
    major: '尿常规异常、蛋白尿、泌尿系统感染和慢性肾病的早期管理',
    workMode: '0',
  },
  {
    userId: 90002,
    nickName: '周立群',
    title: '副主任医师',
    orgName: '澜栖健康管理中心',
    office: '营养科',
    major: '体重管理、血糖与血压的饮食调整',
    avatarPath: `data:image/png;base64,${fileOf('doctor.png').toString('base64')}`,
    workMode: '0',
  },
  // Keeps the talks in order, and is no doctor to ask.
  { userId: 90009, nickName: '健康助理', workMode: '1' },
];

export const TEAM = { id: 2, description: '两位专家在每天 8:00 至 22:00 回复您的问题。如遇紧急情况，请直接就医。' };

export const isDoctor = (uid: string) => doctors.some(({ userId }) => String(userId) === uid);

const answers: [asked: RegExp, answer: string][] = [
  [/^(你好|您好|在吗|医生好)/, '您好，请问哪里不舒服？出现多久了？'],
  [/胸.{0,3}[痛疼闷]|心口.{0,2}[痛疼]|喘不|昏|大出血/, '这种情况请不要等待，立刻拨打 120 或前往最近的急诊。'],
  [/发烧|发热|体温/, '请先量一下体温。超过 38.5℃ 或者持续两天以上，建议到医院就诊；现在多喝温水，好好休息。'],
  [
    /尿|蛋白|潜血|白细胞/,
    '一次异常不一定是生病。请明天早晨用第一次尿再测一次，把结果发给我。看得见血、排不出尿，或有发热、腰痛时，请当天就医。',
  ],
  [
    /血压/,
    '请安静坐五分钟后再量一次，早晚各记录一次。连续三天高于 135/85，请发给我看看。高于 180/120，或有剧烈头痛、胸痛、说话不清时，请立即就医。',
  ],
  [/血糖|糖/, '请告诉我数值，是空腹还是餐后测的。低于 3.9，或有手抖、出冷汗时，请马上吃几块糖或喝半杯果汁，十五分钟后再测。'],
  [
    /药|吃几/,
    '请拍一张药盒的照片发给我。在我确认之前，先按医嘱服用，不要自己加量。起疹子、嘴唇发肿或喘不过气时，请立即停药就医。',
  ],
  [/睡|失眠/, '睡前一小时请放下手机，下午三点后不要喝茶和咖啡。先坚持一周，再告诉我有没有好转。'],
  [/谢/, '不客气，有变化随时告诉我。'],
];

/** What a doctor says to a message. */
export function answerTo({ type, content }: { type: string; content: { text?: unknown } }) {
  if (type === 'image') return '照片收到了，看得很清楚。我先看一下，请问是从什么时候开始的？';
  if (type === 'result_data') return '结果收到了，我先看看异常的几项。最近饮水和睡眠怎么样？';
  if (type !== 'text') return '收到了，我看完后回复您。';
  const text = String(content.text);
  return answers.find(([asked]) => asked.test(text))?.[1] ?? '明白了。请问这种情况持续多久了？有没有其他不舒服？';
}

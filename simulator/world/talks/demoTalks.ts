import type { Report } from '../reports/Reports';
import { timeOn } from '../timeOn';

/** Something that was said some days ago; `at` is in Unix seconds. */
export type Line = { at: number; from: string } & (
  { type?: string; content: Record<string, unknown> } | { file: 'picture' | 'pdf' }
);

const SHEN = '90001';
const ZHOU = '90002';

/** Two minutes lie between two lines of a day. */
const onDay = (daysAgo: number, hour: number, lines: [from: string, said: string | Omit<Line, 'at' | 'from'>][]): Line[] =>
  lines.map(([from, said], index) => {
    const what = typeof said === 'string' ? { content: { text: said } } : said;
    return { at: timeOn(daysAgo, hour, 5 + index * 2), from, ...what } as Line;
  });

/** The newest report on urine that there was at that time. */
function reportAt(time: number, reports: readonly Report[]) {
  const earlier = reports.filter(({ type, created_time }) => type === 'BasicUrinalysisReportV3' && created_time < time);
  return earlier.toSorted((one, other) => other.created_time - one.created_time)[0];
}

/** The account with its two doctors. */
export function demoTalk(me: string, reports: readonly Report[]): Line[] {
  const result = reportAt(timeOn(4, 7), reports)?.result_data_ids[0];
  return [
    ...onDay(23, 20, [
      [me, '医生您好，我这两次检测的尿蛋白都是弱阳性，需要去医院吗？'],
      [SHEN, '您好，我是肾内科的沈慧。先别担心，弱阳性很常见。最近有没有剧烈运动、感冒或者熬夜？'],
      [me, '上周开始晨跑，每天五公里左右。'],
      [SHEN, '运动后尿蛋白会短暂升高。请停跑两天，用早晨的第一次尿再测一次。'],
      [me, '好的，周末测完告诉您。'],
      [SHEN, '好。这两天每天喝水 1500 毫升以上，少吃咸的。'],
    ]),
    ...onDay(20, 8, [
      [me, '今天早上重新测了，尿蛋白是阴性。'],
      [SHEN, '很好，说明是运动引起的。晨跑可以继续，先减到三公里。'],
      [me, '还有一个问题，我在吃这个钙片，会影响检测吗？'],
      [me, { file: 'picture' }],
      [SHEN, '看到了，这个剂量没有问题，不影响尿常规的结果。'],
      [SHEN, '随餐吃，吸收会更好；当天多喝两杯水。'],
      [me, '明白了，谢谢沈医生！'],
      [SHEN, '不客气。'],
    ]),
    ...onDay(12, 21, [
      [me, '想再问一下饮食。体检说我血糖接近上限，平时应该怎么吃？'],
      [SHEN, '我请营养科的周医生来回答您。'],
      [ZHOU, '您好，我是营养科的周立群。请问是空腹血糖吗？数值是多少？'],
      [me, '空腹 5.9。'],
      [ZHOU, '还在正常范围，不用吃药。主食先减三分之一，把白米饭换一半成杂粮。'],
      [me, '水果可以吃吗？'],
      [ZHOU, '可以，放在两餐之间，每天一个拳头大小。果汁就不要喝了。'],
      [me, '晚上经常加班，饿了怎么办？'],
      [ZHOU, '一小杯无糖酸奶，或者十颗左右的坚果。十点以后尽量不要再吃。'],
      [ZHOU, '我整理了一份建议，您可以存下来对照着做。'],
      [ZHOU, { file: 'pdf' }],
      [me, '太详细了，谢谢两位医生。'],
    ]),
    ...onDay(4, 7, [
      [me, '医生，麻烦帮我看看最近一次的结果。'],
      [me, { type: 'result_data', content: { id: result } }],
      [SHEN, '收到，我看一下。'],
      [SHEN, '总体不错。偶尔有一两项轻微波动很正常，不用着急。'],
      [me, '需要注意什么吗？'],
      [SHEN, '这几天多喝水、吃清淡些，三天后早晨再测一次，我们对比着看。'],
      [me, '好的，我记下了。'],
    ]),
    ...onDay(1, 19, [
      [SHEN, '这两天感觉怎么样？复测以后把结果发给我就行。'],
      [me, '感觉不错，明早就测。'],
      [SHEN, '好，早点休息。'],
    ]),
  ];
}

/** A family, in which each member's newest report is announced. */
export function demoFamilyTalk([father = '', me = '', husband = '']: readonly string[], reports: readonly Report[]): Line[] {
  const newest = reportAt(timeOn(2, 9), reports);
  return [
    ...onDay(6, 18, [
      [father, '周末回来吃饭吗？你妈买了鱼。'],
      [me, '回！周六中午到。爸，这两天血压量了没有？'],
      [father, '量了，128，挺好的。'],
      [husband, '爸，我带了新的茶叶。'],
    ]),
    ...onDay(2, 9, [
      [father, { type: 'family_share_result_data', content: { id: newest?._id } }],
      [me, '看到了，爸，记得多喝水。'],
      [father, '知道啦。'],
    ]),
  ];
}

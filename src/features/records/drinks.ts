import type { IconName } from '../../common/img/iconNames';

/** By the drink's name. Any other drink looks like a beer. */
export const ICON_WINE: ReadonlyMap<unknown, IconName> = new Map([
  ['啤酒', 'RECORD_BEER'],
  ['鸡尾酒', 'RECORD_COCKTAIL'],
  ['果酒', 'RECORD_FRUITWINE'],
  ['红酒', 'RECORD_GRAPE'],
  ['白酒', 'RECORD_LIQUOR'],
  ['黄酒', 'RECORD_HUANGWINE'],
  ['威士忌', 'RECORD_WHISKY'],
]);

/** Up to how many grams of alcohol in a day each of them is said. */
const messages: [grams: number, message: string][] = [
  [4, '人生苦短，难得微醺。希望对你来说，今天是美好的一天~'],
  [7, '恭喜你！今日小酌成就已达成✔\u{FE0F}'],
  [10, '悄悄告诉你：每天喝酒是会变老的！'],
  [20, '不要以助眠为借口，继续贪杯哦~'],
  [30, '站在每日饮酒量的安全线上，再喝可就要跟健康say goodbye了......'],
  [40, '不管你承不承认，至少在交警眼里，你已经“醉酒”了~'],
  [50, '今日饮酒量成功打败全国 699999999 个人，也不知道该夸，还是不该夸......'],
  [70, '喝够了吗？没喝够还可以考虑第二场。（骗你的）'],
  [90, '酒逢知己千杯少，能喝多少喝多少，干杯！'],
  [110, '本周饮酒安全额度已用尽，剩下几天，给自己的肠胃放个假吧！'],
  [140, '清醒与酒醉，只在一念之间。健康与疾病同样。'],
  [180, '你的肝脏刚刚递交了一份加班投诉信，下次可别再喝这么多啦~'],
  [Infinity, '今日饮酒量已经爆表！心肝脾肺肾的辞职报告已经打到我这里来了！！！'],
];

export function alcoholConsumptionText(grams: number | string) {
  const amount = Number(grams);
  return amount > 0 ? messages.find(([limit]) => amount <= limit)?.[1] : undefined;
}

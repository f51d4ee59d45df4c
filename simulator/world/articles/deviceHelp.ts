import type { Article } from './Articles';

type Text = [title: string, ...paragraphs: string[]];

const FIRST = Date.UTC(2023, 2, 1) / 1000;
const DAY_SECS = 24 * 3600;

/** Texts of one category, in the order in which people should read them. */
const inOrder = (category: string, tags: string[], texts: Text[]): Article[] =>
  texts.map(([title, ...paragraphs], index) => ({
    _id: `${category}_${tags.join('_')}_${index + 1}`,
    title,
    summary: `${index + 1} ${paragraphs[0]}`,
    category,
    tags,
    created_time: FIRST + index * DAY_SECS,
    updated_time: FIRST + index * DAY_SECS,
    paragraphs,
  }));

const questions: Text[] = [
  [
    '为什么检测没有开始？',
    '请先看设备页上方有没有提示。芯片用尽、水压不足或仓门未关闭时，检测功能会暂时关闭。',
    '按提示处理后，等待约一分钟，设备会自动恢复。',
  ],
  [
    '什么时候检测最准确？',
    '晨起后的第一次排尿最能反映身体的状况。检测前请不要大量饮水。',
    '每次检测尽量选择相同的时间，这样前后的结果才方便比较。',
  ],
  [
    '更换路由器后，设备连不上网怎么办？',
    '打开“我的设备”，选择这台马桶，再点“设备网络”，按提示连接新的网络。',
    '设备没有联网时，检测结果会先保存在马桶里，联网后自动上传。',
  ],
];

/** What people ask about their toilets, and how to use them. */
export const deviceHelp: Article[] = [
  ...inOrder('help_and_instructor_FAQ', ['vB', 'v1'], questions),
  ...inOrder(
    'help_and_instructor_instructor',
    ['vB'],
    [
      [
        '更换检测芯片',
        '握住芯片仓门的把手，水平向外拉开。',
        '按住旧芯片盒前端的卡扣，向上取出旧芯片盒。插入新的芯片盒，再推回仓门，两次都要听到“咔”的一声。',
      ],
      ['使用生物电检测', '坐稳后，双腿皮肤贴住座圈两侧的电极片，保持放松，不要说话。', '检测大约需要一分钟，完成后会有提示音。'],
    ],
  ),
  ...inOrder(
    'help_and_instructor_instructor',
    ['v1'],
    [['清空回收盒', '回收盒在芯片仓的右侧。向外拉出，倒掉用过的芯片，用清水冲洗后擦干。', '装回后，设备页会显示“回收盒”。']],
  ),
];

/** The moods from the worst to the best, by level. At level 0 nobody has answered. */
export const moods = [
  { word: '', greetings: [''] },
  { word: '很糟糕', greetings: ['休息一下吧', '照顾好自己', '记得爱自己'] },
  { word: '一般般', greetings: ['放松一下吧', '早点休息哦', '做点开心的事'] },
  { word: '还不错', greetings: ['状态不错哦', '保持好心态', '继续加油吧'] },
  { word: '非常棒', greetings: ['元气满满啊', '生龙活虎~', '那可太好啦'] },
] as const;

export const BEST = moods.length - 1;

export const wordOf = (level: number) => moods[level]?.word ?? '';

export function greetingFor(level: number) {
  const greetings = moods[level]?.greetings ?? [''];
  return greetings[Math.floor(Math.random() * greetings.length)]!;
}

import type { Question } from './grade';

/** Yes speaks for a risk, unless told otherwise. */
export const yesOrNo = (id: string, question: string, points = 2): Question => ({
  id,
  type: 'radio',
  question,
  options: [{ text: '是', points }, { text: '否' }],
});

export const howOften = (id: string, question: string): Question => ({
  id,
  type: 'radio',
  question,
  options: [
    { text: '几乎没有' },
    { text: '每周一两天', points: 1 },
    { text: '每周三到五天', points: 2 },
    { text: '几乎每天', points: 3 },
  ],
});

/** Each that is chosen speaks for a risk. */
export const severalWorth =
  (points: number) =>
  (id: string, question: string, ...texts: string[]): Question => ({
    id,
    type: 'multi_choice',
    question,
    options: [...texts.map((text) => ({ text, points })), { text: '以上都没有', sole: true }],
  });

export const several = severalWorth(1);

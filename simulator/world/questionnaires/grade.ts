interface Option {
  text: string;
  /** How much it speaks for a risk. */
  points?: number;
  skip_to?: string;
  end?: boolean;
  sole?: boolean;
}

export interface Question {
  id: string;
  type: string;
  question?: string;
  options?: Option[];
  unit?: string;
  range?: string;
  /** A number above it speaks for a risk. */
  limit?: number;
  [field: string]: unknown;
}

interface Grade {
  /** The most points with which somebody still belongs here. */
  upTo: number;
  level: 'good' | 'average' | 'alert' | 'poor' | 'dangerous';
  value: string;
  advice: string[];
}

export interface Questionnaire {
  id: string;
  title: string;
  subtitle?: string;
  desc?: string;
  refs?: string[];
  questions: Question[];
  /** Best first. */
  grades: Grade[];
  /** What the result says, where it is more than the name of the grade. */
  resultFor?: (points: number) => string;
}

const LIMIT_POINTS = 2;

function pointsOf({ options = [], limit = Infinity }: Question, answer: unknown): number {
  if (typeof answer === 'string') return parseFloat(answer) > limit ? LIMIT_POINTS : 0;
  return [answer].flat().reduce<number>((sum, place) => sum + (options[Number(place)]?.points ?? 0), 0);
}

/** What the answers, by the ids of their questions, say about somebody. */
export function grade({ title, questions, grades, resultFor }: Questionnaire, answers: ReadonlyMap<unknown, unknown>) {
  const points = questions.reduce((sum, question) => sum + pointsOf(question, answers.get(question.id)), 0);
  const found = grades.findIndex(({ upTo }) => points <= upTo);
  const index = found < 0 ? grades.length - 1 : found;
  const own = grades[index];
  return {
    result: { title, value: resultFor?.(points) ?? own?.value },
    grading: { index, levels: grades.map(({ level, value }) => ({ level, value })) },
    advice: own?.advice ?? [],
  };
}

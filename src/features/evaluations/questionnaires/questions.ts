import { anyId, flag, listOf, number, recordOf, text, textOrNumber, type Read, type Reader } from '../../../ground/readers';
import { inRange } from './inRange';

const anything: Reader<unknown> = (value) => value;

const option = recordOf(
  {},
  {
    /** It can be just a number. */
    text: anyId,
    /** With "radio": the question that follows. */
    skip_to: anyId,
    /** With "radio": nothing follows. */
    end: flag,
    /** With "multi_choice": it excludes all others. */
    sole: flag,
  },
);

export const readQuestion = recordOf(
  { id: textOrNumber },
  {
    /** "radio", "multi_choice" or "numeric". */
    type: text,
    question: text,
    /** An answer names them by their places, so that none may drop out. */
    options: listOf((value) => option(value) ?? {}),
    unit: text,
    /** As `inRange` takes it. */
    range: text,
    answer: anything,
    /** What the person answered the last time. */
    history_answer: anything,
  },
);

/** A questionnaire as lists and its first page show it. */
export const readQnrInfo = recordOf(
  { id: anyId },
  { title: text, subtitle: text, desc: text, num_of_questions: number, refs: listOf(text) },
);

export const readQnr = recordOf({ id: anyId, questions: listOf(readQuestion) }, {});

export type QnrQuestion = Read<typeof readQuestion>;
export type QnrInfo = Read<typeof readQnrInfo>;

/** The place of an option, the places of several in the order in which they were chosen, or a typed number. */
export type AnswerValue = number | readonly number[] | string;

/** Zero counts. */
export const isHeld = (answer: unknown) => typeof answer === 'number' || Boolean(answer);

/** The answer that a question brings along. A damaged one, or one to an option that has gone, is none. */
export function givenAnswer({ type, options = [], answer, history_answer }: QnrQuestion): AnswerValue | null {
  const hasOption = (place: unknown) => options[place as number] !== undefined;
  const readers: Record<string, Reader<AnswerValue> | undefined> = {
    radio: (value) => (hasOption(number(value)) ? number(value) : undefined),
    multi_choice: (value) => listOf(number)(value)?.filter(hasOption),
    numeric: (value) => text(value) || number(value),
  };
  const read = readers[type ?? ''];
  return read?.(answer) ?? read?.(history_answer) ?? null;
}

export function isValid({ type, range }: QnrQuestion, answer: AnswerValue | null) {
  switch (type) {
    case 'radio':
      return answer !== null;
    case 'multi_choice':
      return Array.isArray(answer) && answer.length > 0;
    case 'numeric':
      return Boolean(answer) && (!range || inRange(parseFloat(String(answer)), range));
    default:
      return false;
  }
}

/** What a tap on an option makes of the places that are chosen. */
export function toggle({ options = [] }: QnrQuestion, chosen: readonly number[], place: number) {
  if (chosen.includes(place)) return chosen.filter((other) => other !== place);
  const [first] = chosen;
  const isExcluded = options[place]?.sole || (chosen.length === 1 && options[first!]?.sole);
  return isExcluded ? [place] : [...chosen, place];
}

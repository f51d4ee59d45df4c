import { anyId, recordOf, text } from '../../../../ground/readers';
import { readProviders, readRelevantOrNull } from '../../spectrumData';

const readParams = recordOf(
  { data: recordOf({}, { desc: text, advice: text, providers: readProviders, relevant: readRelevantOrNull }) },
  { id: anyId, name: text, state: text, level: text },
);

/** What the page of a risk was opened with, if that is one. Pages of the server and links can bring anything. */
export function readRisk(params: unknown) {
  const read = readParams(params);
  if (!read) return undefined;
  const { id, name = '', state = '无法评估', level = 'unknown', data } = read;
  const { desc = '', advice = '', providers = [], relevant = [] } = data;
  return { id, name, state, level, desc, advice, relevant, providers: [...providers].sort(byNumber) };
}

export type Risk = NonNullable<ReturnType<typeof readRisk>>;

type Provider = { id?: string };

/** The ids of tests end in two digits. */
const byNumber = (one: Provider, other: Provider) => numberOf(one) - numberOf(other) || 0;
const numberOf = ({ id = '' }: Provider) => Number(id.slice(-2));

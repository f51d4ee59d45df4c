import dayjs from 'dayjs';

import type { TimeScale } from '../../common/components/charts/timeScales';
import type { TimeRange } from '../../common/components/controls/rangeLabel';
import type { IndexFact } from './indexFacts';

/** What the flag above a chart says of the place that was picked. */
export interface FlagData {
  /** Two of them are the ends of a span. */
  values: readonly { text: string; isNormal: boolean }[];
  unit?: string;
  /** How many values the one text stands for; none when it stands for itself. */
  count?: number;
}

type Valued = Pick<IndexFact, 'term' | 'value' | 'isNormal'>;

/** A step of an ordinal index with its meaning: "+- 弱阳性". */
export const valueText = ({ term, value }: Pick<Valued, 'term' | 'value'>) =>
  term.scale === 'Ord' ? `${value} ${term.inspectValue(value).extraValueText || '阳性'}` : String(value);

/** A single value that was chosen among those of the place, or all of them together. */
export function computeFlagData(place: readonly Valued[], chosen?: Valued | null): FlagData {
  if (chosen) return { values: [inWords(chosen)], unit: chosen.term.unit };
  const [first] = place;
  if (first?.term.scale === 'Ord') {
    const abnormal = place.filter(({ isNormal }) => !isNormal).length;
    const value = abnormal ? { text: '阳性', isNormal: false } : { text: '阴性', isNormal: true };
    return { values: [value], count: abnormal || place.length };
  }
  const byValue = [...place].sort((one, other) => Number(one.value) - Number(other.value));
  const ends = [byValue[0], byValue.at(-1)].flatMap((fact) => (fact ? inWords(fact) : []));
  return { values: ends[0]?.text === ends[1]?.text ? ends.slice(0, 1) : ends, unit: first?.term.unit };
}

const inWords = (fact: Valued) => ({ text: valueText(fact), isNormal: fact.isNormal });

export const formatFlagTime = (at: number, timeScale: TimeScale) =>
  dayjs(at).format(timeScale === 'day' ? 'YYYY年M月DD日 HH时' : 'YYYY年M月DD日');

/** How far from the left edge the flag stands, so that it is near the picked point and within the screen. */
export function flagOffset(at: number, [start = 0, end = 0]: TimeRange, width: number) {
  const place = ((at / 1000 - start) / (end - start)) * width;
  if (!Number.isFinite(place)) return 0;
  if (place < 30) return place + 20;
  return place > 300 ? place - 120 : place - 40;
}

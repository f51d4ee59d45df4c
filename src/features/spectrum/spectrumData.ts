import type { IconName } from '../../common/img/iconNames';
import { anyId, flag, listOf, number, recordOf, text, textOrNumber, type Read, type Reader } from '../../ground/readers';
import { asMeasured } from '../../health_data/ontology/LabTestFact';

const numberOrText: Reader<number | string> = (value) => textOrNumber(asMeasured(value));

/** Indices that tell of a risk, with their newest values. */
const readRelevant = listOf(
  recordOf(
    { id: anyId },
    {
      name: text,
      /** "Qn" for numbers, "Ord" for steps such as "-", "+-", "++". */
      scale: text,
      unit: text,
      value: numberOrText,
      is_normal: flag,
      /** The result that holds the value. */
      result_id: anyId,
      /** "urinalysis" or "ecg". */
      category: text,
    },
  ),
);

export type RelevantIndex = Read<typeof readRelevant>[number];

/** Null means that there is nothing to say of the indices. */
export const readRelevantOrNull: Reader<RelevantIndex[] | null> = (value) => (value === null ? null : readRelevant(value));

/** The tests that can assess a risk. */
export const readProviders = listOf(recordOf({ name: text }, { id: anyId }));

const readDays = listOf(
  recordOf(
    {},
    {
      /** Today, unless given. */
      date: text,
      day: recordOf({}, { img: numberOrText, temphigh: numberOrText }),
      night: recordOf({}, { templow: numberOrText }),
      /** "high" for a hot day, "low" for a cold one. */
      state: text,
    },
  ),
);

/** Something about the person that the server has graded: an index, a risk, or the weather. */
export const readSpectrumItem = recordOf(
  { id: anyId },
  {
    name: text,
    /** 0: no valid data, 1: normal; the higher above, the worse. */
    grade: number,
    /** "good", "alert", "poor", "dangerous", "high", "low", "unknown", "expired" or "noEvaluation". */
    level: text,
    value: numberOrText,
    unit: text,
    attention: flag,
    /** "ecg" or "urinalysis", of an index only. */
    fact_type: text,
    /** What a risk shows in place of a value. */
    state: text,
    desc: text,
    advice: text,
    refs: readRelevantOrNull,
    providers: readProviders,
    status: text,
    tip: text,
    /** The weather of the days to come. */
    daily: readDays,
    /** What the weather means for clothes, sports and so on. */
    index: listOf(recordOf({ iname: text }, { detail: text })),
  },
);

export type SpectrumItem = Read<typeof readSpectrumItem>;
export type WeatherDay = NonNullable<SpectrumItem['daily']>[number];
export type LifeTip = NonNullable<SpectrumItem['index']>[number];

/** By category: `facts`, `risks` and `env_data`. */
export type SpectrumData = Readonly<Record<string, readonly SpectrumItem[]>>;

/** A category that is no list is left out. */
export const readSpectrum: Reader<SpectrumData> = (value) => {
  const categories = Object.entries(recordOf({}, {})(value) ?? {}).flatMap(([category, items]) => {
    const read = listOf(readSpectrumItem)(items);
    return read ? [[category, read] as const] : [];
  });
  return categories.length ? Object.fromEntries(categories) : undefined;
};

interface Statistic {
  name: string;
  icon: IconName;
  statisticTypeList?: readonly string[];
  /** How many are abnormal, normal, and without valid data. */
  statisticList: number[];
  statisticLength?: number;
}

const categories = {
  dna: { name: 'DNA', icon: 'List_DNA' },
  facts: { name: '检测', icon: 'List_Test', statisticTypeList: ['有异常', '无异常', '无效数据'] },
  env_data: { name: '环境', icon: 'List_Environment', statisticTypeList: ['不适宜', '适宜', '暂无数据'] },
  risks: { name: '状态', icon: 'List_Risk', statisticTypeList: ['待改善', '正常', '无法评估'] },
} as const;

/** What a category says that holds items, but none with valid data. */
export const STATISTIC_STATE_MAP: Readonly<Record<string, string | undefined>> = {
  facts: '无有效数据',
  env_data: '暂无数据',
  risks: '无有效评估',
};

export type SpectrumStatistic = Record<keyof typeof categories, Statistic>;

export function countSpectrum(data: SpectrumData): SpectrumStatistic {
  const { dna, facts, env_data, risks } = categories;
  const counted = (items: readonly SpectrumItem[] = []) => ({
    statisticList: [
      items.filter(({ grade = NaN }) => grade > 1).length,
      items.filter(({ grade }) => grade === 1).length,
      items.filter(({ grade }) => grade === 0).length,
    ],
    statisticLength: items.length,
  });
  return {
    dna: { ...dna, statisticList: [], statisticLength: data.dna?.length },
    facts: { ...facts, ...counted(data.facts) },
    env_data: { ...env_data, ...counted(data.env_data) },
    risks: { ...risks, ...counted(data.risks) },
  };
}

/*
 * Works out from an account's stored urinalysis and ECG documents how each index and each risk
 * stands, and keeps the list of those that the account follows. measured gathers the newest values
 * of each index; factsOf turns them into one entry per index, and risksOf combines several indices
 * into one entry per risk. Both work afresh from the documents at each request, so nothing graded
 * is stored. A test can replace the graded lists through insteadFor, while relatives are shown the
 * computed entries that the person follows.
 */
import { clock } from '../../clock';
import { collection, Refusal, resource } from '../../server/answers';
import { signedIn } from '../../server/routes';
import type { Simulator } from '../../Simulator';
import type { Account } from '../Accounts';
import { labTests } from '../health_data/vocabulary';
import { levelOf, LEVELS, type Level } from '../reports/levels';
import { perAccount, type World } from '../World';
import { risks, verdicts } from './risks';
import { weatherAt } from './weather';

const USER = '/api/health_center/users/:uid';
/**
 * How many values of an index are kept, and so the longest trend.
 */
const TREND = 9;
/**
 * 90 days; in milliseconds, to compare with `at` and the clock.
 */
const VALID_MS = 90 * 24 * 3600 * 1000;

export interface SpectrumEntry {
  id: string;
  name?: string;
  /** 0: no valid data, 1: normal; the higher above, the worse. */
  grade?: number;
  /**
   * Lets the relatives' request pick fields by name.
   */
  [field: string]: unknown;
}

type Categories = Partial<Record<'facts' | 'risks' | 'env_data', SpectrumEntry[]>>;

interface Measured {
  value: string;
  level: Level;
  category: string;
  /** Of the document that holds it. */
  result_id: string;
  /**
   * Milliseconds, unlike the start_time it comes from.
   */
  at: number;
}

/**
 * Relies on LEVELS running from best to worst, as the last one found wins. For an empty list it
 * gives undefined in spite of the type, so callers pass at least one level.
 */
const worst = (levels: Level[]) => LEVELS.findLast((level) => levels.includes(level))!;
/**
 * The first of LEVELS gives 1 and the third gives 3; 0 is left for entries without valid data.
 */
const gradeOf = (level: Level) => LEVELS.indexOf(level) + 1;

/** How the server grades a person's newest results, and what of it they follow. */
export class Spectrum implements World {
  /** Ids of indices and risks. */
  readonly followedBy = perAccount((): string[] => []);
  /** What a test wants the server to say, whatever was measured: `server.spectrum.insteadFor(uid).facts = […]`. */
  readonly insteadFor = perAccount((): Categories => ({}));

  readonly routes = [
    signedIn(`GET ${USER}/spectrum/data`, ({ account: { uid }, query: { category = '', city_location: place } }) => {
      const wanted = category.split(',');
      // Each list is replaced on its own, and an empty one counts as a replacement too. Weather is
      // asked for as `weather` but answered as env_data, and only when a place is given.
      const { facts, risks, env_data } = this.insteadFor(uid);
      return resource({
        ...(wanted.includes('facts') && { facts: facts ?? this.factsOf(uid) }),
        ...(wanted.includes('risks') && { risks: risks ?? this.risksOf(uid) }),
        ...(wanted.includes('weather') && place && { env_data: env_data ?? weatherAt(place) }),
      });
    }),

    signedIn(`GET ${USER}/spectrum/attentions`, ({ account }) => collection(this.followedBy(account.uid))),
    signedIn(`POST ${USER}/spectrum/attentions/:id`, ({ account: { uid }, params: { id } }) => {
      const followed = this.followedBy(uid);
      // Following twice changes nothing, whereas a DELETE for an id that isn't followed is
      // refused.
      if (!followed.includes(id)) followed.push(id);
      return collection(followed);
    }),
    signedIn(`DELETE ${USER}/spectrum/attentions/:id`, ({ account: { uid }, params: { id } }) => {
      const followed = this.followedBy(uid);
      if (!followed.includes(id)) throw new Refusal(404, 'NotFound', `The account does not follow ${id}`);
      followed.splice(followed.indexOf(id), 1);
      return collection(followed);
    }),

    signedIn(`GET ${USER}/attentions/:person`, ({ account, params: { person } }) => {
      const isRelative = this.simulator.families.relativesOf(account).includes(person);
      if (!isRelative) throw new Refusal(403, 'Forbidden', 'This is nobody of the family');
      // What counts is what the relative follows, not what the caller does.
      const isFollowed = ({ id }: SpectrumEntry) => this.followedBy(person).includes(id);
      // A field that an entry lacks comes out undefined, such as the value of an expired fact.
      const followed = (entries: SpectrumEntry[], ...fields: string[]) =>
        entries.filter(isFollowed).map((entry) => Object.fromEntries(fields.map((field) => [field, entry[field]])));
      const risks = followed(this.risksOf(person), 'id', 'name', 'level', 'trend', 'state');
      return resource({
        attention: { risks, facts: followed(this.factsOf(person), 'id', 'name', 'level', 'trend', 'value', 'unit', 'at') },
      });
    }),
  ];

  constructor(private readonly simulator: Simulator) {}

  fillDemoAccount(demo: Account) {
    const interests = [
      ['kidney_function', 'urinary_infection', 'PH', 'VC', 'LEU_SQ'],
      ['glucose_metabolism', 'arrhythmia', 'GLU_SQ', 'HeartRate'],
      ['dehydration', 'SG', 'CA'],
    ];
    const family = this.simulator.families.relativesOf(demo);
    // The lists go to the relatives by their order in the family; a fourth one would get nothing.
    family.forEach((uid, person) => this.followedBy(uid).push(...(interests[person] ?? [])));
  }

  private factsOf(uid: string) {
    return [...this.measured(uid)].map(([id, values]) => {
      // The newest value. There is one for each id, since measured stores a list only with a value
      // in it.
      const { value, level, category, at } = values[0]!;
      const { name, unit } = labTests.find((test) => test.id === id)!;
      const fact = { id, name, attention: this.followedBy(uid).includes(id), fact_type: category, at, trend: trendOf(values) };
      // An expired fact keeps its time and trend but loses its value and unit.
      if (at < clock.now() - VALID_MS) return { ...fact, level: 'expired', grade: 0 };
      return { ...fact, unit, value, level, grade: gradeOf(level) };
    });
  }

  private risksOf(uid: string) {
    const measured = this.measured(uid);
    return risks.map(({ indices, provider, ...about }) => {
      // Indices without a value drop out, and the rest keep the order of the risk's indices.
      const known = indices.flatMap((id) => (measured.has(id) ? [{ id, values: measured.get(id)! }] : []));
      const risk = { ...about, attention: this.followedBy(uid).includes(about.id), providers: [provider] };
      // The app shows no card for them then.
      if (!known.length) return { ...risk, grade: 0, refs: null };
      // One bad index is enough: the risk is as bad as the worst of the newest values.
      const level = worst(known.map(({ values }) => values[0]!.level));
      const refs = known.map(({ id, values }) => {
        const { name, scale, unit } = labTests.find((test) => test.id === id)!;
        const { value, level, category, result_id } = values[0]!;
        return { id, name, scale, unit, value, is_normal: level === 'good', category, result_id };
      });
      // Here `day` is a position, not a date: the newest values together, then the second newest,
      // and so on. The first known index sets the length. If it has three values and another has
      // one, the last two steps rest on the first alone; with the numbers swapped, the trend has
      // one step.
      const days = known[0]!.values.map((_, day) => ({ level: worst(known.flatMap(({ values }) => values[day]?.level ?? [])) }));
      return { ...risk, level, grade: gradeOf(level), state: verdicts[level], refs, trend: trendOf(days) };
    });
  }

  /** The newest values of each index, the newest first. */
  private measured(uid: string) {
    const found = new Map<string, Measured[]>();
    // The sort has to come before the loop, which keeps the first nine values it meets for an
    // index and passes over the older ones.
    const documents = [...this.simulator.healthData.documentsOf(uid).values()].sort(
      (one, other) => other.start_time - one.start_time,
    );
    for (const { _id: result_id, category = '', entries, start_time } of documents) {
      if (!['urinalysis', 'ecg'].includes(category) || !Array.isArray(entries)) continue;
      for (const { term_ref, value } of entries as { term_ref: string; value: string }[]) {
        const id = term_ref.replace('lab_tests:', '');
        const values = found.get(id) ?? [];
        if (values.length < TREND) values.push({ value, level: levelOf(id, value), category, result_id, at: start_time * 1000 });
        found.set(id, values);
      }
    }
    return found;
  }
}

/** The oldest first. */
const trendOf = (values: { level: Level }[]) => values.map(({ level }) => ({ level })).reverse();

import { clock } from '../../clock';
import { chance } from '../chance';
import { systemTag } from '../health_data/vocabulary';
import { timeOn } from '../timeOn';
import type { FinishedTest } from './Reports';
import type { ReportType, Values } from './testKinds';

const DAYS = 420;

/** Mornings that differ from the usual good one. */
const findings: Values[] = [
  { SG: '1.034', VC: '0.5' },
  { PRO_SQ: '+-', MA: '23', ACR: '24' },
  { LEU_SQ: '+', BLD_SQ: '+-' },
  { GLU_SQ: '+-', KET_SQ: '+-' },
  { GLU_SQ: '+++', KET_SQ: '++' },
];

/** What people noted, and then forgot to note for a while. */
const notes = [
  [systemTag('sleep_well')],
  [systemTag('high_salt'), { type: 'custom', value: '昨晚吃了火锅' }],
  [systemTag('run'), { type: 'custom', value: '晨跑后检测' }],
  [systemTag('stay_up_late')],
  [{ type: 'custom', value: '空腹，喝了一杯水' }],
];

const DAY_SECS = 24 * 3600;

/** A little less every month, as somebody's who began to eat less salt. */
const albuminOn = (time: number) => String(Math.round(7 + ((clock.now() / 1000 - time) / DAY_SECS) * 0.035 + chance(time)));

const typeOn = (seed: number): ReportType =>
  chance(seed) < 0.6 ? 'BasicUrinalysisReportV3' : chance(seed) < 0.85 ? 'EcgReport' : 'OfficeHealthReportV3';

/** More than a year of mornings, each test unread only when it is the newest. `person` makes one life differ from another. */
export function demoTests(person: number): FinishedTest[] {
  const mornings = Array.from({ length: DAYS }, (_, daysAgo) => timeOn(daysAgo, 7, Math.floor(chance(daysAgo + person) * 50)));
  const tested = mornings.filter((time) => time < clock.now() / 1000 && chance(time / 3600 + person) < 0.2);
  return tested.map((time, index) => {
    const type = typeOn(time / 60);
    const finding = chance(time / 600) < 0.4 ? findings[Math.floor(chance(time / 900) * findings.length)] : undefined;
    const values: Values =
      type === 'EcgReport' ? { HeartRate: String(62 + Math.floor(chance(time) * 42)) } : { MA: albuminOn(time), ...finding };
    const tags = chance(time / 1200) < 0.3 ? notes[Math.floor(chance(time / 1500) * notes.length)] : undefined;
    return { type, time, values, tags, isNew: index === 0 };
  });
}

/** Those of the account itself: its newest tests found something of every level, and one value is long out of date. */
export function testsOfEveryLevel(): FinishedTest[] {
  const tests = demoTests(1);
  const isEcg = ({ type }: FinishedTest) => type === 'EcgReport';
  Object.assign(tests.find((test) => !isEcg(test))!.values!, { SG: '1.034', GLU_SQ: '++' });
  Object.assign(tests.find(isEcg)!.values!, { HeartRate: '104', RR: '28' });
  Object.assign(tests.findLast(isEcg)!.values!, { QT: '398' });
  return tests;
}

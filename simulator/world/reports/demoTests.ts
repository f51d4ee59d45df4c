import { chance } from '../chance';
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

const typeOn = (seed: number): ReportType =>
  chance(seed) < 0.6 ? 'BasicUrinalysisReportV3' : chance(seed) < 0.85 ? 'EcgReport' : 'OfficeHealthReportV3';

/** More than a year of mornings, each test unread only when it is the newest. `person` makes one life differ from another. */
export function demoTests(person: number): FinishedTest[] {
  const mornings = Array.from({ length: DAYS }, (_, daysAgo) => {
    const at = new Date();
    at.setDate(at.getDate() - daysAgo);
    at.setHours(7, Math.floor(chance(daysAgo + person) * 50), 0, 0);
    return at.getTime() / 1000;
  });
  const tested = mornings.filter((time) => time < Date.now() / 1000 && chance(time / 3600 + person) < 0.4);
  return tested.map((time, index) => {
    const type = typeOn(time / 60);
    const finding = chance(time / 600) < 0.4 ? findings[Math.floor(chance(time / 900) * findings.length)] : undefined;
    const values = type === 'EcgReport' ? { HeartRate: String(62 + Math.floor(chance(time) * 42)) } : finding;
    return { type, time, values, isNew: index === 0 };
  });
}

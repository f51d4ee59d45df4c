import type { Values } from '../reports/testKinds';

interface Outcome {
  /** What differs from a healthy person's test. */
  urinalysis?: Values;
  ecg?: Values;
  /** Why there is no report. */
  failure?: Record<'urinalysis' | 'ecg', string>;
}

/** How a test can turn out. */
export const outcomes: Record<'good' | 'alert' | 'dangerous' | 'failed', Outcome> = {
  good: {},
  alert: { urinalysis: { PRO_SQ: '+-', MA: '23', SG: '1.034' }, ecg: { HeartRate: '108' } },
  dangerous: { urinalysis: { GLU_SQ: '+++', KET_SQ: '++', LEU_SQ: '+' }, ecg: { HeartRate: '138', RR: '28' } },
  failed: { failure: { urinalysis: '尿量不足，无法分析', ecg: '电极片接触不良，无法分析' } },
};

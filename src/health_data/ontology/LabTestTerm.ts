import { assert } from '../../ground/async';
import { anyId, listOf, number, recordOf, text, type Read } from '../../ground/readers';
import { LabTestFact } from './LabTestFact';

const numberOrText = (value: unknown) => number(value) ?? text(value);

/** A measured index as the server, or a page of it, describes it. */
export const readLabTest = recordOf(
  { id: anyId },
  {
    name: text,
    /** "Qn" for numbers, "Ord" for steps such as "-", "+-", "++". */
    scale: text,
    /** "Qn": from the first to the last. "Ord": all that count as normal. */
    normal_range: listOf(numberOrText),
    /** Every step of an "Ord", in order. */
    ord_values: listOf(text),
    unit: text,
  },
);

export type LabTestTermJson = Read<typeof readLabTest>;

export interface Inspection {
  normal: boolean;
  /** What a step means, such as "弱阳性". */
  extraValueText: string;
  valueText?: string;
  trend?: 'low' | 'high';
}

export class LabTestTerm {
  readonly id: string;
  readonly name: string;
  readonly scale: string;
  readonly normalRange: readonly (number | string)[];
  readonly ordValues: readonly string[];
  readonly unit: string;

  constructor(readonly json: LabTestTermJson) {
    this.id = json.id;
    this.name = json.name ?? '';
    this.scale = json.scale ?? '';
    this.normalRange = json.normal_range ?? [];
    this.ordValues = json.ord_values ?? [];
    this.unit = json.unit ?? '';
  }

  get normalRangeText() {
    if (this.scale === 'Ord') return this.normalRange.join(', ');
    return this.bounds ? this.bounds.join(' ~ ') : '';
  }

  get normalRangeTag() {
    if (this.scale === 'Ord') return this.normalRange.filter(meaningOfStep).map((step) => `${step}${meaningOfStep(step)}`);
    return this.bounds ? [this.bounds.join('-')] : [];
  }

  inspectValue(value: unknown): Inspection {
    if (value === null || value === undefined || value === '') return { normal: true, extraValueText: '' };
    if (this.scale === 'Ord') {
      const normal = !this.normalRange.length || this.normalRange.includes(value as string);
      return { normal, extraValueText: meaningOfStep(value) };
    }
    const trend = this.scale === 'Qn' ? this.trendOf(Number(value)) : undefined;
    return {
      normal: !trend,
      extraValueText: '',
      ...(this.scale === 'Qn' && { valueText: String(value) }),
      ...(trend && { trend }),
    };
  }

  /** A value measured at that time, in milliseconds. */
  createFact(value: unknown, at: number | null = null, unit = '', json: object = {}) {
    assert(!unit || unit === this.unit, () => `${this.id} is measured in '${this.unit}', not in '${unit}'`);
    return new LabTestFact(this, value, at, json);
  }

  private trendOf(value: number) {
    if (!this.bounds) return undefined;
    const [low, high] = this.bounds;
    if (value < Number(low)) return 'low';
    return value > Number(high) ? 'high' : undefined;
  }

  private get bounds() {
    const { normalRange } = this;
    return this.scale === 'Qn' && normalRange.length > 1 ? [normalRange[0]!, normalRange.at(-1)!] : undefined;
  }
}

function meaningOfStep(step: unknown) {
  if (step === '-') return '阴性';
  if (step === '-+' || step === '+-') return '弱阳性';
  return typeof step === 'string' && step.startsWith('+') && step.endsWith('+') ? '阳性' : '';
}

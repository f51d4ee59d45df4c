import type { LabTestTerm } from './LabTestTerm';

/** Some stored numbers were converted from another unit, and have more digits than anybody can measure. */
export const asMeasured = (value: unknown) =>
  /^\d+\.\d{5,}$/.test(String(value)) ? Number(Number(value).toPrecision(4)) : value;

/** One measured value. Screens may add fields to it: whoever asks for facts gets new ones each time. */
export class LabTestFact {
  /** A number for the scale "Qn", otherwise the value as it came. */
  readonly value: unknown;
  readonly valueText: string;
  readonly isNormal: boolean;

  constructor(
    readonly term: LabTestTerm,
    given: unknown,
    /** In milliseconds. */
    readonly at: number | null,
    /** The entry that it came from. */
    readonly json: object,
  ) {
    const value = asMeasured(given);
    this.value = term.scale === 'Qn' ? parseFloat(String(value)) : value;
    this.valueText = String(value ?? '');
    this.isNormal = isWithin(term, this.value);
  }

  get termId() {
    return this.term.id;
  }

  get scale() {
    return this.term.scale;
  }

  get name() {
    return this.term.name;
  }

  get unit() {
    return this.term.unit;
  }

  get normalRange() {
    return this.term.normalRange;
  }

  get normalRangeText() {
    return this.term.normalRangeText;
  }

  get inspectionInfo() {
    return this.term.inspectValue(this.value);
  }

  get normal() {
    return this.inspectionInfo.normal;
  }

  get extraValueText() {
    return this.inspectionInfo.extraValueText;
  }
}

/** Stricter than `inspectValue`: a range of one element allows that value alone. */
function isWithin({ scale, normalRange }: LabTestTerm, value: unknown) {
  if (!normalRange.length) return true;
  if (scale === 'Ord') return normalRange.includes(value as string);
  return scale === 'Qn' && Number(normalRange[0]) <= Number(value) && Number(value) <= Number(normalRange.at(-1));
}

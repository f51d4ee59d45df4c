import { flag, listOf, number, recordOf, text } from '../../../ground/readers';
import type { LabTestFact } from '../../../health_data/ontology/LabTestFact';

/** Whatever is not in here stands above. */
const SCALE_TERM_ORDER = 'Weight BMI PBF FW VF OD PSM SMW PM SW PW BWW BMR PPRO FFM PA'.split(' ');

const readLevel = recordOf({}, { name: text, level: text });

/** How the server grades a value. A damaged level keeps its place, since `level` counts them. */
const readGrades = recordOf({}, { level: number, levels: listOf((level) => readLevel(level) ?? {}), show_level: flag });

export interface ScaleReportItem {
  id: string;
  name: string;
  value: string;
  /** From low to high; `level` is a key of the theme's `levelColors`. */
  levels: { name?: string; level?: string; isCurrent: boolean }[];
  alert?: string;
}

/** What a scale found, in the order of the report. `resistance` is 0 when it could not measure the body's. */
export const scaleReportItems = (facts: readonly LabTestFact[], resistance: unknown) =>
  facts
    .map((fact) => itemOf(fact, resistance !== 0))
    .sort((one, other) => SCALE_TERM_ORDER.indexOf(one.id) - SCALE_TERM_ORDER.indexOf(other.id));

function itemOf({ term, value, valueText, json }: LabTestFact, isBodyMeasured: boolean): ScaleReportItem {
  const { level = -1, levels = [], show_level } = readGrades(json) ?? {};
  const isWeight = term.id === 'Weight';
  const grade = levels[level]?.name;
  const measured = valueText && !Number.isNaN(value) ? `${value}${term.unit}` : undefined;
  const found = (show_level && grade) || measured || grade;
  return {
    id: term.id,
    name: term.name,
    value: (isWeight || isBodyMeasured) && found ? found : '暂无',
    levels: levels.map((one, index) => ({ ...one, isCurrent: index === level })),
    alert: isWeight && !isBodyMeasured ? '没有测出体脂率，请光脚站在称上' : undefined,
  };
}

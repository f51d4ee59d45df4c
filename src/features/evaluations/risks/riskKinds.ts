import type { IconName } from '../../../common/components/icons/Icon';
import { listOf, number, recordOf, text, type Read } from '../../../ground/readers';

interface Kind {
  id: string;
  iconName: IconName;
}

export const indexKinds: readonly Kind[] = [
  { id: 'hydration', iconName: 'WATER' },
  { id: 'vc', iconName: 'VC' },
  { id: 'vitality', iconName: 'ENERGY' },
  { id: 'fat_burning', iconName: 'FAT' },
];

export const riskKinds: readonly Kind[] = [
  { id: 'urinary_infection', iconName: 'URINARY_INFECTION' },
  { id: 'fatigue_kidney', iconName: 'FATIGUE_KIDNEY' },
  { id: 'glucose', iconName: 'GLUCOSE' },
  { id: 'liver_metabolism', iconName: 'LIVER_METABOLISM' },
  { id: 'lithangiuria', iconName: 'LITHANGIURIA' },
];

export const getOneRiskAdditionalInfo = (riskId: unknown) => riskKinds.find(({ id }) => id === riskId)?.iconName;

/** What stands in place of a grade while there is none. */
export const WAITS_FOR_ANSWERS = -1;
export const IS_COMPUTED = -2;

/** What the server tells of an index or a risk. */
export const readAssessment = recordOf(
  {},
  {
    name: text,
    explain: text,
    /** Of a risk: 1 to 5, the highest; 0 when it can't be told now. Of an index: 0 or more once there is a value. */
    grade: number,
    /** The value of an index. */
    point: number,
    state: text,
    suggestion: text,
    /** The values of an index, the latest last. */
    history: listOf(recordOf({ point: number }, {})),
  },
);

export type Assessment = Read<typeof readAssessment>;

interface Level {
  color: 'alert' | 'warn' | 'normal' | 'mainGround';
  isEvaluated: boolean;
}

export function levelOf(grade = 0): Level {
  if (grade < 1) return { color: 'mainGround', isEvaluated: false };
  return { color: grade >= 5 ? 'alert' : grade >= 3 ? 'warn' : 'normal', isEvaluated: true };
}

type Level = [below: number, name: string, level: 'good' | 'alert' | 'poor' | 'dangerous'];

interface Part {
  id: string;
  value: number;
  levels?: Level[];
  show_level?: boolean;
}

interface Body {
  gender?: 'M' | 'F';
  /** In kilograms. */
  weight: number;
  /** In centimetres. */
  height: number;
  age: number;
  /** In ohms; 0 without bare feet on the scale, which then knows nothing but the weight. */
  resistance: number;
}

const lowToHigh = (enough: number, high: number): Level[] => [
  [enough, '偏低', 'alert'],
  [high, '标准', 'good'],
  [Infinity, '优', 'good'],
];

const fatLevels = (enough: number, high: number, tooHigh: number): Level[] => [
  [enough, '偏低', 'alert'],
  [high, '标准', 'good'],
  [tooHigh, '偏高', 'poor'],
  [Infinity, '过高', 'dangerous'],
];

const build: Level[] = [
  [18.5, '偏瘦', 'alert'],
  [24, '标准', 'good'],
  [28, '偏胖', 'poor'],
  [Infinity, '肥胖', 'dangerous'],
];

/** What the body is made of, and where it counts as too much. A man has less fat and more muscle. */
const kinds = {
  F: {
    ...{ lessFat: 0, skeletal: 0.54, basalRate: -161 },
    ...{ fatLevels: fatLevels(21, 33, 39), skeletalLevels: lowToHigh(36, 42), muscleLevels: lowToHigh(63, 75) },
  },
  M: {
    ...{ lessFat: 10.8, skeletal: 0.57, basalRate: 5 },
    ...{ fatLevels: fatLevels(11, 22, 27), skeletalLevels: lowToHigh(40, 48), muscleLevels: lowToHigh(73, 85) },
  },
};

/** What the server works out from a weighing, with the levels that it grades by. */
export function bodyComposition({ gender = 'F', weight, height, age, resistance }: Body) {
  const kind = kinds[gender];
  const bmi = weight / (height / 100) ** 2;
  const fat = 1.2 * bmi + 0.23 * age - 5.4 - kind.lessFat + (resistance - 500) / 50;
  const lean = 100 - fat;
  const kilograms = (percent: number) => (weight * percent) / 100;
  const parts: Part[] = [
    { id: 'BMI', value: bmi, levels: build },
    { id: 'PBF', value: fat, levels: kind.fatLevels },
    { id: 'FW', value: kilograms(fat) },
    {
      id: 'VF',
      value: Math.round(bmi - 18),
      levels: [
        [10, '标准', 'good'],
        [15, '偏高', 'poor'],
        [Infinity, '过高', 'dangerous'],
      ],
    },
    { id: 'OD', value: bmi, levels: build, show_level: true },
    { id: 'PSM', value: lean * kind.skeletal, levels: kind.skeletalLevels },
    { id: 'SMW', value: kilograms(lean * kind.skeletal) },
    { id: 'PM', value: lean * 0.94, levels: kind.muscleLevels },
    { id: 'SW', value: kilograms(lean * 0.05), levels: lowToHigh(2, 2.6) },
    { id: 'PW', value: lean * 0.73, levels: lowToHigh(45, 60) },
    { id: 'BWW', value: kilograms(lean * 0.73) },
    { id: 'BMR', value: Math.round(10 * weight + 6.25 * height - 5 * age + kind.basalRate) },
    { id: 'PPRO', value: lean * 0.23, levels: lowToHigh(16, 20) },
    { id: 'FFM', value: kilograms(lean) },
    { id: 'PA', value: Math.round(age + bmi - 22) },
  ];
  return [{ term_ref: 'lab_tests:Weight', value: String(weight) }, ...parts.map((part) => entryOf(part, resistance > 0))];
}

function entryOf({ id, value, levels, show_level }: Part, isKnown: boolean) {
  const grades = levels && {
    levels: levels.map(([, name, level]) => ({ name, level })),
    ...(isKnown && { level: levels.findIndex(([below]) => value < below), show_level }),
  };
  return { term_ref: `lab_tests:${id}`, value: isKnown ? String(Number(value.toFixed(1))) : null, ...grades };
}

interface Journey {
  id: string;
  title: string;
  subtitle: string;
  /** In days; 0 is without limit. */
  period: number;
  /** The questionnaire to answer before joining. */
  qnr_id?: string;
  /** What is to do every so many days. */
  actions: Readonly<Record<string, number>>;
}

/** What people can join. */
export const catalogue: readonly Journey[] = [
  {
    id: 'researchOnHeartFailure',
    title: '心衰课题研究之旅',
    subtitle: '每天几分钟，陪伴您的心脏',
    period: 0,
    actions: { morning_blood_pressure: 1, fat_scale: 1, morning_basic_urinalysis: 4 },
  },
  {
    id: 'default',
    title: '泌尿健康之旅',
    subtitle: '二十一天，养成喝水好习惯',
    period: 21,
    qnr_id: 'urinary_habits',
    actions: {
      drink_water_2000: 1,
      moment_of_meditation: 2,
      VC_supplement: 2,
      emotion_diary: 1,
      important_drink_water: 7,
      reason_of_regular_test: 7,
    },
  },
];

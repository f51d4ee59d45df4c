/** Every tag and category of tags that has a picture. */
export const TagNames = {
  STAPLEFOOD: 'staple_food',
  EXTRAMEAL: 'extra_meal',
  GREASY: 'greasy',
  HIGHSALT: 'high_salt',
  /** A snack, spelled so on the server. */
  SNAKE: 'snake',
  FRUIT: 'fruit',
  MEATEGGMILK: 'meat_egg_milk',
  VISCUS: 'viscus',
  RUN: 'run',
  WALK: 'walk',
  EXERCISE: 'exercise',
  NAP: 'nap',
  INSOMNIA: 'insomnia',
  SLEEPWELL: 'sleep_well',
  EARLYAWAKENING: 'early_awakening',
  USEMEDICINE: 'use_medicine',
  MEDICINE: 'medicine',
  SUNBATHE: 'sunbathe',
  STAYUPLATE: 'stay_up_late',
  HAPPY: 'happy',
  PEACE: 'peace',
  STRESSFULNESS: 'stressfulness',
  DEPRESSION: 'depression',
  PALPITATION: 'palpitation',
  FREQUENTMICTURITION: 'frequent_micturition',
  URGENTMICRURITION: 'urgent_micturition',
  PAINMICTURITION: 'pain_micturition',
  SWEAT: 'sweat',
  THIRSTY: 'thirsty',
  DRINK: 'drink',
  SMOKE: 'smoke',
  MCP: 'MCP',
  FEVER: 'fever',
  BACKACHE: 'backache',
  VAGINADISCOMFORT: 'vagina_discomfort',
  NERVOUS: 'nervous',
  FATIGUE: 'fatigue',

  COMMENT: 'comment',
  TAG: 'tag',
  DEFAULTIMG: 'default_img',

  FOOD: 'food',
  SPORT: 'sport',
  LIFE: 'life',
  MOOD: 'mood',
  SYMPTOM: 'symptom',
  OTHER: 'other',
  SLEEP: 'sleep',
} as const;

export type TagName = (typeof TagNames)[keyof typeof TagNames];

const names: ReadonlySet<string> = new Set(Object.values(TagNames));

export const isTagName = (id: string): id is TagName => names.has(id);

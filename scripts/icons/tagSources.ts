import type { TagName } from '../../src/health_data/ontology/tagNames';
import * as own from './ownDrawings';

/**
 * Where the drawing of each health tag comes from, as in `iconSources`. They show at 20 px, white on a colour, so each
 * has an outline of its own.
 */
export const tagSources = {
  staple_food: 'bowl-chopsticks',
  extra_meal: 'sandwich',
  greasy: 'hamburger',
  high_salt: own.saltShaker,
  snake: 'cookie',
  fruit: 'apple',
  meat_egg_milk: 'milk',
  viscus: own.liver,
  run: 'person-running',
  walk: 'person-walking',
  exercise: 'dumbbell',
  nap: 'sofa',
  insomnia: own.sleeplessMoon,
  sleep_well: 'bed-double',
  early_awakening: 'alarm-clock',
  use_medicine: 'pill',
  medicine: 'pill',
  sunbathe: 'sun',
  stay_up_late: 'lamp-desk',
  happy: 'face-grinning',
  peace: own.lotus,
  stressfulness: 'weight',
  depression: 'face-slightly-frowning',
  palpitation: 'heart-pulse',
  frequent_micturition: own.toilet,
  urgent_micturition: 'timer',
  pain_micturition: own.dropWithBolt,
  sweat: 'droplets',
  thirsty: 'glass-water',
  drink: 'wine',
  smoke: 'cigarette',
  MCP: 'calendar-heart',
  fever: 'thermometer',
  backache: 'bone',
  vagina_discomfort: own.briefs,
  nervous: own.tenseFace,
  fatigue: 'battery-low',

  comment: 'message-square-text',
  tag: 'tag',
  default_img: 'image',

  food: 'utensils',
  sport: 'volleyball',
  life: 'coffee',
  mood: 'heart',
  symptom: 'stethoscope',
  other: 'shapes',
  sleep: 'moon-star',
} satisfies Record<TagName, string>;

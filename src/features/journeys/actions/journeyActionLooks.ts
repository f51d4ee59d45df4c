import { tableOf } from '../../../ground/tableOf';
import { calendarLooks } from '../../calendar/shared/actionLooks';
import type { actionDrawings } from './journeyActionDrawings';

interface ActionLook {
  /** Of the whole screen, and of its buttons. */
  actionBgColor: string;
  /** Unless given, it is the calendar's. */
  actionBgImg?: keyof typeof actionDrawings;
}

const look = (actionBgColor: string, actionBgImg: ActionLook['actionBgImg']): ActionLook => ({ actionBgColor, actionBgImg });

const fallback = look('#E27BA0', 'cranberries');

const looks = tableOf<ActionLook>({
  supply_vegetables_and_fruits: look('#FEB26A', 'fruitAndVegetables'),
  supply_vc: look('#FEB26A', 'fruitAndVegetables'),
  clean_privates: look('#6ECCCA', 'hygiene'),
  supply_cranberry: fallback,
  supply_serotonin_food: fallback,
  drink_water: look('#6CA4F5', 'water'),
  meditation: look('#93A9D3', 'meditation'),
  emotion_diary: look('#ffffff', 'cranberries'),
  aerobic_exercise: look('rgba(109,193,167,1)', 'exercise'),
  emotion_release: look('#F49B9B', 'release'),
  supply_calcium: look('rgba(19,199,252,0.5)', 'milk'),
  sunbathe: look('rgba(255,189,81,1)', 'sun'),
  enquire_physical_examination: look('#40D6D7', 'doctor'),
  take_medicine: look('#7AC9FF', 'medicine'),
});

/** Journeys have actions of the calendar, too. */
const ofCalendar = (id: string) => calendarLooks[id] && { actionBgColor: calendarLooks[id].actionBgColor };

/** How an action looks on its screen of a journey. */
export function journeyActionLookOf(id: string) {
  const { actionBgColor, actionBgImg }: ActionLook = looks[id] ?? ofCalendar(id) ?? fallback;
  /** What can be read on it. */
  const ink = actionBgColor === '#ffffff' ? 'gray' : 'white';
  return { id, actionBgColor, actionBgImg, ink };
}

export type JourneyActionLook = ReturnType<typeof journeyActionLookOf>;

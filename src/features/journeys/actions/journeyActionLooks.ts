import { actionLooks, type ActionLook } from '../../calendar/shared/looks/actionLooks';

/** The colour is that of the whole screen, and of its buttons. */
const fallback: Pick<ActionLook, 'actionBgColor' | 'actionBgImg'> = { actionBgColor: '#E27BA0', actionBgImg: 'cranberries' };

/** How an action looks on its screen of a journey. `ink` can be read on its colour. */
export function journeyActionLookOf(id: string) {
  // White here alone: the screens of the calendar write in white.
  if (id === 'emotion_diary') return { ...fallback, actionBgColor: '#ffffff', ink: 'gray' };
  const { actionBgColor, actionBgImg } = actionLooks[id] ?? fallback;
  return { actionBgColor, actionBgImg, ink: 'white' };
}

export type JourneyActionLook = ReturnType<typeof journeyActionLookOf>;

import type { Navigation } from '../../../navigation/routeTypes';
import { EventsAgent } from '../../analytics/EventsAgent';
import type { JourneyManager } from '../JourneyManager';
import type { PageAfterJoining } from '../routes';
import { useJourneyCommand } from '../useJourneyCommand';

interface Wish {
  journeyId: string;
  /** "YYYY-MM-DD" */
  start_date: string;
  /** What the answers to the questions before the journey have led to. */
  result?: object;
}

/** Joins a journey from a screen, and leads on to the page where its actions are. */
export function useJoining(navigation: Navigation, journeyManager: JourneyManager) {
  const { hud, send } = useJourneyCommand(navigation, journeyManager);

  async function join(wish: Wish, page: PageAfterJoining = 'AppTab#Calendar') {
    await send({ cmd: 'join_journey', ...wish }, () => navigation.navigate(page));
    EventsAgent.onEvent('join_journey_click', { label: wish.journeyId });
  }
  return { hud, join };
}

import { tableOf } from '../../ground/tableOf';

interface JourneyLook {
  /** On the tags of its actions. */
  shortName: string;
  /** Names of drawings. */
  listBgImg: 'heart' | 'path';
  introPicArr: readonly ('heartResearch' | 'infectionBasics' | 'infectionHabits' | 'infectionWay')[];
}

const fallback: JourneyLook = {
  shortName: '',
  listBgImg: 'path',
  introPicArr: ['infectionBasics', 'infectionHabits', 'infectionWay'],
};

/** How a journey looks, by its id. The app shows only the journeys that stand here. */
export const JOURNEY_TYPE = tableOf<JourneyLook>({
  researchOnHeartFailure: { shortName: '心衰', listBgImg: 'heart', introPicArr: ['heartResearch'] },
  default: fallback,
});

export const journeyLookOf = (id: string) => JOURNEY_TYPE[id] ?? fallback;

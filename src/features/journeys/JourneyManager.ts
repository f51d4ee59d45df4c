import type { Session } from '../../ground/session';

export interface Journey {
  id: string;
  state?: string;
  title?: string;
  subtitle?: string;
  /** The questionnaire to answer before joining. */
  qnr_id?: string;
}

const RESEARCH_JOURNEY = 'researchOnHeartFailure';

/** The health journeys that the account has joined. Its data comes later. */
export class JourneyManager {
  /** All that can be joined. */
  readonly journeyList: readonly Journey[] = [];
  readonly joinedJourneyList: readonly Journey[] = [];
  /** Those that the person is on now. */
  readonly joiningJourneyList: readonly Journey[] = [];

  constructor(readonly session: Session) {}

  /** The one that goes with the research on heart failure, while it can be joined. */
  get researchJourney() {
    return this.journeyList.find(({ id }) => id === RESEARCH_JOURNEY);
  }

  get isInResearch() {
    return this.joinedJourneyList.some(({ id, state }) => id === RESEARCH_JOURNEY && state === 'running');
  }

  start() {}

  stop() {}
}

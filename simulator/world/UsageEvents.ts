import { done, Refusal } from '../server/answers';
import { anyone } from '../server/routes';
import type { Simulator } from '../Simulator';
import type { World } from './World';

/** As the app sends it. */
export interface UsageEvent {
  offset: number;
  type: string;
  at: number;
  user?: string;
  session_id?: string;
  [field: string]: unknown;
}

const SHOWN = 100;

/** What the app tells of how it is used. */
export class UsageEvents implements World {
  /** By device and offset. */
  private readonly known = new Set<string>();
  /** In the order in which they arrived. */
  readonly all: UsageEvent[] = [];

  readonly routes = [
    anyone('POST /api/app_runtime/apps/:app/devices/:udid/events', ({ params, body }) => {
      const events = body.events as UsageEvent[];
      if (!Array.isArray(events) || !events.every((event) => Number.isInteger(event?.offset))) {
        throw new Refusal(400, 'InvalidParameter', 'Expected a list of events');
      }
      // A phone that got no answer sends them again.
      for (const event of events) {
        const id = `${params.udid}/${event.offset}`;
        if (!this.known.has(id)) this.all.push(event);
        this.known.add(id);
      }
      this.simulator.events.show('usageEvents', this.all.slice(-SHOWN).reverse());
      return done;
    }),
  ];

  constructor(private readonly simulator: Simulator) {}
}

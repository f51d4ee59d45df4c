import { randomUUID } from 'node:crypto';

import { clock } from '../../clock';
import { collection, done, Refusal, resource } from '../../server/answers';
import { anyone, signedIn } from '../../server/routes';
import type { Simulator } from '../../Simulator';
import type { Account } from '../Accounts';
import type { Report } from '../reports/Reports';
import type { World } from '../World';

interface UnknownResult {
  id: string;
  toilet: string;
  /** Unix seconds. */
  time: number;
  /** Who has said that it is not theirs. */
  refusedBy: Set<string>;
  claim?: { uid: string; report: Report };
}

const CLAIMS = '/api/health_center/users/:uid/result_data_documents';

/** What toilets have measured of people without a phone: it waits for somebody to say that it is theirs. */
export class ResultClaims implements World {
  private readonly results: UnknownResult[] = [];

  /** Worlds answer in the order of their names, so these come before the `:id` of `healthData`. */
  readonly routes = [
    // From the phone page, where somebody plays the toilet.
    anyone('POST /simulator/toilets/:id/unknown_results', ({ params }) => {
      this.measure(params.id);
      return done;
    }),

    signedIn(`GET ${CLAIMS}/claim`, ({ account, query }) =>
      collection(
        this.resultsFor(account)
          .filter(({ toilet }) => toilet === query.device_id)
          .map(({ id, time, claim }) => ({ doc_id: id, created_time: time, is_claimed: Boolean(claim) })),
      ),
    ),

    signedIn(`PUT ${CLAIMS}/:id/claim`, ({ account, params, body }) => {
      const result = this.resultsFor(account).find(({ id }) => id === params.id);
      if (!result) throw new Refusal(404, 'NotFound', '找不到这份报告');
      if (body.is_claimed !== true) {
        result.refusedBy.add(account.uid);
        return done;
      }
      const { reports } = this.simulator;
      result.claim ??= { uid: account.uid, report: reports.finishTest(account.uid, { time: result.time }) };
      if (result.claim.uid !== account.uid) throw new Refusal(409, 'Conflict', '这份报告已被认领');
      const { _id, title } = result.claim.report;
      return resource({ id: _id, title });
    }),
  ];

  constructor(private readonly simulator: Simulator) {}

  /** Somebody uses the toilet, and it cannot know who. */
  measure(toilet: string, time = clock.unix()) {
    const result: UnknownResult = { id: randomUUID(), toilet, time, refusedBy: new Set() };
    this.results.push(result);
    return result;
  }

  fillDemoAccount() {
    this.measure('kyv-toilet-device.2301BBBK0017', clock.dayjs().subtract(40, 'minute').unix());
  }

  private resultsFor({ uid }: Account) {
    const toilets = this.simulator.toilets.ownedBy(uid).map(({ id }) => id);
    return this.results.filter(({ toilet, refusedBy }) => toilets.includes(toilet) && !refusedBy.has(uid));
  }
}

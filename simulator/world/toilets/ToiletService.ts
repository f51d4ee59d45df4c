import { randomUUID } from 'node:crypto';
import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { setTimeout as sleep } from 'node:timers/promises';

import { plain, Refusal } from '../../server/answers';
import { anyone } from '../../server/routes';
import { serveApi } from '../../server/serveApi';
import type { Toilet } from './Toilet';

const HOST = '127.0.0.1';

const PIPELINES = ['open_cover', 'toilet_test_1', 'toilet_drain', 'toilet_test_sample', 'toilet_test_clean', 'toilet_test_loop'];

const URINE = [
  { term_id: 'PH', value: 6.2 },
  { term_id: 'GLU_SQ', value: 5.6 },
];

/** The side that a toilet shows to whoever tests it in the same network. It is the same toilet as the server's, in the same state. */
export class ToiletService {
  /** Tests and the phone page change it as they like. */
  readonly behaviour = {
    /** Another toilet has got its address. */
    isReplaced: false,
    pipelineMillis: 3000,
    /** Its pipelines never answer. */
    isStuck: false,
    /** What its pipelines fail with. */
    pipelineError: '',
    /** How often a urinalysis is asked for in vain before there is a result. */
    questions: 2,
    /** What a urinalysis fails with. */
    urinalysisError: '',
  };

  readonly routes = [
    anyone('GET /service/api/status', () =>
      plain({ device_id: this.behaviour.isReplaced ? 'kyv-toilet-device.2405BBBK0999' : this.toilet.id }),
    ),

    anyone('POST /director/api/urinalysis', () => {
      const test_id = randomUUID();
      this.asked.set(test_id, 0);
      this.toilet.useChip();
      this.toilet.simulator.toilets.show();
      return plain({ test_id });
    }),

    anyone('GET /director/api/urinalysis/:id', ({ params: { id } }) => {
      const { questions, urinalysisError } = this.behaviour;
      const asked = this.asked.get(id) ?? -Infinity;
      this.asked.set(id, asked + 1);
      if (asked < questions) throw new Refusal(404, 'NotFound', 'There is no result');
      if (urinalysisError) return plain({ status: 'FAILED', result: urinalysisError });
      return plain({ status: 'OK', result: URINE });
    }),

    anyone('POST /director/api/pipelines/:name/execution', async ({ params: { name } }) => {
      const { isStuck, pipelineError, pipelineMillis } = this.behaviour;
      if (!PIPELINES.includes(name)) throw new Refusal(404, 'NotFound', `There is no pipeline ${name}`);
      if (isStuck) await new Promise(() => {});
      await sleep(pipelineMillis, undefined, { ref: false });
      return pipelineError ? plain({ error: pipelineError }, 500) : plain({});
    }),
  ];

  private readonly asked = new Map<string, number>();
  private readonly server = createServer((request, response) => {
    response.shouldKeepAlive = false;
    void serveApi(this.toilet.simulator, request, response, this);
  });
  private listening?: Promise<unknown>;

  constructor(private readonly toilet: Toilet) {}

  get isLineCut() {
    return this.toilet.state.network_disconnected === true;
  }

  /** Few are ever asked where they are, so each begins to listen only then. */
  async address() {
    await (this.listening ??= once(this.server.listen(0, HOST), 'listening'));
    return `${HOST}:${(this.server.address() as AddressInfo).port}`;
  }

  close() {
    this.server.close();
    this.server.closeAllConnections();
  }
}

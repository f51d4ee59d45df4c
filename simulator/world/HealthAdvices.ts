import { clock } from '../clock';
import { done, Refusal } from '../server/answers';
import { anyone, signedIn } from '../server/routes';
import type { Simulator } from '../Simulator';
import type { Account } from './Accounts';
import type { World } from './World';

const CATEGORY = 'health_advice';

/** What the server says in an advice of each kind. */
const texts = {
  drink_water: { title: '该喝水了', message: '三个小时没有喝水记录了，喝一杯吧' },
  do_sports: { title: '起来动一动', message: '久坐一小时，活动五分钟' },
  supply_vc: { title: '补充维生素C', message: '尿液里的VC偏低，吃点水果吧' },
  wiki: { title: '每天需要多少钙', message: '两分钟读懂你的每日所需' },
  risk: { title: '留意泌尿感染', message: '白细胞偏高，建议再测一次' },
  risk_clear: { title: '感染风险已解除', message: '最近三次检测都正常' },
  health_counsel: { title: '和医生聊一聊', message: '报告里有两项需要解读' },
  make_urine_plan: { title: '制定检测计划', message: '每四天一次，变化早知道' },
};
export type AdviceKind = keyof typeof texts;

const contents: { [Kind in AdviceKind]?: object } = {
  wiki: { wiki_uri: '/sites/article?chinese_standard_daily_calcium_intake' },
  risk: { risk_id: 'urinary_infection' },
  risk_clear: { risk_id: 'urinary_infection' },
};

/** What the server advises people to do now. Each advice is a result document. */
export class HealthAdvices implements World {
  readonly routes = [
    // From the phone page, where somebody plays the server.
    anyone('POST /simulator/health_advices', ({ body: { uid, kind } }) => {
      this.write(String(uid), kind as AdviceKind);
      return done;
    }),

    signedIn('POST /api/health_center/users/:uid/health_advice_feedbacks', ({ account, body }) => {
      const { healthData } = this.simulator;
      const { entries, ...advice } = healthData.find(account, String(body.doc_id));
      if (advice.category !== CATEGORY) throw new Refusal(404, 'NotFound', 'There is no such advice');
      const [entry, ...others] = entries as object[];
      healthData.addDocument(account.uid, { ...advice, entries: [{ ...entry, closed: true }, ...others] });
      return done;
    }),
  ];

  constructor(private readonly simulator: Simulator) {}

  write(uid: string, kind: AdviceKind, entry: object = {}, start_time = clock.now() / 1000) {
    const advice = { pannel: 'immediate_action', term_ref: `actions:${kind}`, ...texts[kind], content: contents[kind] };
    return this.simulator.healthData.addDocument(uid, { category: CATEGORY, start_time, entries: [{ ...advice, ...entry }] });
  }

  fillDemoAccount({ uid }: Account) {
    const minutesAgo = (minutes: number) => clock.dayjs().subtract(minutes, 'minute').unix();
    this.write(uid, 'drink_water', {}, minutesAgo(5));
    this.write(uid, 'wiki', {}, minutesAgo(50));
    this.write(uid, 'do_sports', {}, minutesAgo(95));
  }
}

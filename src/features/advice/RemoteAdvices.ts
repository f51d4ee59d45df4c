import { clock } from '../../ground/clock';
import { anyId, anyRecord, flag, number, recordOf, text, type Read } from '../../ground/readers';
import type { Session } from '../../ground/session';
import { SocketReconnector } from '../../ground/sockets';
import { tableOf } from '../../ground/tableOf';
import { FixedTimeRangeDataCollector } from '../../health_data/collectors/FixedTimeRangeDataCollector';
import { HealthTagTerms } from '../../health_data/ontology/HealthTagTerms';
import { LabTestTerms } from '../../health_data/ontology/LabTestTerms';
import { ResultDataAdapter } from '../../health_data/result_data/ResultDataAdapter';
import type { ResultDataRecord } from '../../health_data/result_data/ResultDataRecord';
import type { Navigation } from '../../navigation/routeTypes';
import type { AdviceCard, AdvicePicture } from './AdviceCard';

const CATEGORY = 'health_advice';
/** News often come one after another. */
const COLLECT_DELAY_MS = 1000;
/** Stands before the kind of an advice. */
const PREFIX_LENGTH = 'actions:'.length;

const readEntry = recordOf(
  {},
  {
    /** Where it is to be shown. */
    pannel: text,
    term_ref: text,
    title: text,
    message: text,
    weight: number,
    closed: flag,
    /** What this kind of advice needs. */
    content: anyRecord,
  },
);

interface Advice extends Read<typeof readEntry> {
  id: string;
  time: number;
  /** Tells the server that the person has followed it. */
  feedback: (payload?: object) => Promise<unknown>;
}

interface Kind {
  img: AdvicePicture;
  buttonText: string;
  /** Where its button leads, or nothing. */
  lead: (advice: Advice) => ((navigation: Navigation) => void) | undefined;
}

const kinds = tableOf<Kind>({
  wiki: {
    img: 'article',
    buttonText: '去看看',
    lead: (advice) => {
      const uri = text(advice.content?.wiki_uri);
      return uri
        ? follow(advice, (navigation) => navigation.navigate('FeaturedContentShow', { title: '健康百科', uri }))
        : undefined;
    },
  },
  drink_water: { img: 'water', buttonText: '去喝水', lead: recommend('water') },
  supply_vc: { img: 'vitamin', buttonText: '补充vc', lead: recommend('fruits') },
  do_sports: { img: 'sports', buttonText: '去运动', lead: recommend('sports') },
  risk: { img: 'risk', buttonText: '去检测', lead: showRisk },
  risk_clear: { img: 'riskGone', buttonText: '去检测', lead: showRisk },
  health_counsel: {
    img: 'doctor',
    buttonText: '去检测',
    lead: (advice) =>
      follow(advice, (navigation) => navigation.navigate('Conversation', { clinicId: 'jovu_main', clinicName: '朔川沐禾诊所' })),
  },
  make_urine_plan: {
    img: 'urinePlan',
    buttonText: '去参加',
    lead: () => (navigation) => navigation.navigate('UrinePlanQuestionaryEnter'),
  },
});

/**
 * Advice that the server gives. It is read again whenever the server has changed some. A new kind needs a line above, which says
 * where its card leads, and a drawing in `AdvicePicture`.
 */
export class RemoteAdvices {
  readonly session: Session;
  private readonly collector: FixedTimeRangeDataCollector<ResultDataRecord>;
  private line: SocketReconnector | null = null;
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor({ session }: { session: Session }) {
    this.session = session;
    const words = { labTestTerms: new LabTestTerms(), healthTagTerms: new HealthTagTerms({ session }) };
    const startTime = clock.dayjs().startOf('day').subtract(1, 'day').valueOf();
    this.collector = new FixedTimeRangeDataCollector(new ResultDataAdapter(session, { ...words, category: CATEGORY }), {
      startTime,
    });
  }

  get advices(): Advice[] {
    return this.collector.records.flatMap(({ id, at, json }) => {
      const entry = readEntry(Array.isArray(json.entries) && json.entries[0]);
      return entry ? { ...entry, id, time: at, feedback: (payload?: object) => this.sendFeedback(id, payload) } : [];
    });
  }

  /** As cards, also those that are closed. */
  get actionSheetAdvices(): AdviceCard[] {
    return this.advices.flatMap((advice) => {
      const kind = kinds[advice.term_ref?.slice(PREFIX_LENGTH) ?? ''];
      if (!kind || advice.pannel !== 'immediate_action') return [];
      const { title = '', message = '' } = advice;
      const go = kind.lead(advice);
      const onPress: AdviceCard['onPress'] = go && (({ navigation }) => go(navigation));
      return { ...advice, title, message, img: kind.img, buttonText: kind.buttonText, onPress };
    });
  }

  start() {
    this.line = new SocketReconnector(() => {
      const connection = this.session.connectHealthCenterSocket(`/users/${this.session.uid}/user_data_events`);
      connection.on('user_data.result_data', ({ data }) => anyRecord(data).category === CATEGORY && this.collectSoon());
      connection.on('connect', () => this.collectSoon());
      return connection;
    });
  }

  stop() {
    this.line?.shutdown();
    clearTimeout(this.timer);
    this.collector.destroy();
  }

  private collectSoon() {
    this.timer ??= setTimeout(() => {
      this.timer = undefined;
      this.collector.collect().catch((error: unknown) => console.warn('The newest advice did not load', error));
    }, COLLECT_DELAY_MS);
  }

  private sendFeedback(id: string, feedback = {}) {
    return this.session.requestHealthCenterApi(`/users/${this.session.uid}/health_advice_feedbacks`, {
      request: { method: 'POST', body: { doc_id: id, feedback } },
    });
  }
}

/** Nobody waits for it: an advice that the server did not hear of stays open. */
function tell({ feedback }: Advice) {
  feedback().catch((error: unknown) => console.warn('The server did not hear that an advice was followed', error));
}

/** For advice that is followed as soon as its page opens. */
function follow(advice: Advice, open: (navigation: Navigation) => void) {
  return (navigation: Navigation) => {
    open(navigation);
    tell(advice);
  };
}

function showRisk(advice: Advice) {
  const riskId = anyId(advice.content?.risk_id);
  return follow(advice, (navigation) => navigation.navigate('RiskDetail', { riskId }));
}

/** For advice that is followed only when the person says so on its page. */
function recommend(id: 'water' | 'sports' | 'fruits') {
  return (advice: Advice) => (navigation: Navigation) => navigation.navigate('Action', { id, onFinished: () => tell(advice) });
}

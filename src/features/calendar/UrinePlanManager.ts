import { sleep } from '../../ground/async';
import { stopwatch } from '../../ground/clock';
import { Loadable } from '../../ground/Loadable';
import { reasonOf, unlessRefused } from '../../ground/requests';
import type { Session } from '../../ground/session';
import { UserNoteAdapter } from '../../health_data/notes/UserNoteAdapter';
import type { FeedbackCommand } from './Feedback';
import { Feedbacks } from './Feedbacks';

const LOOK_AGAIN_MS = 500;
/** How long the server may take for a whole plan. */
const PLAN_PATIENCE_MS = 60_000;
/** The screen is held meanwhile. */
const SETTINGS_PATIENCE_MS = 20_000;

interface Wait {
  patienceMillis: number;
  /** The type of the entry that the note has once it is done. */
  entryType?: string;
}

/** The account's plan of urine tests. The server keeps it as a note, and changes it when it is told to. */
export class UrinePlanManager {
  readonly feedBack: Feedbacks;
  private readonly note;

  constructor(readonly session: Session) {
    this.feedBack = new Feedbacks(session);
    const dataAdapter = new UserNoteAdapter(session);
    this.note = new Loadable(() => dataAdapter.queryById(`general_risk_management_${session.uid}`), session);
    void this.queryUrinePlan();
  }

  get urinePlan() {
    return this.note.value;
  }

  /** Of the note. */
  get state() {
    return this.note.state;
  }

  queryUrinePlan = () => this.note.load();

  /** From the answers that the server has stored under this id. Completes once the plan is there. */
  makeUrinePlanNote(qnr_id: string) {
    const entryType = 'GeneralRiskManagementPeriodStateEntry';
    return this.carryOut({ cmd: 'make_plan', qnr_id }, { patienceMillis: PLAN_PATIENCE_MS, entryType });
  }

  updateUrinePlan(settings: object) {
    return this.carryOut({ cmd: 'update_settings', settings }, { patienceMillis: SETTINGS_PATIENCE_MS });
  }

  /** Completes once the plan has ended. */
  cancelUrinePlanNote() {
    return this.carryOut({ cmd: 'cancel_plan' }, { patienceMillis: PLAN_PATIENCE_MS, entryType: 'CoverTipsEntry' });
  }

  /** Fails with a text for people when it takes too long. After the sign-out it just ends. */
  private async carryOut(command: FeedbackCommand, { patienceMillis, entryType }: Wait) {
    const waited = stopwatch();
    const id = await this.feedBack.sendFeedback(`general_risk_mgr:${this.session.uid}`, command).catch((error: unknown) => {
      throw new Error(reasonOf(error, '操作失败'), { cause: error });
    });

    const waitWhile = async (isOpen: () => Promise<boolean>) => {
      while (!this.session.ended && (await isOpen())) {
        if (waited() >= patienceMillis) throw new Error('超时');
        await sleep(LOOK_AGAIN_MS);
      }
    };
    try {
      // Without an answer, nobody knows yet.
      await waitWhile(async () => !(await this.feedBack.isClosed(id).catch(unlessRefused)));
      await sleep(LOOK_AGAIN_MS); // the note changes a moment later
    } finally {
      await this.queryUrinePlan();
    }
    await waitWhile(async () => {
      if (!entryType || this.hasEntry(entryType)) return false;
      await this.queryUrinePlan();
      return !this.hasEntry(entryType);
    });
  }

  private hasEntry(type: string) {
    return this.urinePlan?.entries.some((entry) => entry.type === type) ?? false;
  }
}

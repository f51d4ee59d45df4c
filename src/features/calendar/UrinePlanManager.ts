import { sleep } from '../../ground/async';
import { Loadable } from '../../ground/Loadable';
import type { Session } from '../../ground/session';
import { UserNoteAdapter } from '../../health_data/notes/UserNoteAdapter';
import type { FeedbackCommand } from './Feedback';
import type { Feedbacks } from './Feedbacks';

/** The note changes a moment after the command is closed. */
const NOTE_DELAY_MS = 500;
/** How long the server may take for a whole plan. */
const PLAN_PATIENCE_MS = 60_000;

/** The account's plan of urine tests. The server keeps it as a note, and changes it when it is told to. */
export class UrinePlanManager {
  private readonly note;

  constructor(
    readonly session: Session,
    readonly feedBack: Feedbacks,
  ) {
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
    return this.carryOut({ cmd: 'make_plan', qnr_id }, 'GeneralRiskManagementPeriodStateEntry', PLAN_PATIENCE_MS);
  }

  updateUrinePlan(settings: object) {
    return this.carryOut({ cmd: 'update_settings', settings });
  }

  /** Completes once the plan has ended. */
  cancelUrinePlanNote() {
    return this.carryOut({ cmd: 'cancel_plan' }, 'CoverTipsEntry', PLAN_PATIENCE_MS);
  }

  /** Also waits until the note has an entry of that type. */
  private carryOut(command: FeedbackCommand, entryType?: string, patienceMillis?: number) {
    const isShown = async () => {
      await sleep(NOTE_DELAY_MS);
      await this.queryUrinePlan();
      return !entryType || this.hasEntry(entryType);
    };
    return this.feedBack.carryOut(`general_risk_mgr:${this.session.uid}`, command, { patienceMillis, isShown });
  }

  private hasEntry(type: string) {
    return this.urinePlan?.entries.some((entry) => entry.type === type) ?? false;
  }
}

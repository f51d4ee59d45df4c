/*
 * Holds what is known of one clinic and fetches its plans on demand. The constructor gives a
 * messenger to the clinics in `WITH_CHAT`, and that messenger starts to load at once.
 * `refreshPlans` runs both lists of an answer through `begun`, which filters and sorts them, and
 * replaces them in one action, so observers do not see a new list beside an old one.
 */
import { makeObservable, observableRef, runInAction } from 'mobx';

import { clock } from '../../../ground/clock';
import { anyRecord, listOf, recordOf, text, type Read } from '../../../ground/readers';
import type { Session } from '../../../ground/session';
import type { HealthDataManager } from '../../../health_data/HealthDataManager';
import type { MessageCenter } from '../../messages/MessageCenter';
import { Messenger } from './Messenger';

const WITH_CHAT = ['jovu_main', 'jovu_demo'];

export interface ClinicRecord {
  id: string;
  doctor_name?: string;
  name?: string;
}

/** Days are written as "YYYY-MM-DD". */
const readEntry = recordOf({ type: text }, { start_day: text, end_day: text, first_day: text, last_day: text });
const readEntries = listOf(readEntry);
type PlanEntry = Read<typeof readEntry>;
type Day = Exclude<keyof PlanEntry, 'type'>;

interface ClinicParts {
  session: Session;
  record: ClinicRecord;
  messageCenter: MessageCenter;
  healthDataManager: HealthDataManager;
}

/** A clinic that serves the account, and what it plans for it. */
export class Clinic {
  readonly id: string;
  readonly doctorName: string;
  readonly clinicName: string;
  /** Not all have a chat. */
  readonly messenger?: Messenger;
  homeMonitorPlan: readonly PlanEntry[] = [];
  routineMedications: readonly PlanEntry[] = [];
  private readonly session: Session;

  constructor({ session, record: { id, doctor_name = '', name = '' }, ...stores }: ClinicParts) {
    this.session = session;
    this.id = id;
    this.doctorName = doctor_name;
    this.clinicName = name;
    makeObservable(this, { homeMonitorPlan: observableRef, routineMedications: observableRef });
    if (WITH_CHAT.includes(id)) this.messenger = new Messenger({ session, clinic: this, ...stores });
  }

  /** Fails without an answer; then the plans stay as they are. */
  async refreshPlans() {
    const path = `/users/${this.session.uid}/health_services/tenants/${encodeURIComponent(this.id)}/plans`;
    const { home_monitor_plan, routine_medications } = anyRecord(await this.session.requestHealthCenterApi(path));
    runInAction(() => {
      this.homeMonitorPlan = begun(home_monitor_plan, 'HMPEntry', 'start_day', 'end_day');
      this.routineMedications = begun(routine_medications, 'MedicationEntry', 'first_day', 'last_day');
    });
  }
}

/** What goes on, the latest to begin first; then what is over, the latest to end first. */
function begun(plan: unknown, type: string, first: Day, last: Day) {
  const { today } = clock;
  // Days of this form compare correctly as text. A missing first day becomes '9', which sorts
  // after '2026-02-10', so such an entry counts as still to come and is left out. A list that
  // cannot be read counts as empty.
  const entries = (readEntries(plan) ?? []).filter((entry) => entry.type === type && (entry[first] ?? '9') <= today);
  // Without a last day an entry goes on without end.
  const isCurrent = (entry: PlanEntry) => (entry[last] ?? '9') >= today;
  return [...entries.filter(isCurrent).sort(latest(first)), ...entries.filter((entry) => !isCurrent(entry)).sort(latest(last))];
}

/**
 * The arguments are swapped to sort downwards: '2026-02-10' comes before '2026-02-01', and an
 * entry without the day comes last.
 */
const latest = (day: Day) => (one: PlanEntry, other: PlanEntry) => (other[day] ?? '').localeCompare(one[day] ?? '');

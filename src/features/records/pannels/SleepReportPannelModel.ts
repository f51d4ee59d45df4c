import { CLOCK_DOUBT } from '../../../ground/clock';
import { dateOf } from '../../../ground/dates';
import { anyRecord } from '../../../ground/readers';
import type { DataRecord } from '../../../health_data/collectors';
import { UserNote, type NoteDocument } from '../../../health_data/notes/UserNote';
import { UserNoteAdapter } from '../../../health_data/notes/UserNoteAdapter';
import { LatestRecordPannelModel } from '../../../health_data/pannels/LatestRecordPannelModel';
import type { AddingModel, PannelBundle, PannelParts } from '../../../health_data/pannels/PannelModel';
import type { Sent } from '../../../health_data/UnsentReadings';
import { readNight } from '../days/readNight';

type NewNote = Required<Pick<NoteDocument, 'type' | 'entries'>>;

/**
 * It belongs to the morning on which it ended: a bracelet can hand over several at once, days later. But none ends after the
 * server has heard of it: then the bracelet's clock is ahead.
 */
class Night extends UserNote {
  override get date() {
    const { summary } = readNight(this);
    return summary ? dateOf(Math.min(summary.end * 1000, this.createdTime || Infinity)) : super.date;
  }
}

class NightAdapter extends UserNoteAdapter {
  override buildNote(json: NoteDocument) {
    return new Night(json, { session: this.session });
  }
}

/** The nights that the bracelet has watched, a note for each. */
export class SleepReportPannelModel
  extends LatestRecordPannelModel<UserNote, UserNoteAdapter>
  implements AddingModel<NewNote, UserNote>
{
  readonly hasServerIds = true;

  constructor({ session }: Pick<PannelParts, 'session'>) {
    super(new NightAdapter(session, { type: 'SleepReport' }), { fulfil: 'week' });
  }

  /** A night is known by its hours. */
  isOf({ json }: DataRecord, _id: string, { versions }: Sent<NewNote>) {
    return hoursOf(json) === hoursOf(versions.at(-1)!);
  }

  async find(id: string, sent: Sent<NewNote>) {
    const notes = await this.dataAdapter.query({ startTime: (sent.first - CLOCK_DOUBT) * 1000 });
    return notes.find((note) => this.isOf(note, id, sent));
  }

  /** A note cannot be changed: a report that reaches further makes one of its own. */
  async add(note: NewNote, found?: UserNote) {
    if (found && hoursOf(found.json) === hoursOf(note)) return found.json;
    await this.session.requestHealthCenterApi(`/users/${this.session.uid}/user_notebooks`, {
      request: { method: 'POST', body: note },
      config: { retries: 0 },
    });
    return undefined;
  }

  protected override _buildRecord(json: NoteDocument) {
    return this.dataAdapter.buildNote(json);
  }
}

function hoursOf({ entries }: Pick<NoteDocument, 'entries'>) {
  const { sleep_time, awake_time } = anyRecord(entries?.[0]);
  return `${String(sleep_time)}-${String(awake_time)}`;
}

export const sleepReportPannel = { id: 'sleep_report', PannelModel: SleepReportPannelModel } as const satisfies PannelBundle;

import type { NoteDocument, UserNote } from '../../../health_data/notes/UserNote';
import { UserNoteAdapter } from '../../../health_data/notes/UserNoteAdapter';
import { LatestRecordPannelModel } from '../../../health_data/pannels/LatestRecordPannelModel';
import type { PannelBundle, PannelParts } from '../../../health_data/pannels/PannelModel';

/** The nights that the bracelet has watched, a note for each. */
export class SleepReportPannelModel extends LatestRecordPannelModel<UserNote, UserNoteAdapter> {
  constructor({ session }: Pick<PannelParts, 'session'>) {
    super(new UserNoteAdapter(session, { type: 'SleepReport' }), { fulfil: 'week' });
  }

  protected override _buildRecord(json: NoteDocument) {
    return this.dataAdapter.buildNote(json);
  }
}

export const sleepReportPannel = { id: 'sleep_report', PannelModel: SleepReportPannelModel } as const satisfies PannelBundle;

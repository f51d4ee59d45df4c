import { ResultDataAdapter } from '../result_data/ResultDataAdapter';
import type { ResultDataDocument } from '../result_data/ResultDataDocument';
import type { ResultDataRecord } from '../result_data/ResultDataRecord';
import { ResultDataWriter } from '../result_data/ResultDataWriter';
import { LatestRecordPannelModel } from './LatestRecordPannelModel';
import type { PannelParts } from './PannelModel';

/** The result documents of one category, with the newest one at hand. */
export class ResultDataPannelModel extends LatestRecordPannelModel<ResultDataRecord, ResultDataAdapter> {
  readonly writer: ResultDataWriter;

  constructor({ session, ...terms }: PannelParts, category: string) {
    super(new ResultDataAdapter(session, { ...terms, category }));
    this.writer = new ResultDataWriter(session, category);
  }

  /** Writes a new reading, and shows it on the open screens. A second try with the same `_id` makes no second reading. */
  async add(reading: Partial<ResultDataDocument> & Pick<ResultDataDocument, '_id'>) {
    const json = await this.writer.create(reading);
    this.notifyUpdate(json);
    return json;
  }

  async remove(id: string) {
    await this.writer.delete(id);
    this.notifyUpdate({ id }, 'delete');
  }

  protected override _buildRecord(json: ResultDataDocument) {
    return this.dataAdapter.buildResultDataRecord(json);
  }
}

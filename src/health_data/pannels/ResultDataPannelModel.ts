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

  protected override _buildRecord(json: ResultDataDocument) {
    return this.dataAdapter.buildResultDataRecord(json);
  }
}

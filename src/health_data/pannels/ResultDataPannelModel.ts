import { unlessMissing } from '../../ground/requests';
import type { DataRecord } from '../collectors';
import { ResultDataAdapter } from '../result_data/ResultDataAdapter';
import type { ResultDataDocument } from '../result_data/ResultDataDocument';
import type { ResultDataRecord } from '../result_data/ResultDataRecord';
import { ResultDataWriter } from '../result_data/ResultDataWriter';
import { LatestRecordPannelModel } from './LatestRecordPannelModel';
import type { AddingModel, PannelParts } from './PannelModel';

/** The result documents of one category, with the newest one at hand. */
export class ResultDataPannelModel
  extends LatestRecordPannelModel<ResultDataRecord, ResultDataAdapter>
  implements AddingModel<Partial<ResultDataDocument>, ResultDataRecord>
{
  readonly writer: ResultDataWriter;

  constructor({ session, ...terms }: PannelParts, category: string) {
    super(new ResultDataAdapter(session, { ...terms, category }));
    this.writer = new ResultDataWriter(session, category);
  }

  isOf(record: DataRecord, id: string) {
    return record.id === id;
  }

  find(id: string) {
    return this.dataAdapter.queryById(id).catch(unlessMissing);
  }

  add(reading: Partial<ResultDataDocument>, found?: ResultDataRecord, _id = reading._id) {
    return found ? this.writer.update(found.id, { ...found.json, ...reading }) : this.writer.create({ ...reading, _id });
  }

  async remove(id: string) {
    await this.writer.delete(id);
    this.notifyUpdate({ id }, 'delete');
  }

  protected override _buildRecord(json: ResultDataDocument) {
    return this.dataAdapter.buildResultDataRecord(json);
  }
}

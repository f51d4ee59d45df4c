import type { DataAdapter, DataRecord } from '../collectors';
import type { ResultDataContext } from '../result_data/ResultDataRecord';
import type { Sent } from '../UnsentReadings';

/** What the manager makes each panel model with. */
export type PannelParts = ResultDataContext;

/** One kind of health data. Screens find its newest record, its source and its writer here. */
export interface PannelModel {
  readonly dataAdapter?: DataAdapter<DataRecord>;
  /** The first load. When it fails, the whole start of the health data fails, and `stop` follows. */
  start(): Promise<void>;
  stop(): void;
  foreground(): void;
  background(): void;
}

/** One whose records people or devices add. `UnsentReadings` sees to it that each is there once. */
export interface AddingModel<Written extends object = object, Item extends DataRecord = DataRecord> extends PannelModel {
  /** The server gives out the ids, so each request that reaches it makes a record. */
  readonly hasServerIds?: boolean;
  /** What is sent of a reading, where that alone can tell it from others. */
  signed?(written: Written, id: string): Written;
  /** Whether a record of the server is this reading, in one of the versions that were sent. */
  isOf(record: DataRecord, id: string, sent: Sent<Written>): boolean;
  find(id: string, sent: Sent<Written>): Promise<Item | undefined>;
  /** Writes it, in the place of what was found of it. Gives back what the open screens are to show. */
  add(written: Written, found: Item | undefined, id: string): Promise<Item['json'] | undefined>;
  remove?(id: string): Promise<void>;
  notifyUpdate(json: Item['json']): void;
}

/** What the manager starts. Cards and screens lie in files of their own, which load when they are first shown. */
export interface PannelBundle<Model extends PannelModel = PannelModel> {
  readonly id: string;
  readonly PannelModel: new (parts: PannelParts) => Model;
}

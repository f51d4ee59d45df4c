import type { DataAdapter, DataRecord } from '../collectors';
import type { ResultDataContext } from '../result_data/ResultDataRecord';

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

/** What the manager starts. Cards and screens lie in files of their own, which load when they are first shown. */
export interface PannelBundle<Model extends PannelModel = PannelModel> {
  readonly id: string;
  readonly PannelModel: new (parts: PannelParts) => Model;
}

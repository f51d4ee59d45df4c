import type { DataRecord } from '../../health_data/collectors';
import type { LabTestFact } from '../../health_data/ontology/LabTestFact';
import type { RecordTypeId } from './recordTypes';

export interface RecordRoutes {
  RecordsList: undefined;
  RecordsHome: {
    id: RecordTypeId;
    title?: string;
    /** Called once the screen has gone back. */
    onReload?: () => void;
  };
  AddRecord: {
    id: RecordTypeId;
    title?: string;
    isEdit?: boolean;
    /** The record to correct. */
    details?: DataRecord;
    /** The day of a new one, as "2024-03-05"; today unless given. */
    date?: string | null;
  };
  ScaleReport: {
    facts?: readonly LabTestFact[];
    /** Of the record's document; 0 when the scale could not measure the body's. */
    resistance?: unknown;
  };
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends RecordRoutes {}
  }
}

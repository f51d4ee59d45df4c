import { LatestRecordPannelModel } from '../../../health_data/pannels/LatestRecordPannelModel';
import type { PannelBundle, PannelParts } from '../../../health_data/pannels/PannelModel';
import type { RecordCategory, RecordDocument, RecordsData } from '../RecordsData';
import { RecordsDataAdapter } from '../RecordsDataAdapter';

type Parts = Pick<PannelParts, 'session'> & { category?: RecordCategory };

class RecordsPannelModel extends LatestRecordPannelModel<RecordsData, RecordsDataAdapter> {
  constructor({ session, category }: Parts) {
    super(new RecordsDataAdapter(session, { category }));
  }

  protected override _buildRecord(json: RecordDocument) {
    return this.dataAdapter.buildRecord(json);
  }
}

export class DrinkingRecordsPannelModel extends RecordsPannelModel {
  constructor({ session, category = 'drinking' }: Parts) {
    super({ session, category });
  }
}

export class MedicalRecordsPannelModel extends RecordsPannelModel {
  constructor({ session, category = 'medical' }: Parts) {
    super({ session, category });
  }
}

export const drinkingRecordsPannel = {
  id: 'records_drinking',
  PannelModel: DrinkingRecordsPannelModel,
} as const satisfies PannelBundle;

export const medicalRecordsPannel = {
  id: 'records_medical',
  PannelModel: MedicalRecordsPannelModel,
} as const satisfies PannelBundle;

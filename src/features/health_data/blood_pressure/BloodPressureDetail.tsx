/*
 * Sets up the shared reading screen for blood pressure: two series, the chart's range and lines,
 * and the ways to the form and the history. The form opens for a new reading through
 * createReading, or with an existing record, whose correct method then takes the result.
 */
import type { FromAppContext } from '../../../common/context/withAppContext';
import type { ScreenProps } from '../../../navigation/routeTypes';
import type { ResultDataRecord } from '../result_data/ResultDataRecord';
import { ensureManager } from '../shared/ensureManager';
import { createReading } from '../shared/readings/createReading';
import { ReadingDetail } from '../shared/readings/ReadingDetail';
import { seriesOf } from '../shared/readings/readingFacts';
import { ReadingValue } from '../shared/readings/ReadingValue';
import { pressuresOf, TERM_REF } from './bloodPressure';
import { PANNEL_ID } from './BloodPressurePannelModel';

/**
 * These are the bounds named in the norms below, 60-90 and 90-140; the shared 90 needs just one
 * line.
 */
const guides = [60, 90, 140].map((value) => ({ value, color: 'bloodPressureMain' }));
const series = [TERM_REF.BP_Sys, TERM_REF.BP_Dias].map(seriesOf);

type BloodPressureDetailProps = FromAppContext<'healthDataManager'> & ScreenProps<'BloodPressureDetail'>;

function BloodPressureDetail({ healthDataManager, navigation }: BloodPressureDetailProps) {
  // getPannelModel gives null while the manager is loading, so the ! relies on the ensureManager
  // wrapper at the export.
  const model = healthDataManager.getPannelModel(PANNEL_ID)!;
  return (
    <ReadingDetail
      model={model}
      navigation={navigation}
      tintColor="bloodPressureMain"
      series={series}
      valueRange={[0, 300]}
      yLabels={guides}
      yGrids={guides}
      openForm={(showCreated) => navigation.navigate('BloodPressureInput', { onFinish: createReading(model, showCreated) })}
      openHistory={() => navigation.navigate('BloodPressureHistory')}
      renderReading={(record) => (
        <ReadingValue
          record={record}
          title="血压"
          text={pressureText(record)}
          unit="mmHg"
          norms={['收缩压的标准范围为： 90-140mmHg', '舒张压的标准范围为： 60-90mmHg']}
          onPress={() => navigation.navigate('BloodPressureInput', { record, onFinish: (json) => record.correct(json) })}
        />
      )}
    />
  );
}

export default ensureManager(BloodPressureDetail);

function pressureText(record: ResultDataRecord) {
  // A high of 120 and a low of 80 give 120/80.
  const { high, low } = pressuresOf(record);
  return `${high}/${low}`;
}

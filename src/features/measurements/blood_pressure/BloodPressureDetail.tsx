import type { FromAppContext } from '../../../common/context/withAppContext';
import { ensureManager } from '../../../health_data/ensureManager';
import { ReadingDetail } from '../../../health_data/readings/ReadingDetail';
import { seriesOf } from '../../../health_data/readings/readingFacts';
import type { WrittenReading } from '../../../health_data/readings/ReadingForm';
import { ReadingValue } from '../../../health_data/readings/ReadingValue';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { pressuresOf, TERM_REF } from './bloodPressure';
import { PANNEL_ID } from './BloodPressurePannelModel';

const guides = [60, 90, 140].map((value) => ({ value, color: 'bloodPressureMain' }));
const series = [TERM_REF.BP_Sys, TERM_REF.BP_Dias].map(seriesOf);

type BloodPressureDetailProps = FromAppContext<'healthDataManager'> & ScreenProps<'BloodPressureDetail'>;

function BloodPressureDetail({ healthDataManager, navigation }: BloodPressureDetailProps) {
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
      openForm={(showCreated) => {
        const onFinish = async (written: WrittenReading) => {
          await healthDataManager.unsentReadings.add({ id: written._id, pannelId: PANNEL_ID, written });
          showCreated(written);
        };
        navigation.navigate('BloodPressureInput', { onFinish });
      }}
      openHistory={() => navigation.navigate('BloodPressureHistory')}
      renderReading={(record) => {
        const { high, low, otherAlarms } = pressuresOf(record);
        return (
          <ReadingValue
            record={record}
            title="血压"
            text={`${high}/${low}`}
            unit="mmHg"
            norms={[
              ['收缩压的标准范围为：', '90-140mmHg'],
              ['舒张压的标准范围为：', '60-90mmHg'],
            ]}
            alarm={otherAlarms && `异常：${otherAlarms}`}
            onPress={() => navigation.navigate('BloodPressureInput', { record, onFinish: (json) => record.correct(json) })}
          />
        );
      }}
    />
  );
}

export default ensureManager(BloodPressureDetail);

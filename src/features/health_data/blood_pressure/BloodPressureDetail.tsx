import type { FromAppContext } from '../../../common/context/withAppContext';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { ensureManager } from '../shared/ensureManager';
import { ReadingDetail } from '../shared/readings/ReadingDetail';
import { seriesOf } from '../shared/readings/readingFacts';
import { pressuresOf, TERM_REF } from './bloodPressure';
import { PANNEL_ID } from './BloodPressurePannelModel';

const guides = [60, 90, 140].map((value) => ({ value, color: 'bloodPressureMain' }));
const series = [TERM_REF.BP_Sys, TERM_REF.BP_Dias].map(seriesOf);

type BloodPressureDetailProps = FromAppContext<'healthDataManager'> & ScreenProps<'BloodPressureDetail'>;

const BloodPressureDetail = ({ healthDataManager, navigation }: BloodPressureDetailProps) => (
  <ReadingDetail
    model={healthDataManager.getPannelModel(PANNEL_ID)!}
    navigation={navigation}
    title="血压"
    unit="mmHg"
    valueOf={(record) => {
      const { high, low } = pressuresOf(record);
      return `${high}/${low}`;
    }}
    norms={['收缩压的标准范围为： 90-140mmHg', '舒张压的标准范围为： 60-90mmHg']}
    tintColor="bloodPressureMain"
    series={series}
    valueRange={[0, 300]}
    yLabels={guides}
    yGrids={guides}
    openInput={(params) => navigation.navigate('BloodPressureInput', params)}
    openHistory={() => navigation.navigate('BloodPressureHistory')}
  />
);

export default ensureManager(BloodPressureDetail);

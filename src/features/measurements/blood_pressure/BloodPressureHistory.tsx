import { Title1TextV2 } from '../../../common/components/text/typography';
import type { FromAppContext } from '../../../common/context/withAppContext';
import { ensureManager } from '../../../health_data/ensureManager';
import { ReadingHistory } from '../../../health_data/readings/ReadingHistory';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import { pressuresOf } from './bloodPressure';
import { PANNEL_ID } from './BloodPressurePannelModel';

type BloodPressureHistoryProps = FromAppContext<'healthDataManager'> & ScreenProps<'BloodPressureHistory'>;

const BloodPressureHistory = ({ healthDataManager, navigation }: BloodPressureHistoryProps) => (
  <ReadingHistory
    {...useHeaderScroll(navigation)}
    dataAdapter={healthDataManager.getPannelModel(PANNEL_ID)!.dataAdapter}
    options={BY_DAY}
    renderRecord={(record) => {
      const { high, low, isNormal } = pressuresOf(record);
      return <Title1TextV2 color={isNormal ? 'gray' : 'alert'}>{`${high}/${low}`}</Title1TextV2>;
    }}
  />
);

const BY_DAY = { fulfil: 'day' } as const;

export default ensureManager(BloodPressureHistory);

/*
 * Lists the blood pressure records from the panel's data adapter, each as high/low, in the alert
 * colour when pressuresOf does not find it normal.
 */
import { Title1TextV2 } from '../../../common/components/typography';
import type { FromAppContext } from '../../../common/context/withAppContext';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import { ensureManager } from '../shared/ensureManager';
import { ReadingHistory } from '../shared/readings/ReadingHistory';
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

/**
 * Kept outside the component so that each render passes the same object. It may stand below, as it
 * is read only on rendering.
 */
const BY_DAY = { fulfil: 'day' } as const;

/**
 * Has to follow the component, since a const cannot be read before its line has run.
 */
export default ensureManager(BloodPressureHistory);

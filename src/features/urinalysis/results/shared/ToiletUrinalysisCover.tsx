import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import type { Navigation } from '../../../../navigation/routeTypes';
import { UrinalysisResultCard } from '../records/UrinalysisResultCard';
import { PANNEL_ID } from '../ToiletUrinalysisPannelModel';

type ToiletUrinalysisCoverProps = FromAppContext<'healthDataManager'> & { navigation: Navigation };

/** The newest result, as a card. */
export const ToiletUrinalysisCover = withAppContext(['healthDataManager'])(function ToiletUrinalysisCover({
  healthDataManager,
  navigation,
}: ToiletUrinalysisCoverProps) {
  const record = healthDataManager.getPannelModel(PANNEL_ID)?.latestRecord;
  return <UrinalysisResultCard record={record} onPress={() => navigation.navigate('ToiletUrinalysisDetail')} />;
});

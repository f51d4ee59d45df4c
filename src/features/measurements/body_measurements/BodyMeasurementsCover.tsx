import { IconNames } from '../../../common/components/icons/Icon';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { PannelCard, type PannelDecoration } from '../../../health_data/readings/PannelCard';
import type { Navigation } from '../../../navigation/routeTypes';
import { PANNEL_ID } from './BodyMeasurementsPannelModel';
import { FactsOf } from './Fact';

type BodyMeasurementsCoverProps = FromAppContext<'healthDataManager'> & { navigation: Navigation };

/** The newest height and weight, as a card. */
export const BodyMeasurementsCover = withAppContext(['healthDataManager'])(function BodyMeasurementsCover({
  healthDataManager,
  navigation,
}: BodyMeasurementsCoverProps) {
  return (
    <PannelCard
      icon={IconNames.BODY}
      title="身体数值"
      ground="mainGround"
      warns={false}
      record={healthDataManager.getPannelModel(PANNEL_ID)?.latestRecord ?? null}
      decoration={decoration}
      onPress={() => navigation.navigate('BodyMeasurementsDetail')}
    >
      {(_color, record) => <FactsOf record={record} />}
    </PannelCard>
  );
});

const scale =
  '<g fill="currentColor" fill-opacity=".05"><rect x="18" y="30" width="74" height="66" rx="14"/><path d="M36 42h38a4 4 0 0 1 4 5 24 24 0 0 1-46 0 4 4 0 0 1 4-5z"/></g><path fill="none" stroke="currentColor" stroke-opacity=".12" stroke-width="3" stroke-linecap="round" d="M55 58l7-9"/>';
const ruler =
  '<rect x="102" y="6" width="18" height="90" rx="4" fill="currentColor" fill-opacity=".06"/><path fill="none" stroke="currentColor" stroke-opacity=".12" stroke-width="2" stroke-linecap="round" d="M103 18h8M103 30h5M103 42h8M103 54h5M103 66h8M103 78h5"/>';

const decoration: PannelDecoration = { body: scale + ruler, width: 132, height: 88, color: 'extra2' };

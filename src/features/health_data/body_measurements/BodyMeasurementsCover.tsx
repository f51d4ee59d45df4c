/*
 * Shows the newest body measurements on a card that opens the detail screen. The record comes from
 * the panel model, or is null while there is none, and FactsOf draws it.
 */
import { IconNames } from '../../../common/components/Icon';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { Navigation } from '../../../navigation/routeTypes';
import { PannelCard } from '../shared/readings/PannelCard';
import { BodyDecoration } from './BodyDecoration';
import { PANNEL_ID } from './BodyMeasurementsPannelModel';
import { FactsOf } from './Fact';

type BodyMeasurementsCoverProps = FromAppContext<'healthDataManager'> & { navigation: Navigation };

/** The newest height and weight, as a card. */
export const BodyMeasurementsCover = withAppContext(['healthDataManager'])(function BodyMeasurementsCover({
  healthDataManager,
  navigation,
}: BodyMeasurementsCoverProps) {
  // Unlike the other covers, this one turns warns off and ignores the colour the card offers, so
  // FactsOf gets the record alone.
  return (
    <PannelCard
      icon={IconNames.BODY}
      title="身体数值"
      ground="mainGround"
      warns={false}
      record={healthDataManager.getPannelModel(PANNEL_ID)?.latestRecord ?? null}
      decoration={<BodyDecoration />}
      onPress={() => navigation.navigate('BodyMeasurementsDetail')}
    >
      {(_color, record) => <FactsOf record={record} />}
    </PannelCard>
  );
});

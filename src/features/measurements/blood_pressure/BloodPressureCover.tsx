import { StyleSheet, View } from 'react-native';

import { IconNames } from '../../../common/components/icons/Icon';
import { BodyTextV2, DataText, DataUnitText } from '../../../common/components/text/typography';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { PannelCard, type PannelDecoration } from '../../../health_data/readings/PannelCard';
import type { Navigation } from '../../../navigation/routeTypes';
import { pressuresOf } from './bloodPressure';
import { PANNEL_ID } from './BloodPressurePannelModel';

type BloodPressureCoverProps = FromAppContext<'healthDataManager'> & { navigation: Navigation };

/** The newest blood pressure, as a card. */
export const BloodPressureCover = withAppContext(['healthDataManager'])(function BloodPressureCover({
  healthDataManager,
  navigation,
}: BloodPressureCoverProps) {
  return (
    <PannelCard
      icon={IconNames.BLOOD_PRESSURE}
      title="血压"
      ground="bloodPressureGround"
      record={healthDataManager.getPannelModel(PANNEL_ID)?.latestRecord ?? null}
      decoration={decoration}
      onPress={() => navigation.navigate('BloodPressureDetail')}
    >
      {(color, record) => {
        const { high, low, otherAlarms } = pressuresOf(record);
        return (
          <View style={styles.values}>
            <DataText color={color}>{high}</DataText>
            <DataUnitText color={color}>mmHg</DataUnitText>
            <DataText color={color}>/</DataText>
            <DataText color={color}>{low}</DataText>
            <DataUnitText color={color}>mmHg</DataUnitText>
            {otherAlarms !== '' && <BodyTextV2 color={color}>{otherAlarms}</BodyTextV2>}
          </View>
        );
      }}
    </PannelCard>
  );
});

const styles = StyleSheet.create({ values: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', gap: 6 } });

const heart =
  '<path fill="currentColor" fill-opacity=".14" d="M84 94C62 78 46 64 46 45c0-13 10-23 22-23 7 0 13 3 16 9 3-6 9-9 16-9 12 0 22 10 22 23 0 19-16 33-38 49z"/>';
const pulse =
  '<path fill="none" stroke="currentColor" stroke-opacity=".45" stroke-width="3" stroke-linecap="round" stroke-linejoin="round" d="M4 56h36l7-12 10 26 11-40 9 34 6-8h49"/>';

const decoration: PannelDecoration = { body: heart + pulse, width: 132, height: 88, color: 'bloodPressureMain' };

/*
 * Shows the newest blood pressure on a card that opens the detail screen. The record goes from the
 * panel model into PannelCard, which gives it to the render function with a colour; pressuresOf
 * then splits it into the high and the low value.
 */
import { StyleSheet, View } from 'react-native';

import { IconNames } from '../../../common/components/Icon';
import { DataText, DataUnitText } from '../../../common/components/typography';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { Navigation } from '../../../navigation/routeTypes';
import { PannelCard } from '../shared/readings/PannelCard';
import { pressuresOf } from './bloodPressure';
import { PANNEL_ID } from './BloodPressurePannelModel';
import { PressureDecoration } from './PressureDecoration';

type BloodPressureCoverProps = FromAppContext<'healthDataManager'> & { navigation: Navigation };

/** The newest blood pressure, as a card. */
export const BloodPressureCover = withAppContext(['healthDataManager'])(function BloodPressureCover({
  healthDataManager,
  navigation,
}: BloodPressureCoverProps) {
  // While there is no model or no record, the chain ends in undefined and the card gets null
  // instead.
  return (
    <PannelCard
      icon={IconNames.BLOOD_PRESSURE}
      title="血压"
      ground="bloodPressureGround"
      record={healthDataManager.getPannelModel(PANNEL_ID)?.latestRecord ?? null}
      decoration={<PressureDecoration />}
      onPress={() => navigation.navigate('BloodPressureDetail')}
    >
      {(color, record) => {
        // Read inside the render function, because only there is the record known to exist.
        const { high, low } = pressuresOf(record);
        return (
          <View style={styles.values}>
            <DataText color={color}>{high}</DataText>
            <DataUnitText color={color}>mmHg</DataUnitText>
            <DataText color={color}>/</DataText>
            <DataText color={color}>{low}</DataText>
            <DataUnitText color={color}>mmHg</DataUnitText>
          </View>
        );
      }}
    </PannelCard>
  );
});

/**
 * The baseline keeps the units level with the foot of the larger figures.
 */
const styles = StyleSheet.create({ values: { flexDirection: 'row', alignItems: 'baseline', gap: 6 } });

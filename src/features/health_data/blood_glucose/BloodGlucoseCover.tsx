/*
 * Shows the newest blood glucose on a card that opens the detail screen. The record comes from the
 * panel model in the health data manager, and PannelCard hands it back to the render function
 * together with the colour to use.
 */
import { StyleSheet, View } from 'react-native';

import { IconNames } from '../../../common/components/Icon';
import { DataText, DataUnitText } from '../../../common/components/typography';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { Navigation } from '../../../navigation/routeTypes';
import { PannelCard } from '../shared/readings/PannelCard';
import { PANNEL_ID } from './BloodGlucosePannelModel';
import { GlucoseDecoration } from './GlucoseDecoration';

type BloodGlucoseCoverProps = FromAppContext<'healthDataManager'> & { navigation: Navigation };

/** The newest blood glucose, as a card. */
export const BloodGlucoseCover = withAppContext(['healthDataManager'])(function BloodGlucoseCover({
  healthDataManager,
  navigation,
}: BloodGlucoseCoverProps) {
  // Undefined while there is no model or no record. A record without facts is passed on as null
  // too, which is what lets the render function read labTestFacts[0] with a !. The unit is fixed
  // text and does not follow the record.
  const latest = healthDataManager.getPannelModel(PANNEL_ID)?.latestRecord;
  return (
    <PannelCard
      icon={IconNames.BLOOD_GLUCOSE}
      title="血糖"
      ground="bloodGlucoseGround"
      record={latest?.labTestFacts.length ? latest : null}
      decoration={<GlucoseDecoration />}
      onPress={() => navigation.navigate('BloodGlucoseDetail')}
    >
      {(color, record) => (
        <View style={styles.value}>
          <DataText color={color}>{record.labTestFacts[0]!.valueText}</DataText>
          <DataUnitText color={color}>mmol/L</DataUnitText>
        </View>
      )}
    </PannelCard>
  );
});

const styles = StyleSheet.create({ value: { flexDirection: 'row', alignItems: 'baseline', gap: 6 } });

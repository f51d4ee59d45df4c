import { StyleSheet, View } from 'react-native';

import { IconNames } from '../../../common/components/icons/Icon';
import { DataText, DataUnitText } from '../../../common/components/text/typography';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { PannelCard, type PannelDecoration } from '../../../health_data/readings/PannelCard';
import type { Navigation } from '../../../navigation/routeTypes';
import { PANNEL_ID } from './BloodGlucosePannelModel';

type BloodGlucoseCoverProps = FromAppContext<'healthDataManager'> & { navigation: Navigation };

/** The newest blood glucose, as a card. */
export const BloodGlucoseCover = withAppContext(['healthDataManager'])(function BloodGlucoseCover({
  healthDataManager,
  navigation,
}: BloodGlucoseCoverProps) {
  const latest = healthDataManager.getPannelModel(PANNEL_ID)?.latestRecord;
  return (
    <PannelCard
      icon={IconNames.BLOOD_GLUCOSE}
      title="血糖"
      ground="bloodGlucoseGround"
      record={latest?.labTestFacts.length ? latest : null}
      decoration={decoration}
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

const drop = 'M0 0c2 11 8 17 14 23a20 20 0 1 1-28 0C-8 17-2 11 0 0z';
const drops = `<g fill="currentColor"><path fill-opacity=".16" transform="translate(92 14) scale(1.4)" d="${drop}"/><path fill-opacity=".12" transform="translate(42 46) scale(.75)" d="${drop}"/></g>`;
const shine =
  '<path fill="none" stroke="currentColor" stroke-opacity=".4" stroke-width="3" stroke-linecap="round" d="M105 63a15 15 0 0 1-12 8"/>';

const decoration: PannelDecoration = { body: drops + shine, width: 132, height: 88, color: 'bloodGlucoseMain' };

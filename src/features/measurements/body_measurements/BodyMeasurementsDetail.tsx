import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { TabsControl } from '../../../common/components/controls/TabsControl';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { useTheme } from '../../../common/components/theme';
import type { FromAppContext } from '../../../common/context/withAppContext';
import { ensureManager } from '../../../health_data/ensureManager';
import { ReadingDetail } from '../../../health_data/readings/ReadingDetail';
import { seriesOf } from '../../../health_data/readings/readingFacts';
import type { ScreenProps } from '../../../navigation/routeTypes';
import type { BodyTermId } from './bodyMeasurements';
import { PANNEL_ID } from './BodyMeasurementsPannelModel';
import { FactsOf } from './Fact';

const chartOf = (termId: BodyTermId, valueRange: [number, number], guides: number[]) => ({
  series: [seriesOf(termId)],
  valueRange,
  yLabels: guides,
  yGrids: guides,
});

const charts = {
  身高: chartOf('BodyHeight', [145, 195], [150, 190]),
  体重: chartOf('Weight', [40, 80], [50, 60, 70]),
  BMI: chartOf('BMI', [10, 30], [15, 20, 25]),
};

type BodyMeasurementsDetailProps = FromAppContext<'healthDataManager'> & ScreenProps<'BodyMeasurementsDetail'>;

function BodyMeasurementsDetail({ healthDataManager, navigation }: BodyMeasurementsDetailProps) {
  const { colors } = useTheme();
  const [tab, setTab] = useState(0);
  return (
    <ReadingDetail
      {...Object.values(charts)[tab]!}
      model={healthDataManager.getPannelModel(PANNEL_ID)!}
      navigation={navigation}
      tintColor="main"
      timeFormat="M月D日 HH:mm"
      openForm={(showCreated) => navigation.navigate('BodyMeasurementsCreate', { onGoBack: showCreated })}
      renderReading={(record) => (
        <Button
          accessibilityLabel="修改身体数值"
          style={styles.values}
          onPress={() => navigation.navigate('BodyMeasurementsCreate', { record })}
        >
          <View style={styles.facts}>
            <FactsOf record={record} />
          </View>
          <Icon icon={IconNames.EDIT} size={16} color="gray50" />
        </Button>
      )}
    >
      <TabsControl tabs={Object.keys(charts)} selectedIndex={tab} tintColor={colors.main} onIndexChange={setTab} />
    </ReadingDetail>
  );
}

export default ensureManager(BodyMeasurementsDetail);

const styles = StyleSheet.create({
  values: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  facts: { flex: 1 },
});

import { useState } from 'react';

import { TabsControl } from '../../../common/components/controls/TabsControl';
import { useTheme } from '../../../common/components/theme';
import type { FromAppContext } from '../../../common/context/withAppContext';
import { ensureManager } from '../../../health_data/ensureManager';
import { ReadingDetail } from '../../../health_data/readings/ReadingDetail';
import { seriesOf } from '../../../health_data/readings/readingFacts';
import type { WrittenReading } from '../../../health_data/readings/ReadingForm';
import { ReadingValue } from '../../../health_data/readings/ReadingValue';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { PANNEL_ID } from './BloodGlucosePannelModel';
import { CATEGORY_TABS } from './glucoseTerms';

type BloodGlucoseDetailProps = FromAppContext<'healthDataManager'> & ScreenProps<'BloodGlucoseDetail'>;

/** A chart for each kind of blood glucose. */
function BloodGlucoseDetail({ healthDataManager, navigation }: BloodGlucoseDetailProps) {
  const { colors } = useTheme();
  const [tab, setTab] = useState(0);
  const model = healthDataManager.getPannelModel(PANNEL_ID)!;
  const { terms } = CATEGORY_TABS[tab]!;
  const normalRange = healthDataManager.labTestTerms!.getTerm(terms[0]!)?.normalRange ?? [];
  const guides = normalRange.map((value) => ({ value, color: 'bloodGlucoseMain' }));

  return (
    <ReadingDetail
      model={model}
      navigation={navigation}
      tintColor="bloodGlucoseMain"
      series={[seriesOf(terms)]}
      valueRange={[0, 15]}
      yLabels={guides}
      yGrids={guides}
      openForm={(showCreated) => {
        const onFinish = async (written: WrittenReading) => {
          await healthDataManager.unsentReadings.add({ id: written._id, pannelId: PANNEL_ID, written });
          setTab(tabOf(written));
          showCreated(written);
        };
        navigation.navigate('BloodGlucoseInput', { onFinish });
      }}
      openHistory={() => navigation.navigate('BloodGlucoseHistory')}
      renderReading={(record) => (
        <ReadingValue
          record={record}
          title="血糖"
          text={record.labTestFacts[0]?.valueText ?? '-'}
          unit="mmol/L"
          norms={[['空腹血糖标准范围为：', '3.9-6.1mmol/L']]}
          onPress={() => navigation.navigate('BloodGlucoseInput', { record, onFinish: (json) => record.correct(json) })}
        />
      )}
    >
      <TabsControl
        tabs={CATEGORY_TABS.map(({ label }) => label)}
        selectedIndex={tab}
        tintColor={colors.bloodGlucoseMain}
        onIndexChange={setTab}
      />
    </ReadingDetail>
  );
}

export default ensureManager(BloodGlucoseDetail);

/** Where a new reading shows. */
const tabOf = ({ entries }: WrittenReading) =>
  CATEGORY_TABS.findIndex(({ terms }) => terms.some((id) => entries?.[0]?.term_ref === `lab_tests:${id}`));

import { useState } from 'react';

import { TabsControl } from '../../../common/components/controls/TabsControl';
import { useTheme } from '../../../common/components/theme';
import type { FromAppContext } from '../../../common/context/withAppContext';
import { ensureManager } from '../../../health_data/ensureManager';
import { ReadingDetail } from '../../../health_data/readings/ReadingDetail';
import { seriesOf } from '../../../health_data/readings/readingFacts';
import type { WrittenReading } from '../../../health_data/readings/ReadingForm';
import { ReadingValue } from '../../../health_data/readings/ReadingValue';
import type { ResultDataRecord } from '../../../health_data/result_data/ResultDataRecord';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { PANNEL_ID } from './BloodGlucosePannelModel';
import { CATEGORY_TABS, GLUCOSE_TERM } from './glucoseTerms';

type BloodGlucoseDetailProps = FromAppContext<'healthDataManager'> & ScreenProps<'BloodGlucoseDetail'>;

/** A chart for each kind of blood glucose. */
function BloodGlucoseDetail({ healthDataManager, navigation }: BloodGlucoseDetailProps) {
  const { colors } = useTheme();
  const model = healthDataManager.getPannelModel(PANNEL_ID)!;
  // People come from the newest value, whatever kind it is.
  const [tab, setTab] = useState(() => Math.max(0, tabOf(termOf(model.latestRecord))));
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
          setTab(tabOf(written.entries?.[0]?.term_ref));
          showCreated(written);
        };
        navigation.navigate('BloodGlucoseInput', { onFinish });
      }}
      openHistory={() => navigation.navigate('BloodGlucoseHistory')}
      renderReading={(record) => (
        <ReadingValue
          record={record}
          title={titleOf(record)}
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

/** What kind the value of a reading is. */
const termOf = (record: ResultDataRecord | null) => `lab_tests:${record?.labTestFacts[0]?.termId}`;

/** Where such a value shows. */
const tabOf = (term?: string) => CATEGORY_TABS.findIndex(({ terms }) => terms.some((id) => term === `lab_tests:${id}`));

/** With its kind, since the selected reading stays when the tab changes. */
function titleOf(record: ResultDataRecord) {
  const kind = GLUCOSE_TERM.find(({ termId }) => termId === termOf(record));
  return kind ? `血糖（${kind.name}）` : '血糖';
}

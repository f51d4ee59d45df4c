import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { TabsControl } from '../../../common/components/controls/TabsControl';
import { Title1TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import type { FromAppContext } from '../../../common/context/withAppContext';
import { ensureManager } from '../../../health_data/ensureManager';
import { factOf } from '../../../health_data/readings/readingFacts';
import { ReadingHistory } from '../../../health_data/readings/ReadingHistory';
import type { ResultDataRecord } from '../../../health_data/result_data/ResultDataRecord';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import { PANNEL_ID } from './BloodGlucosePannelModel';
import { CATEGORY_TABS } from './glucoseTerms';

const tabs: { label: string; terms?: string[] }[] = [{ label: '全部' }, ...CATEGORY_TABS];

type BloodGlucoseHistoryProps = FromAppContext<'healthDataManager'> & ScreenProps<'BloodGlucoseHistory'>;

/** All readings, or those of one kind. */
function BloodGlucoseHistory({ healthDataManager, navigation }: BloodGlucoseHistoryProps) {
  const { colors } = useTheme();
  const scrollProps = useHeaderScroll(navigation);
  const [tab, setTab] = useState(0);
  const { terms } = tabs[tab]!;
  return (
    <View style={styles.screen}>
      <TabsControl
        tabs={tabs.map(({ label }) => label)}
        selectedIndex={tab}
        tintColor={colors.bloodGlucoseMain}
        onIndexChange={setTab}
      />
      <ReadingHistory
        {...scrollProps}
        key={tab}
        dataAdapter={healthDataManager.getPannelModel(PANNEL_ID)!.dataAdapter}
        options={terms && { filter: (record) => Boolean(factOf(record, terms)) }}
        renderRecord={renderRecord}
      />
    </View>
  );
}

export default ensureManager(BloodGlucoseHistory);

function renderRecord({ labTestFacts: [fact] }: ResultDataRecord) {
  return <Title1TextV2 color={(fact?.normal ?? true) ? 'gray' : 'alert'}>{fact?.valueText ?? '-'}</Title1TextV2>;
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: 'white' } });

/*
 * Lists the facts of the first record under 'fix_time_record' as buttons, each opening the chart
 * of its term. The record's id travels with the term.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { BodyText } from '../../common/components/typography';
import { withAppContext, type FromAppContext } from '../../common/context/withAppContext';
import type { Navigation } from '../../navigation/routeTypes';
import { TimeSeriesDataCollector } from '../health_data/collectors';
import { ExampleButton } from './ExampleButton';

/** The values of the person's first test, each with its chart, as a report opens it. */
export const OldReport = withAppContext(['healthDataManager'])(function OldReport({
  healthDataManager,
}: FromAppContext<'healthDataManager'>) {
  const navigation = useNavigation<Navigation>();
  const model = healthDataManager.getPannelModel('fix_time_record');
  // Undefined both when there is no model and when its list is empty; either way the text for no
  // results is shown.
  const record = model?.records[0];
  if (!record) return <BodyText>没有检测结果</BodyText>;
  return (
    <View style={styles.values}>
      {record.labTestFacts.map(({ term, valueText }) => (
        <ExampleButton
          key={term.id}
          title={`${term.name} ${valueText}`}
          onPress={() => {
            // Made at the press, so each opened chart has a collector of its own, reading through
            // the adapter of the model that gave the record.
            const collector = new TimeSeriesDataCollector(model.dataAdapter, { fulfil: 'week' });
            navigation.navigate('IndexChart', { term, recordId: record.id, collector });
          }}
        />
      ))}
    </View>
  );
});

const styles = StyleSheet.create({ values: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });

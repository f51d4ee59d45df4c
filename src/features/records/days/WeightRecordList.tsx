import { observer } from 'mobx-react-lite';

import type { ResultDataRecord } from '../../../health_data/result_data/ResultDataRecord';
import { getProvider } from '../getProvider';
import type { DayProps } from '../RecordTypeConfig';
import { CardsOfDay } from './CardsOfDay';
import { weightItems } from './factItems';
import { RecordItem } from './RecordItem';
import { ResultDataContent } from './ResultDataContent';

const TITLE = '体重记录';

const WeightRecordList = observer(function WeightRecordList({ list, navigation }: DayProps<ResultDataRecord>) {
  function open(record: ResultDataRecord) {
    if (getProvider(record) === '手动') {
      navigation.navigate('AddRecord', { title: TITLE, id: 'weight', isEdit: true, details: record });
    } else navigation.navigate('ScaleReport', { facts: record.labTestFacts, resistance: record.json.resistance });
  }
  return (
    <CardsOfDay title={TITLE}>
      {list.map((record) => (
        <RecordItem key={record.id} time={record.at} provider={getProvider(record)} onPress={() => open(record)}>
          <ResultDataContent facts={weightItems(record)} hasMore={record.entries.length > 1} />
        </RecordItem>
      ))}
    </CardsOfDay>
  );
});

export default WeightRecordList;

/*
 * Shows a day of blood pressure as one card per record, in the order of the list. The name that
 * getProvider returns is both the chip on the card and the test for editing: only '手动' records get
 * a press handler, which opens the form with the record itself.
 */
import { observer } from 'mobx-react-lite';

import type { ResultDataRecord } from '../../../health_data/result_data/ResultDataRecord';
import { getProvider } from '../getProvider';
import type { DayProps } from '../RecordTypeConfig';
import { CardsOfDay } from './CardsOfDay';
import { pressureItems } from './factItems';
import { RecordItem } from './RecordItem';
import { ResultDataContent } from './ResultDataContent';

const TITLE = '血压记录';

const BloodPressureRecordList = observer(function BloodPressureRecordList({ list, navigation }: DayProps<ResultDataRecord>) {
  // The title goes along because the AddRecord route has no usual title to fall back on.
  const correct = (details: ResultDataRecord) =>
    navigation.navigate('AddRecord', { title: TITLE, id: 'blood_pressure', isEdit: true, details });
  return (
    <CardsOfDay title={TITLE}>
      {list.map((record) => {
        const provider = getProvider(record);
        return (
          <RecordItem
            key={record.id}
            time={record.at}
            provider={provider}
            // What a device has measured stays as it is.
            onPress={provider === '手动' ? () => correct(record) : undefined}
          >
            <ResultDataContent facts={pressureItems(record)} />
          </RecordItem>
        );
      })}
    </CardsOfDay>
  );
});

export default BloodPressureRecordList;

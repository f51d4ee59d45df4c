/*
 * Shows a day of medicines as compact cards, each of which opens the form on its own record. The
 * record's time and content are read here, inside the observer, because RecordItem and
 * MedicineRecordContent do not watch them; moving these reads into the children would leave old
 * text on screen after a change.
 */
import { observer } from 'mobx-react-lite';

import type { RecordsData } from '../RecordsData';
import type { DayProps } from '../RecordTypeConfig';
import { CardsOfDay } from './CardsOfDay';
import { MedicineRecordContent } from './MedicineRecordContent';
import { RecordItem } from './RecordItem';

const TITLE = '吃药记录';

const MedicalRecordList = observer(function MedicalRecordList({ list, navigation }: DayProps<RecordsData>) {
  return (
    <CardsOfDay title={TITLE}>
      {list.map((record) => (
        <RecordItem
          key={record.id}
          compact
          time={record.at}
          onPress={() => navigation.navigate('AddRecord', { title: TITLE, id: 'medical', isEdit: true, details: record })}
        >
          <MedicineRecordContent content={record.content} />
        </RecordItem>
      ))}
    </CardsOfDay>
  );
});

export default MedicalRecordList;

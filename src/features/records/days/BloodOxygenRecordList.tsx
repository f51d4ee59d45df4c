/*
 * Shows a day of blood oxygen through IndexOfDay, in the unit that the vocabulary gives for SpO2.
 */
import type { ResultDataRecord } from '../../../health_data/result_data/ResultDataRecord';
import type { DayProps } from '../RecordTypeConfig';
import { IndexOfDay } from './IndexOfDay';

const BloodOxygenRecordList = ({ date, list }: DayProps<ResultDataRecord>) => (
  <IndexOfDay title="血氧记录" termId="SpO2" date={date} list={list} />
);

export default BloodOxygenRecordList;

/*
 * Shows a day of heart rates through IndexOfDay, with 次/分 in place of the vocabulary's unit.
 */
import type { ResultDataRecord } from '../../../health_data/result_data/ResultDataRecord';
import type { DayProps } from '../RecordTypeConfig';
import { IndexOfDay } from './IndexOfDay';

const HeartRateRecordList = ({ date, list }: DayProps<ResultDataRecord>) => (
  <IndexOfDay title="心率记录" termId="HeartRate" unit="次/分" date={date} list={list} />
);

export default HeartRateRecordList;

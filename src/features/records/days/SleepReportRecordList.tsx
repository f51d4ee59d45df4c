import dayjs from 'dayjs';
import { observer } from 'mobx-react-lite';

import { rounded } from '../../../ground/rounded';
import type { UserNote } from '../../../health_data/notes/UserNote';
import type { DayProps } from '../RecordTypeConfig';
import { CardsOfDay } from './CardsOfDay';
import { longestNight } from './readNight';
import { Row, RowCard } from './Row';
import { SleepBar } from './SleepBar';

const SleepReportRecordList = observer(function SleepReportRecordList({ list }: DayProps<UserNote>) {
  const { stretches, summary } = longestNight(list);
  const durations = summary && [
    { name: '深睡时长', minutes: summary.deep },
    { name: '浅睡时长', minutes: summary.light },
    { name: '清醒时长', minutes: summary.awake },
  ];
  const clock = (seconds: number) => dayjs.unix(seconds).format('HH:mm');
  return (
    <CardsOfDay title="睡眠记录">
      <SleepBar stretches={stretches} start={summary?.start} end={summary?.end} />
      {summary && (
        <RowCard>
          <Row name="睡眠时间" value={`${clock(summary.start)}-${clock(summary.end)}`} />
        </RowCard>
      )}
      {durations
        ?.filter(({ minutes }) => Number.isFinite(minutes))
        .map(({ name, minutes }) => (
          <RowCard key={name}>
            <Row name={name} value={rounded(minutes / 60, 1).toFixed(1)} unit="小时" />
          </RowCard>
        ))}
    </CardsOfDay>
  );
});

export default SleepReportRecordList;

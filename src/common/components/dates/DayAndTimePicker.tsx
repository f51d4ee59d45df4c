import dayjs from 'dayjs';
import { useState } from 'react';

import { formatPastDay } from '../../../ground/dates';
import { instantsNear, wheelTimeOf } from './instantChoices';
import { NumberWheel, TextWheel, WheelRow } from './NumberWheels';
import { inSheet, PickerSheet } from './PickerSheet';

interface DayAndTimePickerProps {
  title?: string;
  value: Date;
  /** At most some months before the latest: each day has its row. */
  earliest: Date;
  latest: Date;
  onConfirm: (instant: Date) => void;
  onCancel: () => void;
}

/** Asks for a day together with its time, in a sheet at the bottom. */
export const DayAndTimePicker = inSheet(Picker);

function Picker({ title = '选择时间', value, onConfirm, onCancel, ...props }: DayAndTimePickerProps) {
  // "Now" is often the latest. It must not move under the finger.
  const [{ earliest, latest }] = useState(props);
  // Kept as it was asked for, so that an hour comes back once the wheels have passed a day that has it not.
  const [wanted, setWanted] = useState(() => wheelTimeOf(value, latest));
  const { nearest, days, hours, minutes } = instantsNear(wanted, earliest, latest);
  const { daysAgo, hour, minute } = wheelTimeOf(nearest, latest);
  return (
    <PickerSheet title={title} onConfirm={() => onConfirm(nearest)} onCancel={onCancel}>
      <WheelRow>
        <TextWheel
          label="日期"
          flex={2}
          // With its year a day would not fit.
          textOf={(ago) => formatPastDay(dayjs(latest).subtract(ago, 'day'), 'M月D日')}
          numbers={days}
          value={daysAgo}
          onChange={(chosen) => setWanted({ ...wanted, daysAgo: chosen })}
        />
        <NumberWheel
          unit="时"
          digits={2}
          numbers={hours}
          value={hour}
          onChange={(chosen) => setWanted({ ...wanted, hour: chosen })}
        />
        <NumberWheel
          unit="分"
          digits={2}
          numbers={minutes}
          value={minute}
          onChange={(chosen) => setWanted({ ...wanted, minute: chosen })}
        />
      </WheelRow>
    </PickerSheet>
  );
}

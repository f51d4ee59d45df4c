import dayjs from 'dayjs';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';

import { InstantPicker } from '../../../common/components/dates/InstantPicker';
import { clock } from '../../../ground/clock';
import { ChosenRow } from './FormRow';

/** How far back people may write something down. */
export const DAYS_BACK = 120;

interface TimeRowProps {
  label: string;
  at: Date;
  format: string;
  onChange: (at: Date) => void;
}

export const TimeRow = observer(function TimeRow({ label, at, format, onChange }: TimeRowProps) {
  const [isPicking, setPicking] = useState(false);

  function confirm(chosen: Date) {
    setPicking(false);
    onChange(chosen);
  }

  // In the colour of the day that is open in the week: it is easily taken for today.
  const color = dayjs(at).isSame(clock.today, 'day') ? 'white' : 'green';
  return (
    <ChosenRow label={label} value={dayjs(at).format(format)} color={color} onPress={() => setPicking(true)}>
      <InstantPicker
        visible={isPicking}
        mode="datetime"
        title={label}
        value={at}
        earliest={clock.dayjs().subtract(DAYS_BACK, 'day').toDate()}
        latest={new Date(clock.now())}
        onConfirm={confirm}
        onCancel={() => setPicking(false)}
      />
    </ChosenRow>
  );
});

import { useState } from 'react';

import { DatePicker } from '../../common/components/dates/DatePicker';
import { ExampleButton } from './ExampleButton';

export function DateExamples() {
  const [picking, setPicking] = useState(false);
  const [date, setDate] = useState(new Date('1970-01-01'));

  function confirm(chosen: Date) {
    setPicking(false);
    setDate(chosen);
  }

  return (
    <>
      <ExampleButton title={`日期 ${date.toISOString().slice(0, 10)}`} onPress={() => setPicking(true)} />
      <DatePicker visible={picking} value={date} onConfirm={confirm} onCancel={() => setPicking(false)} />
    </>
  );
}

import dayjs from 'dayjs';
import { useState } from 'react';

import { DatePicker } from '../../common/components/dates/DatePicker';
import { InstantPicker } from '../../common/components/dates/InstantPicker';
import { ExampleButton } from './ExampleButton';

type Question = 'birthday' | 'date' | 'time';

export function DateExamples() {
  const [question, setQuestion] = useState<Question | null>(null);
  const [birthday, setBirthday] = useState(new Date('1970-01-01'));
  const [instant, setInstant] = useState(() => new Date());
  const close = () => setQuestion(null);

  return (
    <>
      <ExampleButton title={`日期 ${birthday.toISOString().slice(0, 10)}`} onPress={() => setQuestion('birthday')} />
      <ExampleButton title={dayjs(instant).format('M月D日')} onPress={() => setQuestion('date')} />
      <ExampleButton title={dayjs(instant).format('HH:mm')} onPress={() => setQuestion('time')} />
      <DatePicker
        visible={question === 'birthday'}
        value={birthday}
        onConfirm={(day) => (close(), setBirthday(day))}
        onCancel={close}
      />
      {(['date', 'time'] as const).map((mode) => (
        <InstantPicker
          key={mode}
          mode={mode}
          visible={question === mode}
          value={instant}
          onConfirm={(chosen) => (close(), setInstant(chosen))}
          onCancel={close}
        />
      ))}
    </>
  );
}

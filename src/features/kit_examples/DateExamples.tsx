/*
 * Opens a birthday picker and three instant pickers from buttons whose titles show the current
 * values, and draws a week strip below them. A single question says which picker is visible, so
 * two can never be open together. Confirming closes the picker and stores the value, which then
 * appears in the titles; cancelling only closes it.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DatePicker } from '../../common/components/dates/DatePicker';
import { InstantPicker } from '../../common/components/dates/InstantPicker';
import { Week } from '../../common/components/dates/Week';
import { Icon, IconNames } from '../../common/components/icons/Icon';
import { useTheme } from '../../common/components/theme';
import { clock } from '../../ground/clock';
import { ExampleButton } from './ExampleButton';

type Question = 'birthday' | 'date' | 'time' | 'datetime';

export function DateExamples() {
  const [question, setQuestion] = useState<Question | null>(null);
  // A date-only string is read as midnight UTC. The title cuts the day from `toISOString`, which
  // is UTC too, so it reads 1970-01-01 in every time zone.
  const [birthday, setBirthday] = useState(new Date('1970-01-01'));
  // Shared by the date, time and datetime pickers: a choice in one changes the titles and starting
  // values of all three.
  const [instant, setInstant] = useState(() => new Date(clock.now()));
  const close = () => setQuestion(null);

  return (
    <>
      <ExampleButton title={`日期 ${birthday.toISOString().slice(0, 10)}`} onPress={() => setQuestion('birthday')} />
      <ExampleButton title={dayjs(instant).format('M月D日')} onPress={() => setQuestion('date')} />
      <ExampleButton title={dayjs(instant).format('HH:mm')} onPress={() => setQuestion('time')} />
      <ExampleButton title={dayjs(instant).format('M月D日 HH:mm')} onPress={() => setQuestion('datetime')} />
      <DatePicker
        visible={question === 'birthday'}
        value={birthday}
        onConfirm={(day) => (close(), setBirthday(day))}
        onCancel={close}
      />
      {(['date', 'time', 'datetime'] as const).map((mode) => (
        <InstantPicker
          key={mode}
          mode={mode}
          visible={question === mode}
          value={instant}
          earliest={clock.dayjs().subtract(120, 'day').toDate()}
          latest={new Date(clock.now())}
          onConfirm={(chosen) => (close(), setInstant(chosen))}
          onCancel={close}
        />
      ))}
      <WeekExample />
    </>
  );
}

const done = { text: '已完成', picture: <Icon icon={IconNames.RIGHT!} size={12} color="green" /> };

function WeekExample() {
  const { colors } = useTheme();
  // The chosen day is also the limit for the marks: days that compare below it get the finished
  // mark, the day itself and later ones get none.
  const [date, setDate] = useState(clock.today);
  return (
    <View style={[styles.week, { backgroundColor: colors.dark }]}>
      <Week date={date} onChange={setDate} markOf={(day) => (day < date ? done : undefined)} />
    </View>
  );
}

const styles = StyleSheet.create({ week: { width: '100%' } });

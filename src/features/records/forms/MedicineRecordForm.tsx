import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';

import { useEnteredAt } from '../../../health_data/readings/useEnteredAt';
import { useFocusOnArrival } from '../../../navigation/useFocusOnArrival';
import { phone } from '../../../platform/phone';
import { DoseRow, type Dose } from './DoseRow';
import type { TakenFormProps } from './DrinkingRecordForm';
import { TypedRow } from './FormRow';
import { RecordForm } from './RecordForm';
import { TimeRow } from './TimeRow';

/** With room for the strength: cut off behind its first digit, it would be another. */
const LONGEST_NAME = 40;
/** As in a dose that was typed into the wrong field. */
const ONLY_DIGITS = /^[\d\s.,。/-]+$/;

export function MedicineRecordForm({ options, details, startAt, onSubmit }: TakenFormProps) {
  const { title = '', value, unit } = details?.content ?? {};
  const [name, setName] = useState(title);
  const [dose, setDose] = useState<Dose>({ value, unit });
  const input = useRef<TextInput>(null);
  useFocusOnArrival(details ? undefined : input);

  // Nothing is left out of it: 10mg behind "维生素B1" would read 110mg.
  const medicine = name.trim();
  const isComplete = Boolean(medicine && dose.value && dose.unit);
  const [at, setAt] = useEnteredAt(isComplete, startAt);

  function submit() {
    if (ONLY_DIGITS.test(medicine.normalize('NFKC'))) {
      phone.toast.show('名称不能为全数字', 'middle');
      return setName('');
    }
    const amount = Number(dose.value);
    // The stored content is replaced whole, and has a remark, too. Other programs may have put the dose in words.
    const content = { ...details?.content, title: medicine, value: Number.isNaN(amount) ? dose.value : amount, unit: dose.unit };
    onSubmit({ category: 'medical', record_time: at.getTime() / 1000, content });
  }

  return (
    <RecordForm isComplete={isComplete} onSubmit={submit}>
      <TypedRow ref={input} label="吃药名称" maxLength={LONGEST_NAME} value={name} onChangeText={setName} />
      <DoseRow dose={dose} options={options} onChoose={setDose} />
      <TimeRow label="吃药时间" at={at} format="M月D日 H:mm" onChange={setAt} />
    </RecordForm>
  );
}

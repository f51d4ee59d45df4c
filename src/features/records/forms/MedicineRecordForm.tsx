import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';

import { useEnteredAt } from '../../../health_data/readings/useEnteredAt';
import { useFocusOnArrival } from '../../../navigation/useFocusOnArrival';
import { phone } from '../../../platform/phone';
import { CompositionArea } from '../../../platform/views/CompositionArea';
import { DoseRow, type Dose } from './DoseRow';
import type { TakenFormProps } from './DrinkingRecordForm';
import { TypedRow } from './FormRow';
import { RecordForm } from './RecordForm';
import { TimeRow } from './TimeRow';

const NAME = /^[\u4E00-\u9FA5A-Za-z0-9]*$/;
const ONLY_DIGITS = /^\d+$/;

export function MedicineRecordForm({ options, details, onSubmit }: TakenFormProps) {
  const { title = '', value, unit } = details?.content ?? {};
  const [name, setName] = useState(title);
  const [dose, setDose] = useState<Dose>({ value, unit });
  const isComposing = useRef(false);
  const input = useRef<TextInput>(null);
  useFocusOnArrival(details ? undefined : input);

  // The stored name stays as it is, whoever has written it.
  const isAllowed = (typed: string) => typed === title || NAME.test(typed);
  const isComplete = Boolean(name && isAllowed(name) && dose.value && dose.unit);
  const [at, setAt] = useEnteredAt(isComplete, details?.at);
  const accept = (typed: string) => setName(isComposing.current || isAllowed(typed) ? typed : '');

  function follow(composing: boolean) {
    isComposing.current = composing;
    if (!composing) setName((typed) => (isAllowed(typed) ? typed : ''));
  }

  function submit() {
    if (ONLY_DIGITS.test(name)) {
      phone.toast.show('名称不能为全数字', 'middle');
      return setName('');
    }
    const amount = Number(dose.value);
    // The stored content is replaced whole, and has a remark, too. Other programs may have put the dose in words.
    const content = { ...details?.content, title: name, value: Number.isNaN(amount) ? dose.value : amount, unit: dose.unit };
    onSubmit({ category: 'medical', record_time: at.getTime() / 1000, content });
  }

  return (
    <RecordForm isComplete={isComplete} onSubmit={submit}>
      <CompositionArea onChange={follow}>
        <TypedRow ref={input} label="吃药名称" maxLength={20} value={name} onChangeText={accept} />
      </CompositionArea>
      <DoseRow dose={dose} options={options} onChoose={setDose} />
      <TimeRow label="吃药时间" at={at} format="M月D日 H:mm" onChange={setAt} />
    </RecordForm>
  );
}

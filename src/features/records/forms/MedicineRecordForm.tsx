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

/** Not what parts the digits of a number: without its point, 2.5mg would read 25mg. */
const NOT_IN_NAMES = /(\d[.,。/-])|[^\u4E00-\u9FA5A-Za-z0-9]/g;
const ONLY_DIGITS = /^[\d.,。/-]+$/;

export function MedicineRecordForm({ options, details, onSubmit }: TakenFormProps) {
  const { title = '', value, unit } = details?.content ?? {};
  const [name, setName] = useState(title);
  const [dose, setDose] = useState<Dose>({ value, unit });
  const isComposing = useRef(false);
  const input = useRef<TextInput>(null);
  useFocusOnArrival(details ? undefined : input);

  // The stored name stays as it is, whoever has written it.
  const nameIn = (typed: string) => (typed === title ? title : typed.normalize('NFKC').replace(NOT_IN_NAMES, '$1'));
  const medicine = nameIn(name);
  const isComplete = Boolean(medicine && dose.value && dose.unit);
  const [at, setAt] = useEnteredAt(isComplete, details?.at);
  const keep = (typed: string) => (isComposing.current ? typed : nameIn(typed));

  function follow(composing: boolean) {
    isComposing.current = composing;
    if (!composing) setName(nameIn);
  }

  function submit() {
    if (ONLY_DIGITS.test(medicine)) {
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
      <CompositionArea onChange={follow}>
        <TypedRow ref={input} label="吃药名称" maxLength={20} value={name} keep={keep} onChangeText={setName} />
      </CompositionArea>
      <DoseRow dose={dose} options={options} onChoose={setDose} />
      <TimeRow label="吃药时间" at={at} format="M月D日 H:mm" onChange={setAt} />
    </RecordForm>
  );
}

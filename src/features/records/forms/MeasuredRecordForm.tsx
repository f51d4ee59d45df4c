import { createRef, useState } from 'react';
import type { TextInput } from 'react-native';

import { useEnteredAt } from '../../../health_data/readings/useEnteredAt';
import type { ResultDataDocument } from '../../../health_data/result_data/ResultDataDocument';
import type { ResultDataRecord } from '../../../health_data/result_data/ResultDataRecord';
import { useFocusOnArrival } from '../../../navigation/useFocusOnArrival';
import type { TakenFormProps } from './DrinkingRecordForm';
import { TypedRow } from './FormRow';
import { isGiven } from './isGiven';
import { RecordForm } from './RecordForm';
import { TimeRow } from './TimeRow';

interface Field {
  /** The index that it is a value of. */
  id: string;
  label: string;
  maxLength: number;
  inputMode: 'decimal' | 'numeric';
  decimals: number;
}

const wholeNumber = { maxLength: 3, inputMode: 'numeric', decimals: 0 } as const;

const FIELDS = {
  weight: [
    {
      id: 'Weight',
      label: '体重(kg)',
      maxLength: 5,
      inputMode: 'decimal',
      decimals: 1,
    },
  ],
  blood_pressure: [
    { id: 'BP_Sys', label: '收缩压（mmHg）', ...wholeNumber },
    { id: 'BP_Dias', label: '舒张压（mmHg）', ...wholeNumber },
    { id: 'HeartRate', label: '心率（次/分钟）', ...wholeNumber },
  ],
} as const satisfies Record<string, readonly Field[]>;

interface MeasuredRecordFormProps extends Pick<TakenFormProps, 'startAt'> {
  id: keyof typeof FIELDS;
  /** The record to correct. */
  details?: ResultDataRecord;
  onSubmit: (written: Pick<ResultDataDocument, 'start_time' | 'entries'>) => void;
}

/** When something was measured, and its values. */
export function MeasuredRecordForm({ id, details, startAt, onSubmit }: MeasuredRecordFormProps) {
  const fields: readonly Field[] = FIELDS[id];
  const [values, setValues] = useState(() => storedValues(details));
  const isComplete = fields.every((field) => isGiven(values[field.id]));
  const [at, setAt] = useEnteredAt(isComplete, startAt);
  const [inputs] = useState(() => fields.map(() => createRef<TextInput>()));
  useFocusOnArrival(details ? undefined : inputs[0]);

  function submit() {
    const entries = fields.map(({ id }) => ({ term_ref: `lab_tests:${id}`, value: values[id] }));
    onSubmit({ entries, start_time: at.getTime() / 1000 });
  }

  return (
    <RecordForm isComplete={isComplete} onSubmit={submit}>
      <TimeRow label="测量时间" at={at} format="M月D日 HH:mm" onChange={setAt} />
      {fields.map(({ id, label, ...input }, index) => (
        <TypedRow
          key={id}
          ref={inputs[index]}
          label={label}
          isNumber
          {...input}
          value={values[id] ?? ''}
          onChangeText={(value) => setValues({ ...values, [id]: value })}
          onSubmitEditing={() => inputs[index + 1]?.current?.focus()}
        />
      ))}
    </RecordForm>
  );
}

/** By index. */
const storedValues = (details?: ResultDataRecord): Record<string, string | undefined> =>
  Object.fromEntries(
    details?.entries.map(({ term_ref = '', value }) => [term_ref.slice(term_ref.indexOf(':') + 1), String(value ?? '')]) ?? [],
  );

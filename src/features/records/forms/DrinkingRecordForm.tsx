import { useState } from 'react';

import { listOf, number, recordOf, text } from '../../../ground/readers';
import { useEnteredAt } from '../../../health_data/readings/useEnteredAt';
import type { RecordSubmission } from '../pannels/RecordsPannelModel';
import type { RecordsData } from '../RecordsData';
import { ChoiceRow } from './ChoiceRow';
import { isGiven } from './isGiven';
import { RecordForm } from './RecordForm';
import { TimeRow } from './TimeRow';

export interface TakenFormProps {
  /** What the server offers to choose from. Missing while it loads. */
  options?: readonly unknown[];
  /** The record to correct. */
  details?: RecordsData;
  /** When it was. Without it, that is when the form is filled in. */
  startAt?: number;
  onSubmit: (submission: RecordSubmission) => void;
}

const readDrinks = listOf(
  recordOf(
    { name: text },
    {
      default_alcohol_concentration: number,
      alcohol_concentration: listOf(number),
      values: listOf((amount) => text(amount) ?? number(amount)?.toString()),
      unit: text,
    },
  ),
);

const USUAL_CONCENTRATIONS = [0.04, 0.05];
const USUAL_AMOUNTS = ['250', '330', '500', '600', '1000'];

const asPercent = (concentration: number) => `${Math.round(concentration * 100)}%`;

export function DrinkingRecordForm({ options, details, startAt, onSubmit }: TakenFormProps) {
  const { title, alcohol_concentration, value, unit = 'ml' } = details?.content ?? {};
  const [name, setName] = useState(title);
  const [concentration, setConcentration] = useState(alcohol_concentration);
  // With its own unit, which must not turn into that of other options.
  const [amount, setAmount] = useState(value === undefined ? undefined : { value, unit });

  const isComplete = [name, concentration, amount?.value].every(isGiven);
  const [at, setAt] = useEnteredAt(isComplete, startAt);

  const drinks = readDrinks(options) ?? [];
  const drink = drinks.find((option) => option.name === name);
  const offeredUnit = drink?.unit ?? 'ml';

  function chooseName(chosen: string) {
    if (chosen === name) return;
    setName(chosen);
    setConcentration(undefined);
    setAmount(undefined);
  }

  function chooseAmount(chosen: string) {
    if (chosen !== String(amount?.value)) setAmount({ value: chosen, unit: offeredUnit });
  }

  function submit() {
    const content = { ...details?.content, title: name, alcohol_concentration: concentration, ...amount };
    onSubmit({ category: 'drinking', record_time: at.getTime() / 1000, content });
  }

  return (
    <RecordForm isComplete={isComplete} onSubmit={submit}>
      <TimeRow label="饮用时间" at={at} format="M月D日 H:mm" onChange={setAt} />
      <ChoiceRow
        label="饮用类型"
        text={name}
        choices={options && drinks.map((option) => option.name)}
        textOf={String}
        marked={name}
        onChoose={chooseName}
      />
      <ChoiceRow
        label="酒精浓度"
        text={isGiven(concentration) ? asPercent(concentration) : undefined}
        choices={drink?.alcohol_concentration ?? USUAL_CONCENTRATIONS}
        textOf={asPercent}
        marked={concentration ?? drink?.default_alcohol_concentration}
        onChoose={setConcentration}
      />
      <ChoiceRow
        label="饮用量"
        text={isGiven(amount?.value) ? `${amount.value}${amount.unit}` : undefined}
        choices={drink?.values ?? USUAL_AMOUNTS}
        textOf={(choice) => `${choice}${offeredUnit}`}
        marked={amount && String(amount.value)}
        onChoose={chooseAmount}
      />
    </RecordForm>
  );
}

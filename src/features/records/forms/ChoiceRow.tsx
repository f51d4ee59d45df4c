import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { MainButton } from '../../../common/components/controls/MainButton';
import { Title2TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { ChosenRow } from './FormRow';
import { isGiven } from './isGiven';
import { NoChoices } from './NoChoices';
import { RecordSheet } from './RecordSheet';

interface ChoiceRowProps<Value> {
  label: string;
  text?: string;
  /** Missing while they load. */
  choices?: readonly Value[];
  textOf: (value: Value) => string;
  /** What the sheet opens with. */
  marked?: Value;
  onChoose: (value: Value) => void;
}

/** A row that asks in a sheet. Only "确认" there changes it. */
export function ChoiceRow<Value extends string | number>({ label, text, onChoose, ...question }: ChoiceRowProps<Value>) {
  const [isOpen, setOpen] = useState(false);

  function confirm(value: Value) {
    setOpen(false);
    onChoose(value);
  }

  return (
    <ChosenRow label={label} value={text} onPress={() => setOpen(true)}>
      <RecordSheet visible={isOpen} title={label} onClose={() => setOpen(false)}>
        <Choices {...question} onConfirm={confirm} />
      </RecordSheet>
    </ChosenRow>
  );
}

type ChoicesProps<Value> = Pick<ChoiceRowProps<Value>, 'choices' | 'textOf' | 'marked'> & { onConfirm: (value: Value) => void };

function Choices<Value extends string | number>({ choices, textOf, marked, onConfirm }: ChoicesProps<Value>) {
  const { colors } = useTheme();
  const [chosen, choose] = useState(marked);
  return (
    <>
      <View role="radiogroup" style={styles.chips}>
        {choices?.map((choice, index) => {
          const isChosen = choice === chosen;
          return (
            <Button
              key={index}
              role="radio"
              aria-checked={isChosen}
              style={[styles.chip, { backgroundColor: isChosen ? colors.main : colors.lightGray }]}
              onPress={() => choose(choice)}
            >
              <Title2TextV2 color={isChosen ? 'white' : 'gray'}>{textOf(choice)}</Title2TextV2>
            </Button>
          );
        })}
        {!choices?.length && <NoChoices isLoading={!choices} />}
      </View>
      <MainButton title="确认" disabled={!isGiven(chosen)} onPress={() => onConfirm(chosen!)} />
    </>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  chip: { minWidth: 100, minHeight: 52, paddingHorizontal: 12, borderRadius: 26 },
});

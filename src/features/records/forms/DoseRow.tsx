import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { MainButton } from '../../../common/components/controls/MainButton';
import { BodyInput, Title2TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { listOf, recordOf, text } from '../../../ground/readers';
import { ChosenRow } from './FormRow';
import { NoChoices } from './NoChoices';
import { RecordSheet } from './RecordSheet';

export interface Dose {
  /** As typed, or as stored. */
  value?: string | number;
  unit?: string;
}

interface DoseRowProps {
  dose: Dose;
  /** The units that the server offers, each in a record. Missing while they load. */
  options?: readonly unknown[];
  onChoose: (dose: Dose) => void;
}

const readUnits = listOf(recordOf({ unit: text }, {}));

export function DoseRow({ dose, options, onChoose }: DoseRowProps) {
  const [isOpen, setOpen] = useState(false);
  // What the sheet opens with. Closed without "确认", it has forgotten all.
  const [marked, setMarked] = useState(dose);

  function close() {
    setOpen(false);
    setMarked({});
  }

  function confirm(chosen: Dose) {
    setOpen(false);
    setMarked(chosen);
    onChoose(chosen);
  }

  return (
    <ChosenRow
      label="服用剂量"
      value={dose.value && dose.unit ? `${dose.value}${dose.unit}` : undefined}
      onPress={() => setOpen(true)}
    >
      <RecordSheet visible={isOpen} title="剂量" onClose={close}>
        <DoseChoice marked={marked} units={options && (readUnits(options) ?? []).map(({ unit }) => unit)} onConfirm={confirm} />
      </RecordSheet>
    </ChosenRow>
  );
}

interface DoseChoiceProps {
  marked: Dose;
  units?: readonly string[];
  onConfirm: (dose: Dose) => void;
}

function DoseChoice({ marked, units, onConfirm }: DoseChoiceProps) {
  const { colors, fonts } = useTheme();
  const ground = { backgroundColor: colors.lightGray };
  const [value, setValue] = useState(String(marked.value ?? ''));
  const [unit, setUnit] = useState(marked.unit);
  return (
    <>
      <View style={styles.parts}>
        <BodyInput
          accessibilityLabel="数量"
          placeholder="请输入数量"
          inputMode="decimal"
          isNumber
          decimals={2}
          maxLength={5}
          value={value}
          onChangeText={setValue}
          style={[value ? fonts.bigDataInput : fonts.title2V2, styles.amount, ground]}
        />
        <ScrollView role="radiogroup" style={[styles.units, ground]} keyboardShouldPersistTaps="handled">
          {units?.map((choice, index) => (
            <Button
              key={index}
              role="radio"
              aria-checked={choice === unit}
              style={[styles.unit, choice === unit && { backgroundColor: colors.main }]}
              onPress={() => setUnit(choice)}
            >
              <Title2TextV2 color={choice === unit ? 'white' : 'gray'}>{choice}</Title2TextV2>
            </Button>
          ))}
          {!units?.length && (
            <View style={styles.noUnits}>
              <NoChoices isLoading={!units} />
            </View>
          )}
        </ScrollView>
      </View>
      <MainButton title="确认" onPress={() => onConfirm({ value, unit })} />
    </>
  );
}

const styles = StyleSheet.create({
  // Lower where a keyboard leaves little room.
  parts: { flexDirection: 'row', flexShrink: 1, gap: 16, height: 216 },
  // Else the font of the number would set the height.
  amount: { flex: 3, minWidth: 0, height: 'auto', borderRadius: 16, textAlign: 'center' },
  // Cut through a row, so that it shows that there are more.
  units: { flexGrow: 2, flexBasis: 0, borderRadius: 16 },
  unit: { minHeight: 48, borderRadius: 16 },
  noUnits: { padding: 12 },
});

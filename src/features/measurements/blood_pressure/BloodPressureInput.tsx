import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { BigDataText, HeadTextV2 } from '../../../common/components/text/typography';
import { ensureManager } from '../../../health_data/ensureManager';
import { ReadingForm, readingToCorrect } from '../../../health_data/readings/ReadingForm';
import { ReadingNumberInput } from '../../../health_data/readings/ReadingNumberInput';
import type { ResultEntry } from '../../../health_data/result_data/ResultDataDocument';
import type { ResultDataRecord } from '../../../health_data/result_data/ResultDataRecord';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { TERM_REF } from './bloodPressure';
import { PANNEL_ID } from './BloodPressurePannelModel';
import { checkValue } from './checkValue';

type TermId = keyof typeof TERM_REF;
type Values = Partial<Record<string, { text: string; hint: string }>>;

const PANEL = 'lab_tests:Home_BP_Random_Panel';
const ASKED: TermId[] = ['BP_Sys', 'BP_Dias', 'HeartRate'];

/** The form for one blood pressure, new or to be corrected. */
function BloodPressureInput({ navigation, route }: ScreenProps<'BloodPressureInput'>) {
  const record = readingToCorrect(route);
  const [values, setValues] = useState(() => valuesOf(record));
  const canBeSaved = ASKED.every((termId) => values[termId]?.text && !values[termId].hint);

  const field = (termId: TermId, label: string) => (
    <ReadingNumberInput
      accessibilityLabel={label}
      decimals={0}
      maxLength={3}
      value={values[termId]?.text ?? ''}
      hint={values[termId]?.hint ?? ''}
      onChangeText={(text) => setValues((known) => ({ ...known, [termId]: checkValue(termId, text) }))}
    />
  );

  return (
    <ReadingForm
      navigation={navigation}
      route={route}
      title="血压"
      category={PANNEL_ID}
      entries={canBeSaved ? entriesOf(values, record) : null}
    >
      <View>
        <HeadTextV2 color="gray70">收缩压(高) /舒张压(低) / mmHg</HeadTextV2>
        <View style={styles.pressures}>
          {field('BP_Sys', '收缩压')}
          <BigDataText color="gray35" style={styles.slash}>
            /
          </BigDataText>
          {field('BP_Dias', '舒张压')}
        </View>
      </View>
      <View>
        <HeadTextV2 color="gray70">心率</HeadTextV2>
        <View style={styles.heartRate}>{field('HeartRate', '心率')}</View>
      </View>
    </ReadingForm>
  );
}

export default ensureManager(BloodPressureInput);

/** Stored values show no hint until they are changed. */
const valuesOf = (record?: ResultDataRecord): Values =>
  Object.fromEntries(record?.labTestFacts.map(({ termId, valueText }) => [termId, { text: valueText, hint: '' }]) ?? []);

function entriesOf(values: Values, record?: ResultDataRecord): ResultEntry[] {
  const [first] = record?.entries ?? [];
  const panel_ref = first ? first.panel_ref : PANEL;
  return Object.keys(TERM_REF).flatMap((termId) => {
    const value = values[termId]?.text;
    const unit = termId === TERM_REF.HeartRate ? '/min' : 'mmHg';
    return value ? { term_ref: `lab_tests:${termId}`, panel_ref, value, unit } : [];
  });
}

const styles = StyleSheet.create({
  pressures: { flexDirection: 'row', alignItems: 'flex-start', gap: 16 },
  heartRate: { width: '42%' },
  slash: { marginTop: 10 },
});

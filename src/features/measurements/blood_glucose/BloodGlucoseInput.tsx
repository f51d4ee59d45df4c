import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { HeadTextV2 } from '../../../common/components/text/typography';
import { ensureManager } from '../../../health_data/ensureManager';
import { ReadingForm, readingToCorrect } from '../../../health_data/readings/ReadingForm';
import { ReadingNumberInput } from '../../../health_data/readings/ReadingNumberInput';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { PANNEL_ID } from './BloodGlucosePannelModel';
import { canBeSaved, checkGlucose } from './checkGlucose';
import { GlucoseKind } from './GlucoseKind';
import { GLUCOSE_TERM } from './glucoseTerms';

/** The form for one blood glucose, new or to be corrected. */
function BloodGlucoseInput({ navigation, route }: ScreenProps<'BloodGlucoseInput'>) {
  const record = readingToCorrect(route);
  const [first] = record?.entries ?? [];
  const known = GLUCOSE_TERM.find(({ termId }) => termId === first?.term_ref);
  const [term, setTerm] = useState(known);
  // A stored value shows no hint until it is changed.
  const [field, setField] = useState(() => ({ text: String(first?.value ?? ''), hint: '' }));

  return (
    <ReadingForm
      navigation={navigation}
      route={route}
      title="血糖"
      category={PANNEL_ID}
      entries={term && canBeSaved(field) ? [{ term_ref: term.termId, value: field.text, unit: 'mmol/L' }] : null}
    >
      <GlucoseKind term={term} isFixed={Boolean(known)} onChange={setTerm} />
      <View>
        <HeadTextV2 color="gray70">血糖值(mmol/L)</HeadTextV2>
        <View style={styles.value}>
          <ReadingNumberInput
            accessibilityLabel="血糖值"
            inputMode="decimal"
            decimals={3}
            maxLength={5}
            value={field.text}
            hint={field.hint}
            onChangeText={(text) => setField(checkGlucose(text))}
          />
        </View>
      </View>
    </ReadingForm>
  );
}

export default ensureManager(BloodGlucoseInput);

const styles = StyleSheet.create({ value: { width: '42%' } });

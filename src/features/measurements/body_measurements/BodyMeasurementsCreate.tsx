import dayjs from 'dayjs';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { BigDataText, HeadTextV2 } from '../../../common/components/text/typography';
import type { FromAppContext } from '../../../common/context/withAppContext';
import { ensureManager } from '../../../health_data/ensureManager';
import { bodyHint } from '../../../health_data/readings/rangeHint';
import { ReadingForm, readingToCorrect, type WrittenReading } from '../../../health_data/readings/ReadingForm';
import { ReadingNumberInput } from '../../../health_data/readings/ReadingNumberInput';
import type { ResultDataRecord } from '../../../health_data/result_data/ResultDataRecord';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { bmiOf, entriesOf, leftAt, type BodyTermId } from './bodyMeasurements';
import { PANNEL_ID } from './BodyMeasurementsPannelModel';

export interface BodyMeasurementsCreateParams {
  /** The measurement to correct; none for a new one. */
  record?: ResultDataRecord;
  /** Called with what was saved, once the form is closed. */
  onGoBack?: (saved: WrittenReading) => void;
}

type BodyMeasurementsCreateProps = FromAppContext<'healthDataManager'> & ScreenProps<'BodyMeasurementsCreate'>;

/** The form for height and weight, new or to be corrected. It saves them itself. */
function BodyMeasurementsCreate({ healthDataManager, navigation, route }: BodyMeasurementsCreateProps) {
  const record = readingToCorrect(route);
  const [height, setHeight] = useState(() => storedValue('BodyHeight', record));
  const [weight, setWeight] = useState(() => storedValue('Weight', record));
  // Were it to come up when a field is left, the button that is being pressed would move away.
  const bmi = bmiOf(height, weight);
  const saved = useRef<WrittenReading>(null);

  async function save(written: WrittenReading) {
    // Times are shown and chosen by the minute.
    const time = dayjs(record?.at ?? written.start_time! * 1000)
      .startOf('minute')
      .unix();
    const json = { ...written, start_time: time, end_time: time };
    if (record) await record.correct(json);
    else await healthDataManager.unsentReadings.add({ id: json._id, pannelId: PANNEL_ID, written: json });
    saved.current = json;
  }

  function leaveField() {
    setHeight(leftAt);
    setWeight(leftAt);
  }

  const field = (label: string, value: string, hint: string, onChangeText: (text: string) => void) => (
    <View style={styles.field}>
      <HeadTextV2 color="gray70">{label}</HeadTextV2>
      <ReadingNumberInput
        accessibilityLabel={label}
        inputMode="decimal"
        maxLength={6}
        value={value}
        hint={hint}
        onChangeText={onChangeText}
        onBlur={leaveField}
      />
    </View>
  );

  return (
    <ReadingForm
      navigation={navigation}
      route={route}
      onFinish={save}
      onGoBack={() => typeof route.params?.onGoBack === 'function' && route.params.onGoBack(saved.current)}
      category={PANNEL_ID}
      entries={entriesOf(height, weight)}
    >
      <View style={styles.fields}>
        {field('身高(cm)', height, bodyHint('height', height), setHeight)}
        {field('体重(kg)', weight, bodyHint('weight', weight), setWeight)}
      </View>
      {bmi !== '' && (
        <View style={styles.bmi}>
          <HeadTextV2 color="gray70">BMI</HeadTextV2>
          <BigDataText>{bmi}</BigDataText>
        </View>
      )}
    </ReadingForm>
  );
}

export default ensureManager(BodyMeasurementsCreate);

const storedValue = (termId: BodyTermId, record?: ResultDataRecord) =>
  String(record?.entries.find(({ term_ref }) => term_ref === `lab_tests:${termId}`)?.value ?? '');

const styles = StyleSheet.create({
  fields: { flexDirection: 'row', gap: 24 },
  field: { flex: 1 },
  bmi: { flexDirection: 'row', alignItems: 'center', gap: 12 },
});

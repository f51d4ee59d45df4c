import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Slot } from '../toilets/shared/Slot';
import { TestGuidePopup } from '../urinalysis/by_item/shared/TestGuidePopup';
import { ExampleButton } from './ExampleButton';

const chips = [
  undefined,
  { left_count: 0 },
  { left_count: 1 },
  { left_count: 4 },
  { left_count: 10 },
  { left_count: 5, expired: true },
];

/** The slots for chips from none to full, an expired one, and the guides to what people do themselves. */
export function TestExamples() {
  const [guide, setGuide] = useState<'TEST_GUIDE' | 'CHIP_INSERT'>();
  return (
    <>
      <View style={styles.slots}>
        {chips.map((chip, index) => (
          <Slot key={index} height={48} slot={{ dipstick: chip && { max_count: 10, ...chip } }} />
        ))}
      </View>
      <ExampleButton title="如何检测" onPress={() => setGuide('TEST_GUIDE')} />
      <ExampleButton title="如何更换芯片" onPress={() => setGuide('CHIP_INSERT')} />
      <TestGuidePopup
        isVisible={guide !== undefined}
        isShowButton={guide === 'TEST_GUIDE'}
        dataType={guide ?? 'TEST_GUIDE'}
        keyArr={['urinalysis', 'ECG']}
        handleClosePop={() => setGuide(undefined)}
      />
    </>
  );
}

const styles = StyleSheet.create({ slots: { flexDirection: 'row', gap: 12, width: '100%' } });

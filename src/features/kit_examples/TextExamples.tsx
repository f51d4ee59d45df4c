import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import * as kitTexts from '../../common/components/text/typography';

const texts = Object.entries(kitTexts).filter(([name]) => !name.endsWith('Input')) as [
  string,
  ComponentType<{ children: ReactNode }>,
][];

export const TextExamples = () => (
  <View style={styles.list}>
    {texts.map(([name, Text]) => (
      <Text key={name}>{name.includes('Data') ? '120/80' : name}</Text>
    ))}
  </View>
);

const styles = StyleSheet.create({ list: { gap: 8 } });

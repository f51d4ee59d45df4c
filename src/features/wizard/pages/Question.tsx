import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { HeadTextV2 } from '../../../common/components/text/typography';

export const Question = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.question}>
    <HeadTextV2 color="gray70">{label}</HeadTextV2>
    {children}
  </View>
);

const styles = StyleSheet.create({ question: { marginTop: 24 } });

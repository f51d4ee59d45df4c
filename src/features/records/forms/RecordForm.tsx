import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { MainButton } from '../../../common/components/controls/MainButton';
import { useTheme } from '../../../common/components/theme';
import { FormScrollView } from '../../../platform/views/FormScrollView';

interface RecordFormProps {
  isComplete: boolean;
  onSubmit: () => void;
  /** Its rows. */
  children: ReactNode;
}

/** The rows of a record, with "确认" right below them, where the keyboard leaves it in sight. */
export function RecordForm({ isComplete, onSubmit, children }: RecordFormProps) {
  const { colors } = useTheme();
  return (
    <FormScrollView contentContainerStyle={styles.content}>
      <View style={[styles.rows, { backgroundColor: colors.white10 }]}>{children}</View>
      <MainButton dark title="确认" disabled={!isComplete} onPress={onSubmit} />
    </FormScrollView>
  );
}

const styles = StyleSheet.create({
  content: { gap: 32, padding: 16, paddingBottom: 48 },
  rows: { borderRadius: 16 },
});

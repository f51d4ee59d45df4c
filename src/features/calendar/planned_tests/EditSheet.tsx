/*
 * Lays out the card of one test above the buttons that save, cancel or delete. It keeps no state
 * and asks nothing back: each button calls its callback directly, so any confirmation, and closing
 * the sheet, is up to the parent. The card gets no `onPress` and thus stays plain text here.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { MainButton } from '../../../common/components/controls/MainButton';
import { Title2TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { TestCard } from './TestCard';

interface EditSheetProps {
  /**
   * Counted from 0, as `TestCard` expects it.
   */
  place: number;
  date: string;
  onSave: () => void;
  onCancel: () => void;
  onDelete: () => void;
}

/** What can be done with the test that is being edited. */
export function EditSheet({ place, date, onSave, onCancel, onDelete }: EditSheetProps) {
  const { colors } = useTheme();
  return (
    <View style={styles.sheet}>
      <View style={styles.test}>
        <TestCard place={place} date={date} />
      </View>
      <MainButton title="完成" onPress={onSave} />
      <Button style={[styles.button, { backgroundColor: colors.lightGray }]} onPress={onCancel}>
        <Title2TextV2 color="gray70">取消</Title2TextV2>
      </Button>
      <Button style={styles.button} onPress={onDelete}>
        <Title2TextV2 color="danger">删除此次检测</Title2TextV2>
      </Button>
    </View>
  );
}

/**
 * `test` is a row so that the `flex: 1` of the card stretches its width; in a column it would act
 * on the height.
 */
const styles = StyleSheet.create({
  sheet: {
    gap: 8,
    paddingHorizontal: 20,
    paddingTop: 8,
    paddingBottom: 12,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: 'white',
    boxShadow: '0 -4px 24px rgba(0,0,0,0.08)',
  },
  test: { flexDirection: 'row' },
  button: { minHeight: 48, borderRadius: 24 },
});

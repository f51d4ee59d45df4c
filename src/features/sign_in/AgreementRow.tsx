/*
 * Shows the consent checkbox and links to the two agreements in one row that can wrap. It keeps no
 * state: the parent owns `checked`, and each press is reported through a callback. The word before
 * the second link is grouped with it, so a line break cannot part them.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { Icon, IconNames } from '../../common/components/icons/Icon';
import { BodyTextV2 } from '../../common/components/text/typography';
import { useTheme } from '../../common/components/theme';
import { AGREEMENTS } from '../agreements/agreements';

interface AgreementRowProps {
  checked: boolean;
  onToggle: () => void;
  /** Enter goes on, as in the field above. */
  onSubmit: () => void;
  /**
   * Gets the entry of `AGREEMENTS` itself. The links pick by position, 0 for the user agreement
   * and 1 for the privacy policy, so a new order in that list would open the wrong text.
   */
  onOpen: (agreement: (typeof AGREEMENTS)[number]) => void;
}

export function AgreementRow({ checked, onToggle, onSubmit, onOpen }: AgreementRowProps) {
  const { colors } = useTheme();
  // A press made with a key carries `key` in its event, while a touch may not, hence the `in`
  // test. Enter submits and leaves the box as it is; any other press toggles it.
  return (
    <View style={styles.row}>
      <Pressable
        accessibilityRole="checkbox"
        accessibilityLabel="我已阅读并同意"
        aria-checked={checked}
        style={styles.toggle}
        onPress={(event) => ('key' in event && event.key === 'Enter' ? onSubmit() : onToggle())}
      >
        <View style={[styles.box, { borderColor: colors.main, backgroundColor: checked ? colors.main : 'transparent' }]}>
          {checked && <Icon icon={IconNames.CHOSEN} size={14} color="white" />}
        </View>
        <BodyTextV2 color="gray70">我已阅读并同意</BodyTextV2>
      </Pressable>
      <AgreementLink title="《用户协议》" onPress={() => onOpen(AGREEMENTS[0])} />
      <View style={styles.together}>
        <BodyTextV2 color="gray70">和</BodyTextV2>
        <AgreementLink title="《隐私政策》" onPress={() => onOpen(AGREEMENTS[1])} />
      </View>
    </View>
  );
}

const AgreementLink = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <Pressable accessibilityRole="link" style={styles.link} onPress={onPress}>
    <BodyTextV2 color="main">{title}</BodyTextV2>
  </Pressable>
);

/**
 * The 28 is the box with its margin, 20 + 8. The row is indented by that much and the toggle
 * pulled back by it, so the box alone stands in the indent.
 */
const styles = StyleSheet.create({
  // On a narrow phone the second line begins below the words, not below the box.
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', marginTop: 12, marginBottom: 4, paddingLeft: 28 },
  together: { flexDirection: 'row', alignItems: 'center' },
  // Padding makes them easy to hit; the margin keeps two lines together.
  toggle: { flexDirection: 'row', alignItems: 'center', paddingVertical: 12, marginVertical: -4, marginLeft: -28 },
  link: { paddingVertical: 12, marginVertical: -4 },
  box: {
    width: 20,
    height: 20,
    marginRight: 8,
    borderWidth: 1,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
});

import type { ComponentPropsWithRef, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { BodyInput, Title2TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';

const NOTHING_YET = '去填写';

interface ChosenRowProps {
  label: string;
  /** What was chosen; nothing asks for it. */
  value?: string;
  color?: string;
  onPress: () => void;
  /** What a tap opens. */
  children: ReactNode;
}

/** A row whose value is chosen in a sheet. */
export const ChosenRow = ({ label, value, color = 'white', onPress, children }: ChosenRowProps) => (
  <>
    <Button aria-label={`${label} ${value ?? NOTHING_YET}`} style={styles.row} onPress={onPress}>
      <Title2TextV2 color="white75">{label}</Title2TextV2>
      <View style={styles.value}>
        <Title2TextV2 color={value ? color : 'white50'} style={styles.text}>
          {value ?? NOTHING_YET}
        </Title2TextV2>
        <Icon icon={IconNames.FORWARD} size={16} color="white50" />
      </View>
    </Button>
    {children}
  </>
);

interface TypedRowProps extends ComponentPropsWithRef<typeof BodyInput> {
  label: string;
}

export function TypedRow({ label, ...props }: TypedRowProps) {
  const { colors, fonts } = useTheme();
  return (
    <View style={styles.row}>
      <Title2TextV2 color="white75" style={styles.typedLabel}>
        {label}
      </Title2TextV2>
      <BodyInput
        accessibilityLabel={label}
        placeholder={NOTHING_YET}
        placeholderTextColor={colors.white50}
        color="white"
        {...props}
        style={[fonts.title2V2, styles.input]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 64,
    paddingVertical: 8,
    paddingHorizontal: 16,
  },
  value: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 6 },
  text: { flexShrink: 1, textAlign: 'right' },
  typedLabel: { flexShrink: 1 },
  // Whatever the size of the text, there is room for a number, or for the words that ask for it.
  input: { flex: 1, minWidth: 80, alignSelf: 'stretch', padding: 0, textAlign: 'right' },
});

/*
 * Draws one tappable answer, with its text first and any children at the far end. The caller
 * decides whether it is chosen by passing colors; the component keeps no state of its own.
 */
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { HeadTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';

interface AnswerOptionProps extends Omit<ComponentProps<typeof Button>, 'style'> {
  text?: string;
  /** Of one that is chosen. */
  colors?: { color: string; bgColor: string };
}

/** One answer to choose. What lies in it stands at its end. */
export function AnswerOption({ text, colors, children, ...props }: AnswerOptionProps) {
  const { lineGray } = useTheme().colors;
  // Stands after styles.option in the style list, so a chosen answer's background replaces the
  // white one. Without colors no background is set here, and the white stays.
  const look = colors ? { borderColor: colors.color, backgroundColor: colors.bgColor } : { borderColor: lineGray };
  return (
    <Button {...props} style={[styles.option, look]}>
      <HeadTextV2 color={colors?.color ?? 'gray'} style={styles.text}>
        {text}
      </HeadTextV2>
      {children}
    </Button>
  );
}

const styles = StyleSheet.create({
  option: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 56,
    paddingVertical: 12,
    paddingHorizontal: 20,
    borderWidth: 1,
    borderRadius: 16,
    backgroundColor: 'white',
  },
  text: { flexShrink: 1 },
});

/*
 * Draws a period in words between two arrow buttons. It keeps no state and calculates no times:
 * the caller passes the range, says which steps are allowed, and changes the range when a press is
 * reported.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Icon, IconNames, type IconName } from '../icons/Icon';
import { FootnoteText } from '../text/typography';
import { Button } from './Button';
import { rangeLabel, type TimeRange } from './rangeLabel';

export interface TimeRangeControlProps {
  /**
   * An empty range, the default, leaves the label blank; the buttons stay.
   */
  range?: TimeRange;
  /**
   * Both steps are forbidden by default: a handler without its flag leaves the button disabled.
   */
  canPressLeft?: boolean;
  canPressRight?: boolean;
  onPressLeft?: () => void;
  onPressRight?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Names the period that a chart shows, and steps to the one before or after it. */
export const TimeRangeControl = ({
  range = [],
  canPressLeft = false,
  canPressRight = false,
  onPressLeft,
  onPressRight,
  style,
}: TimeRangeControlProps) => (
  <View style={[styles.row, style]}>
    <StepButton label="前一段时间" icon={IconNames.LAST} allowed={canPressLeft} onPress={onPressLeft} />
    <FootnoteText color="gray70" style={styles.label}>
      {rangeLabel(range)}
    </FootnoteText>
    <StepButton label="后一段时间" icon={IconNames.NEXT} allowed={canPressRight} onPress={onPressRight} />
  </View>
);

interface StepButtonProps {
  label: string;
  icon: IconName;
  allowed: boolean;
  onPress?: () => void;
}

/**
 * The icon carries no words, so `label` names the button for screen readers. A forbidden step is
 * faded rather than removed, which keeps the period in its place.
 */
const StepButton = ({ label, icon, allowed, onPress }: StepButtonProps) => (
  <Button accessibilityLabel={label} style={[styles.step, !allowed && styles.forbidden]} disabled={!allowed} onPress={onPress}>
    <Icon icon={icon} size={24} />
  </Button>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  label: { flexShrink: 1, textAlign: 'center' },
  // 24 to each side of the icon and 12 above and below, most of it easy to hit.
  step: { marginHorizontal: 12, padding: 12 },
  forbidden: { opacity: 0.5 },
});

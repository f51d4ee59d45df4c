/*
 * Draws the row with a question's number among all, and links to the one before and the one after.
 * It holds no state: a link is there exactly when its callback is.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { Icon, IconNames, type IconName } from '../../../../common/components/icons/Icon';
import { BodyTextV2, DataText } from '../../../../common/components/text/typography';
import type { EvaluationColors } from '../colorsOf';

interface ProgressProps {
  /** From 0. */
  place: number;
  /**
   * The page passes the number of all questions, also of those that an answer skips. Place 2 with
   * a count of 10 reads "3/10".
   */
  count: number;
  colors: EvaluationColors;
  /** Absent where no way leads back, or on. */
  onBack?: () => void;
  onNext?: () => void;
}

/** How many of the questions have come, and the ways to those around. */
export const Progress = ({ place, count, colors: { color, bgColor }, onBack, onNext }: ProgressProps) => (
  <View style={styles.row}>
    <DataText color={color} style={styles.place}>
      {place + 1}
      <DataText color={bgColor}>/{count}</DataText>
    </DataText>
    {onBack && <Link title="上一题" before={IconNames.BACKWARD} color={color} onPress={onBack} />}
    {onNext && <Link title="下一题" after={IconNames.FORWARD} color={color} onPress={onNext} />}
  </View>
);

interface LinkProps {
  title: string;
  before?: IconName;
  after?: IconName;
  color: string;
  onPress: () => void;
}

/**
 * Both icons are optional and their order is fixed: the link back has its arrow in front of the
 * title, the link on has it behind.
 */
const Link = ({ title, before, after, color, onPress }: LinkProps) => (
  <Button style={styles.link} onPress={onPress}>
    {before && <Icon icon={before} size={16} color={color} />}
    <BodyTextV2 color={color}>{title}</BodyTextV2>
    {after && <Icon icon={after} size={16} color={color} />}
  </Button>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 44 },
  place: { flex: 1, fontWeight: '700' },
  link: { flexDirection: 'row', gap: 2, minHeight: 44 },
});

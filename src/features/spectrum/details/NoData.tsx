/*
 * Stacks a faded icon, a text and a smaller line of advice, all centred. It brings no background
 * or side padding, so the card around it has to supply them.
 */
import { StyleSheet, View } from 'react-native';

import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { BodyTextV2, Footnote1TextV2 } from '../../../common/components/text/typography';

interface NoDataProps {
  text: string;
  /** What helps. */
  advice: string;
}

/** Says in a card that there is nothing to show. */
export const NoData = ({ text, advice }: NoDataProps) => (
  <View style={styles.box}>
    <Icon icon={IconNames.EMPTY_DATA} size={56} style={styles.icon} />
    <BodyTextV2 style={styles.text}>{text}</BodyTextV2>
    <Footnote1TextV2 color="gray50" style={styles.text}>
      {advice}
    </Footnote1TextV2>
  </View>
);

/**
 * Centres the lines of a wrapped text too, which alignItems alone does not do.
 */
const styles = StyleSheet.create({
  icon: { opacity: 0.3 },
  box: { alignItems: 'center', gap: 6, paddingVertical: 16 },
  text: { textAlign: 'center' },
});

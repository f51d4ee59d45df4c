/*
 * A panel's title on a single line, with a link to more beside it only when `onMore` is given.
 */
import { StyleSheet, View } from 'react-native';

import { More } from '../../../common/components/controls/More';
import { Title1TextV2 } from '../../../common/components/text/typography';

interface PanelHeadingProps {
  title: string;
  /** Leads to all of it. */
  onMore?: () => void;
}

export const PanelHeading = ({ title, onMore }: PanelHeadingProps) => (
  <View style={styles.heading}>
    <Title1TextV2 accessibilityRole="header" color="white" numberOfLines={1} style={styles.title}>
      {title}
    </Title1TextV2>
    {onMore && <More onPress={onMore} />}
  </View>
);

/**
 * `flexShrink` makes a long title give way, so that the link keeps its room.
 */
const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 12 },
  title: { flexShrink: 1 },
});

/*
 * Lays out the heading line of a report section, with an icon, a title that screen readers
 * announce as a header, and the finding as children.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, type IconName } from '../../../../common/components/icons/Icon';
import { BodyTextV2, Title2TextV2 } from '../../../../common/components/text/typography';

interface SectionHeadingProps {
  icon: IconName;
  name?: string;
  /** What the section has found, on the right. */
  children: ReactNode;
}

export const SectionHeading = ({ icon, name, children }: SectionHeadingProps) => (
  <View style={styles.line}>
    <Icon icon={icon} size={24} />
    <Title2TextV2 accessibilityRole="header" style={styles.name}>
      {name}
    </Title2TextV2>
    <BodyTextV2>{children}</BodyTextV2>
  </View>
);

/**
 * The growing name pushes the finding to the right edge, and wrapping moves it to a second line
 * when both do not fit.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8, marginBottom: 12 },
  name: { flexGrow: 1 },
});

/*
 * Draws each name in `IconNames` with its icon, so a new entry appears here by itself. The result
 * is a bare array: the parent must lay it out in wrapping rows, where a width of 25% puts four
 * side by side.
 */
import { StyleSheet, View } from 'react-native';

import { Icon, IconNames, type IconName } from '../../common/components/icons/Icon';
import { CaptionText } from '../../common/components/text/typography';

export const IconExamples = () =>
  (Object.keys(IconNames) as IconName[]).map((name) => (
    <View key={name} style={styles.icon}>
      <Icon icon={name} size={32} />
      <CaptionText color="gray70" numberOfLines={2} style={styles.name}>
        {name}
      </CaptionText>
    </View>
  ));

const styles = StyleSheet.create({
  icon: { width: '25%', alignItems: 'center', marginBottom: 16, paddingHorizontal: 4 },
  name: { marginTop: 4, textAlign: 'center' },
});

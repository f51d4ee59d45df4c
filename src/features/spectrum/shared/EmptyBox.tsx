import { StyleSheet, View } from 'react-native';

import { useTheme } from '../../../common/components/theme';
import { BodyTextV2 } from '../../../common/components/typography';

/** Says in the place of a list that it holds nothing. */
export function EmptyBox({ text }: { text: string }) {
  const { colors } = useTheme();
  return (
    <View style={[styles.box, { backgroundColor: colors.white10 }]}>
      <BodyTextV2 color="white50">{text}</BodyTextV2>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', minHeight: 98, padding: 16, borderRadius: 12 },
});

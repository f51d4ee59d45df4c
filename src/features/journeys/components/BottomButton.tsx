import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button } from '../../../common/components/controls/Button';
import { useTheme } from '../../../common/components/theme';
import { Title2TextV2 } from '../../../common/components/typography';

/** The way on from a screen, or out of a journey, at the bottom of the screen. */
export function BottomButton({ title, onPress }: { title: string; onPress: () => void }) {
  const { colors } = useTheme();
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingBottom: 16 + bottom }]}>
      <Button style={[styles.button, { borderColor: colors.gray }]} onPress={onPress}>
        <Title2TextV2>{title}</Title2TextV2>
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { paddingTop: 12, paddingHorizontal: 24, backgroundColor: 'white' },
  button: { alignSelf: 'stretch', minHeight: 52, borderWidth: 2, borderRadius: 26 },
});

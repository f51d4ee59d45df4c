/*
 * A rounded button in the theme's ground colour, used by the example pages to start something. It
 * keeps no state: title and handler come from the caller, so a title that shows a value changes
 * with the caller's render.
 */
import { StyleSheet } from 'react-native';

import { Button } from '../../common/components/controls/Button';
import { BodyTextV2 } from '../../common/components/text/typography';
import { useTheme } from '../../common/components/theme';

/** Opens one state of a piece. Browser tests find it by its title. */
export function ExampleButton({ title, onPress }: { title: string; onPress: () => void }) {
  const { colors } = useTheme();
  return (
    <Button style={[styles.button, { backgroundColor: colors.mainGround }]} onPress={onPress}>
      <BodyTextV2>{title}</BodyTextV2>
    </Button>
  );
}

const styles = StyleSheet.create({
  button: { minHeight: 44, marginRight: 8, marginBottom: 8, paddingHorizontal: 16, borderRadius: 12 },
});

/*
 * Shows a picture, two lines of text and a retry button, centred in whatever room the parent
 * leaves. It holds no state: a press goes to `onRetry`, and the owner has to put the content or a
 * loading sign in its place.
 */
import { StyleSheet, View } from 'react-native';

import { LoadFailed } from '../../img/scenes/LoadFailed';
import { Button } from '../controls/Button';
import { BodyText } from '../text/typography';
import { useTheme } from '../theme';

interface LoadFailedViewProps {
  /**
   * Left out, it counts as light, since the code compares with 'dark' alone.
   */
  mode?: 'light' | 'dark';
  titleTop?: string;
  titleBottom?: string;
  buttonText?: string;
  /**
   * Without it the button still shows, and a press does nothing.
   */
  onRetry?: () => void;
}

/** Takes the place of content that did not come. */
export function LoadFailedView({
  mode,
  titleTop = '数据加载失败',
  titleBottom = '请检查网络是否断开',
  buttonText = '重新加载',
  onRetry,
}: LoadFailedViewProps) {
  const { colors } = useTheme();
  const isDark = mode === 'dark';
  // The ink changes together with the background, so both have to be kept readable against each
  // other.
  const ink = isDark ? 'white30' : 'gray35';
  return (
    <View style={[styles.container, { backgroundColor: isDark ? colors.dark : colors.white }]}>
      <LoadFailed dark={isDark} />
      <BodyText color={ink} style={[styles.line, styles.firstLine]}>
        {titleTop}
      </BodyText>
      <BodyText color={ink} style={styles.line}>
        {titleBottom}
      </BodyText>
      <Button style={[styles.button, { borderColor: colors.green }]} onPress={() => onRetry?.()}>
        <BodyText color="green">{buttonText}</BodyText>
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flexGrow: 1, flexShrink: 1, alignItems: 'center', justifyContent: 'center' },
  line: { fontWeight: '600', textAlign: 'center' },
  firstLine: { marginTop: 8 },
  button: { marginTop: 24, paddingVertical: 10, paddingHorizontal: 24, borderWidth: 1, borderRadius: 22 },
});

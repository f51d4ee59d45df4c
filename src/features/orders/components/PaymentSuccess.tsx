/*
 * Tells the person that the payment went through, with a picture and a button that calls onLeave.
 * It neither navigates nor hides itself: the layer is visible as long as the component is mounted,
 * so the owner must remove it.
 */
import { ScrollView, StyleSheet } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { HeadTextV2, Title1TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { PaymentDone } from '../../../common/img/scenes/PaymentDone';
import { ModalLayer } from '../../../platform/views/ModalLayer';

/** Covers the screen until the person leaves it with the button. */
export function PaymentSuccess({ onLeave }: { onLeave: () => void }) {
  const { colors } = useTheme();
  // A request to close is deliberately answered with nothing, so that the way out leads through
  // onLeave.
  return (
    <ModalLayer visible onRequestClose={() => {}}>
      <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
        <PaymentDone />
        <Title1TextV2>支付成功!</Title1TextV2>
        <Button style={[styles.button, { backgroundColor: colors.main }]} onPress={onLeave}>
          <HeadTextV2 color="white">返回首页</HeadTextV2>
        </Button>
      </ScrollView>
    </ModalLayer>
  );
}

/**
 * flexGrow lets the content fill the screen and stand in the middle when it is short, yet grow and
 * scroll when it is taller than the screen.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 32 },
  button: { minHeight: 48, marginTop: 24, paddingHorizontal: 48, borderRadius: 24 },
});

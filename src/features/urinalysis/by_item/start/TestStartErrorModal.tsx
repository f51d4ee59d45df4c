/*
 * Draws the notice about a start that failed and can put it up from code outside any component.
 * showStartFailure turns the failure into props and mounts the modal as an overlay. That overlay
 * goes away when the person closes it or when the caller runs the returned function.
 */
import crossMark from '@iconify-icons/fluent-emoji-flat/cross-mark';
import testTube from '@iconify-icons/fluent-emoji-flat/test-tube';
import timerClock from '@iconify-icons/fluent-emoji-flat/timer-clock';
import type { ComponentProps } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { NoticeModal } from '../../../../common/components/dialogs/NoticeModal';
import { BodyTextV2, Title2TextV2 } from '../../../../common/components/text/typography';
import { mountOverlay } from '../../../../platform/overlays';
import { Drawing } from '../../../../platform/views/Drawing';
import type { StartFailure } from '../../testing/startFailure';

/**
 * Both pictures are drawn in a square of 32. The cross shrinks to 32 × 0.46 = 14.72 and moves by
 * 17, so it ends at 31.72, just inside the lower right corner.
 */
const pictures = {
  timeout: timerClock.body,
  testError: `${testTube.body}<g transform="translate(17 17) scale(.46)">${crossMark.body}</g>`,
};

interface TestStartErrorModalProps extends Omit<ComponentProps<typeof NoticeModal>, 'children' | 'footTextStyle'> {
  errorType?: keyof typeof pictures;
  title: string;
  /** Line by line. */
  message: readonly string[];
}

export function TestStartErrorModal({
  errorType = 'testError',
  title,
  message,
  componentStyle,
  ...box
}: TestStartErrorModalProps) {
  // Keeps 16 points free at each side: 390 gives 358. The caller's componentStyle comes last and
  // can override it.
  const { width } = useWindowDimensions();
  return (
    <NoticeModal footText="我知道了" componentStyle={[styles.box, { width: width - 32 }, componentStyle]} {...box}>
      <View style={styles.content}>
        <View style={styles.picture}>
          <Drawing viewBox="0 0 32 32" body={pictures[errorType]} />
        </View>
        <Title2TextV2>{title}</Title2TextV2>
        {message.map((line, index) => (
          <BodyTextV2 key={index} color="gray70" style={styles.line}>
            {line}
          </BodyTextV2>
        ))}
      </View>
    </NoticeModal>
  );
}

/** Shows it over every screen, also over one that opens now. Whoever shows it can take it away. */
export function showStartFailure({ title, message, timeout }: StartFailure) {
  // onClose reads overlay when it is called, by which time mountOverlay has returned and the
  // constant is set.
  const overlay = mountOverlay(
    <TestStartErrorModal
      isVisible
      errorType={timeout ? 'timeout' : 'testError'}
      title={title}
      message={message}
      onClose={() => overlay.remove()}
    />,
  );
  // It is handed out without its object, so it must work as a plain function. The trigger card
  // also calls it on leaving after the person has closed the notice, so a second call has to do no
  // harm.
  return overlay.remove;
}

const styles = StyleSheet.create({
  box: { maxWidth: '100%', backgroundColor: 'white' },
  content: { alignItems: 'center', gap: 8, padding: 24 },
  picture: { width: 64, height: 64, marginBottom: 8 },
  line: { textAlign: 'center' },
});

/*
 * Stacks two kinds of shadow, loading views in two grounds, and the views for failure. Both shadow
 * components are exported under one name, so the drawn one is renamed on import. Two parts hold
 * state: one recovers after a retry, the other throws when asked to.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ShadowWrapper as DrawnShadow } from '../../common/components/drawn_shadow/ShadowWrapper';
import { LoadFailedView } from '../../common/components/placeholders/LoadFailedView';
import { LoadGuard } from '../../common/components/placeholders/LoadGuard';
import { LoadingView } from '../../common/components/placeholders/LoadingView';
import { ShadowWrapper } from '../../common/components/ShadowWrapper';
import { BodyText } from '../../common/components/text/typography';
import { sleep } from '../../ground/async';
import type { LoadState } from '../../ground/Loadable';
import { ExampleButton } from './ExampleButton';

export const PlaceholderExamples = () => (
  <View style={styles.column}>
    <ShadowWrapper elevation={8} style={styles.card}>
      <BodyText>手机的阴影</BodyText>
    </ShadowWrapper>
    <View style={styles.drawn}>
      <DrawnShadow side="bottom-right" shadowRadius={8} shadowOpacity={0.6}>
        <BodyText>画出的阴影</BodyText>
      </DrawnShadow>
    </View>
    <LoadingView aria-label="加载示例" style={styles.loading} />
    <LoadingView aria-label="加载示例" bgColor="dark" style={styles.loading} />
    <GuardedContent />
    <LoadFailedView mode="dark" titleTop="报告加载失败" titleBottom="请稍后再试" buttonText="重试" />
    <FailingScreen />
  </View>
);

/** It has failed, and comes when somebody tries again. */
function GuardedContent() {
  const [state, setState] = useState<LoadState>('failed');
  // Goes from 'failed' through 'loading' to 'loaded'. The wait of one second keeps the middle
  // state on screen long enough to be seen.
  async function load() {
    setState('loading');
    await sleep(1000);
    setState('loaded');
  }
  return (
    <LoadGuard state={state} onRetry={() => void load()}>
      <BodyText>加载完成</BodyText>
    </LoadGuard>
  );
}

/**
 * The press only sets a flag, and the error is thrown by the render that follows. React's error
 * boundaries catch errors from rendering but not from event handlers, so throwing in `onPress`
 * would not show the failed screen.
 */
function FailingScreen() {
  const [fails, setFails] = useState(false);
  if (fails) throw new Error('An example of a screen that cannot be drawn');
  return <ExampleButton title="页面出错" onPress={() => setFails(true)} />;
}

const styles = StyleSheet.create({
  column: { width: '100%', gap: 16 },
  card: { padding: 16, borderRadius: 16, backgroundColor: 'white' },
  drawn: { height: 64 },
  loading: { height: 96 },
});

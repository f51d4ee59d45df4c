/*
 * Turns the state of a running fingerprint procedure into one page: a sentence with a counter, a
 * picture and tips. `pageFor` chooses these from the status of the current touch, and `IdleState`
 * lays them out. The procedure is read while the observer renders, so a change to what was read
 * there draws the page anew.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { IdleState, type IdleStateProps } from '../../../bluetooth/states/IdleState';
import { HeadTextV2 } from '../../../common/components/text/typography';
import type { FingerprintRegisterProcedure } from './FingerprintRegisterProcedure';
import { TouchRefused, TouchTaken } from './shared/moments';
import { TouchWanted } from './TouchWanted';

interface TouchStateProps {
  headerText: string;
  procedure: FingerprintRegisterProcedure;
}

/** What the finger is to do, or what came of its last touch. */
export const TouchState = observer(function TouchState({ headerText, procedure }: TouchStateProps) {
  const { text, ...page } = pageFor(procedure);
  // The index counts from zero: index 0 of 6 touches reads 1/6.
  const count = `${procedure.currentTouchIndex + 1}/${procedure.totalTouches}`;
  return <IdleState headerText={headerText} descriptionComponent={<CountedText text={text} count={count} />} {...page} />;
});

function pageFor(procedure: FingerprintRegisterProcedure): Pick<IdleStateProps, 'image' | 'tips'> & { text: string } {
  const { currentTouchStatus, currentTouchError, currentTouchIndex, currentBufferIndex } = procedure;
  const number = currentTouchIndex + 1;
  if (currentTouchStatus === 'failed') return { text: '本次采集失败', image: <TouchRefused />, tips: currentTouchError };
  // The index still points at the touch just taken. At index 0 the text speaks of touch 1 and the
  // tip announces touch 2.
  if (currentTouchStatus === 'succeed') {
    return {
      text: `第${number}次指纹采集成功`,
      image: <TouchTaken />,
      tips: ['采集成功', { type: 'enter', text: `接下来进行第${number + 1}次指纹采集` }],
    };
  }
  // Any other status asks for a touch. The first one gets the full instruction. A later one with
  // buffer index 0 begins a new round, so the person is asked to shift the finger: with three
  // buffers a round, that is touch 4. The rest ask for the same finger again.
  const isFirst = currentTouchIndex === 0;
  return {
    text: `开始第${number}次指纹采集`,
    image: <TouchWanted />,
    tips: isFirst
      ? '请用手指按下正面指纹识别按键'
      : currentBufferIndex === 0
        ? ['请调整姿势后', { type: 'enter', text: '用同一手指按下正面指纹识别按键' }]
        : '请用同一手指手再按一次',
  };
}

/**
 * Only the sentence is a live region; the counter stands outside it.
 */
const CountedText = ({ text, count }: { text: string; count: string }) => (
  <View style={styles.line}>
    <HeadTextV2 color="gray70" aria-live="polite" style={styles.text}>
      {text}
    </HeadTextV2>
    <HeadTextV2 color="gray35">{count}</HeadTextV2>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 8 },
  text: { flexShrink: 1 },
});

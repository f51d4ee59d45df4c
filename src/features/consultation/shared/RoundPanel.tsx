/*
 * Shows how things stand with the next paid round: still loading, failed, or an offer to start or
 * to pay. The panel decides nothing itself. One `onPress` serves the retry, the start and the
 * payment, so the owner has to tell from the same `state` what a press means.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { MainButton } from '../../../common/components/controls/MainButton';
import { BodyTextV2, HeadTextV2, Title2TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';

/**
 * The keys are states of the panel as well, through `keyof typeof offers`: an entry added here
 * widens what `state` accepts.
 */
const offers = {
  start: { title: '原价15元/次，限时免费！', text: '费用将在咨询结束后收取', button: '开始轻问诊' },
  pay: { title: '有未支付的轻问诊订单', text: '完成支付方可开启新一轮轻问诊', button: '前往支付' },
};

interface RoundPanelProps {
  /** What people can do, once it is known. */
  state: 'loading' | 'failed' | keyof typeof offers;
  onPress: () => void;
}

/** Stands in the place of the text field while no round of a paid chat goes on. */
export function RoundPanel({ state, onPress }: RoundPanelProps) {
  const { colors, spacings } = useTheme();
  const ground = { borderTopColor: colors.lineGray, borderTopWidth: spacings.thinLineWidth, backgroundColor: 'white' };
  // These two have no entry in `offers` and must leave before the lookup below. The button is
  // disabled while loading, so a press in this branch means a retry.
  if (state === 'loading' || state === 'failed') {
    return (
      <View style={[styles.panel, ground]}>
        <Button style={styles.note} disabled={state === 'loading'} onPress={onPress}>
          <HeadTextV2 color="gray70">{state === 'loading' ? '加载中...' : '加载失败，点击重试'}</HeadTextV2>
        </Button>
      </View>
    );
  }
  const { title, text, button } = offers[state];
  return (
    <View style={[styles.panel, ground]}>
      <Title2TextV2 style={styles.text}>{title}</Title2TextV2>
      <BodyTextV2 color="gray70" style={styles.text}>
        {text}
      </BodyTextV2>
      <MainButton title={button} style={styles.button} onPress={onPress} />
    </View>
  );
}

/**
 * The negative margins of the note take 16 off the 44 that a finger needs. The panel is then 16 +
 * 28 + 16 = 60 high, like the text panel at its least.
 */
const styles = StyleSheet.create({
  panel: { gap: 4, paddingHorizontal: 24, paddingVertical: 16 },
  note: { minHeight: 44, marginVertical: -8 },
  text: { textAlign: 'center' },
  button: { marginTop: 8 },
});

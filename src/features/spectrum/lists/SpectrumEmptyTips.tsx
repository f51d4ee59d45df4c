import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { BodyTextV2, Title2TextV2 } from '../../../common/components/text/typography';
import { MovingView, type Motion } from '../../../platform/views/Motion';
import type { SpectrumData } from '../spectrumData';

const tips = {
  all: { title: '点亮你的生命光谱', subtitle: '开启检测或导入数据以点亮你的生命光谱' },
  risks: { title: '点亮你的风险光谱', subtitle: '开启检测以完善你的生命光谱' },
  env_data: { title: '点亮你的环境光谱', subtitle: '开启定位以完善你的生命光谱' },
  focus: { title: '暂无关注的光谱项目', subtitle: '进入光谱频道选取你的关注项目' },
};

interface SpectrumEmptyTipsProps {
  data: SpectrumData;
  channel: 'all' | 'focus';
  /** The unit in which the screen is laid out from top to bottom. */
  layoutStep: number;
  /** The rings fade the tips. */
  anims: { animTipOpa: Motion };
}

/** Invites to light up what is still dark. */
export function SpectrumEmptyTips({ data, channel, layoutStep, anims }: SpectrumEmptyTipsProps) {
  // Who has seen some light is not told any more to begin.
  const [hasBeenLit, setHasBeenLit] = useState(false);
  if (!hasBeenLit && Object.keys(data).some((category) => isLit(data, category))) setHasBeenLit(true);

  const tip = tipFor(data, channel, hasBeenLit);
  if (!tip) return null;
  return (
    <>
      {/* Gives way where big text needs the room. */}
      <View style={[styles.space, { height: 1.5 * layoutStep }]} />
      <MovingView motion={anims.animTipOpa} style={styles.tip}>
        <Title2TextV2 color="white" style={styles.centred}>
          {tip.title}
        </Title2TextV2>
        <BodyTextV2 color="white50" style={styles.centred}>
          {tip.subtitle}
        </BodyTextV2>
      </MovingView>
    </>
  );
}

const isLit = (data: SpectrumData, category: string) => Boolean(data[category]?.some(({ grade }) => grade !== 0));

function tipFor(data: SpectrumData, channel: 'all' | 'focus', hasBeenLit: boolean) {
  if (!hasBeenLit) return channel === 'all' ? tips.all : tips.focus;
  if (channel === 'focus') return null;
  if (!isLit(data, 'facts') || !isLit(data, 'risks')) return tips.risks;
  return isLit(data, 'env_data') ? null : tips.env_data;
}

const styles = StyleSheet.create({
  space: { flexShrink: 1, pointerEvents: 'none' },
  tip: { gap: 8, paddingHorizontal: 32, paddingBottom: 16 },
  centred: { textAlign: 'center' },
});

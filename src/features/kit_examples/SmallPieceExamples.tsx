import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Dots } from '../../common/components/Dots';
import { PageCarousel } from '../../common/components/gestures/PageCarousel';
import { PictureViewer } from '../../common/components/pictures/PictureViewer';
import { ThumbnailImage } from '../../common/components/pictures/ThumbnailImage';
import { SpeechIndicator } from '../../common/components/SpeechIndicator';
import { TearLine } from '../../common/components/TearLine';
import { HeadTextV2 } from '../../common/components/text/typography';
import { sleep } from '../../ground/async';
import { CONFIG } from '../../ground/requests';
import { phone } from '../../platform/phone';
import { ExampleButton } from './ExampleButton';
import type { ExamplesProps } from './examples';

export function SmallPieceExamples({ hud }: ExamplesProps) {
  const [isSpeaking, setIsSpeaking] = useState(false);
  const [stage, setStage] = useState(-1);
  const [pictures, setPictures] = useState<string[]>([]);
  const tries = useRef(0);

  async function downloadAtSecondTry() {
    if (++tries.current === 1) throw new Error('No line');
    return await logoOnPhone();
  }

  return (
    <>
      <View style={styles.row}>
        <ThumbnailImage
          ossName="报告.png"
          downloadImage={downloadAtSecondTry}
          openImage={(name) => hud.current?.show({ title: `打开 ${name}` })}
        />
        <ThumbnailImage ossName="慢.png" downloadImage={() => sleep(3_600_000).then(() => null)} openImage={() => {}} />
        <View accessibilityLabel="朗读图标">
          <SpeechIndicator playing={isSpeaking} />
        </View>
        <View accessibilityLabel="进度点">
          <Dots stage={stage} repeat={false} size={8} colors={{ default: 'lineGray', highlight: 'main' }} />
        </View>
        <Dots />
      </View>
      <View style={styles.ticket}>
        <TearLine />
      </View>
      <View style={styles.pages}>
        <PageCarousel width={200} height={60}>
          {['一', '二', '三'].map((number) => (
            <HeadTextV2 key={number} color="white" style={styles.page}>
              第{number}页
            </HeadTextV2>
          ))}
        </PageCarousel>
      </View>
      <ExampleButton title={isSpeaking ? '停止朗读' : '朗读'} onPress={() => setIsSpeaking(!isSpeaking)} />
      <ExampleButton title="大图" onPress={() => setPictures([CONFIG.app_logo_url, CONFIG.report_thumbnail_url])} />
      <PictureViewer pictures={pictures} onClose={() => setPictures([])} />
      <ExampleButton title="下一阶段" onPress={() => setStage(stage < 1 ? stage + 1 : -1)} />
    </>
  );
}

async function logoOnPhone() {
  const { files } = phone;
  const path = `${files.cacheDirectory}/logo.png`;
  await files.makeDirectory(files.cacheDirectory);
  await files.download({ url: CONFIG.app_logo_url, path });
  return path;
}

const styles = StyleSheet.create({
  pages: { marginBottom: 12, paddingVertical: 12, borderRadius: 12, backgroundColor: '#2C2F30' },
  page: { lineHeight: 60, textAlign: 'center' },
  ticket: { width: '100%', marginBottom: 12, overflow: 'hidden' },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', width: '100%', gap: 16, marginBottom: 12 },
});

import { useRef, useState, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { Hud } from '../../common/components/dialogs/Hud';
import { CardFooter } from '../../common/components/sharing/CardFooter';
import type { ShareMessage } from '../../common/components/sharing/ShareMessage';
import { SharePanel } from '../../common/components/sharing/SharePanel';
import { ShareReport } from '../../common/components/sharing/ShareReport';
import { CONFIG } from '../../ground/requests';
import { CapturableView, type Capturable } from '../../platform/views/CapturableView';
import { ExampleButton } from './ExampleButton';
import type { ExamplesProps } from './examples';
import { SampleReport } from './SampleReport';

type PanelProps = Omit<ComponentProps<typeof SharePanel>, 'onClose'>;

const app: ShareMessage = { title: '澜栖', description: '伴你健康生活', webpageUrl: CONFIG.app_download_url };

const questionnaire: ShareMessage = {
  title: '睡眠质量测评',
  userName: 'quillanbrosway',
  path: '/pages/qnr_info/qnr_info?id=sleep',
  qnrId: 'sleep',
};

const testReport: ShareMessage = {
  title: '林悦的检测报告，15分钟内点击查看',
  userName: 'quillanbrosway',
  path: '/pages/report/report?uid=1&token=visitor&id=1',
  webpageUrl: `${CONFIG.api_endpoint}/report?uid=1&token=visitor&id=1`,
};

const cards: Record<string, PanelProps> = {
  '分享图片：标志': { shareForm: 'image', scenes: [0, 1, 2] },
  '分享图片：小程序码': { shareForm: 'image', scenes: [0, 1, 2], footer: CardFooter.miniProgram, message: questionnaire },
  '分享图片：下载码': { shareForm: 'image', scenes: [0, 1, 2], footer: CardFooter.appDownload, title: '分享健康测评至' },
  '分享图片：公众号，不带姓名': {
    shareForm: 'image',
    scenes: [0, 1, 2],
    footer: CardFooter.WeChatOfficial,
    hiddenUser: true,
  },
  分享小程序: {
    shareForm: 'miniProgram',
    substituteShareForm: 'image',
    scenes: [0, 1, 2],
    footer: CardFooter.appDownload,
    title: '分享健康测评至',
    message: questionnaire,
  },
};

export function SharingExamples({ hud }: ExamplesProps) {
  const report = useRef<Capturable>(null);
  const [reportSheet, setReportSheet] = useState<Partial<ComponentProps<typeof ShareReport>> | null>(null);
  const [panel, setPanel] = useState<PanelProps | null>(null);

  return (
    <>
      <ExampleButton
        title="分享网页"
        onPress={() => setPanel({ title: '分享澜栖至', scenes: [0, 1, 3], shareForm: 'webpageUrl', message: app })}
      />
      {Object.entries(cards).map(([title, card]) => (
        <ExampleButton
          key={title}
          title={title}
          onPress={() => setPanel({ ...card, message: { ...card.message }, viewRef: report.current! })}
        />
      ))}
      <ExampleButton title="分享报告" onPress={() => setReportSheet({ titleTime: '安全时效分享' })} />
      <ExampleButton
        title="分享报告，可生成图片"
        onPress={() =>
          setReportSheet({
            titleTime: '分享',
            title: '分享图片',
            screenshot: true,
            renderShare: () => hud.current?.show({ title: '生成图片', duration: Hud.DURATION_SHORT }),
          })
        }
      />
      <View style={styles.glimpse}>
        <CapturableView ref={report}>
          <SampleReport />
        </CapturableView>
      </View>
      {reportSheet && <ShareReport {...reportSheet} message={{ ...testReport }} onClose={() => setReportSheet(null)} />}
      {panel && <SharePanel {...panel} onClose={() => setPanel(null)} />}
    </>
  );
}

const styles = StyleSheet.create({
  /** The whole report goes into the picture, as the part of a page does that lies below the screen. */
  glimpse: { width: '100%', height: 160, borderRadius: 16, overflow: 'hidden' },
});

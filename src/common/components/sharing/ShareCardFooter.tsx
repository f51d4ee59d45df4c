/*
 * Draws the strip below the picture of a share card. The `footer` value picks one of three
 * layouts: a code with a caption above the wordmark, the official account's text beside its code,
 * or the wordmark alone. `QRCode` loads on first use, so two of the branches can suspend and need
 * a `Suspense` further up. The texts use `UnScaleText`, and sizes are fixed in the styles.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { CONFIG } from '../../../ground/requests';
import { Drawing } from '../../../platform/views/Drawing';
import logo from '../../img/login_pic_logo.png';
import { wordmarks } from '../../img/wordmarks';
import { UnScaleText } from '../text/UnScaleText';
import { CardFooter } from './CardFooter';
import { QRCode } from './QRCode';

interface ShareCardFooterProps {
  footer: CardFooter;
  /** The mini program's code, as the address of a picture. */
  miniProgramCode?: string;
}

/**
 * The default export is what `lazyScreen` receives when the preview imports this module on demand.
 */
export default function ShareCardFooter({ footer, miniProgramCode }: ShareCardFooterProps) {
  switch (footer) {
    // This code arrives as a finished picture, prepared by `ShareCard` before the card shows,
    // while the other two codes are drawn here from addresses in `CONFIG`.
    case CardFooter.miniProgram:
      return (
        <CodeAboveName caption="长按小程序码参与测评">
          <Image source={{ uri: miniProgramCode }} style={styles.code} />
        </CodeAboveName>
      );
    case CardFooter.appDownload:
      return (
        <CodeAboveName caption="长按二维码下载">
          <QRCode value={CONFIG.app_download_url} size={52} logo={logo} logoSize={12} />
        </CodeAboveName>
      );
    case CardFooter.WeChatOfficial:
      return <OfficialAccount />;
    // Takes `CardFooter.default` and also any value without a case of its own, so a new member of
    // the enum shows the plain wordmark until it gets a branch.
    default:
      return <Wordmark name="full" />;
  }
}

const CodeAboveName = ({ caption, children }: { caption: string; children: ReactNode }) => (
  <View style={styles.column}>
    {children}
    <UnScaleText style={styles.caption}>{caption}</UnScaleText>
    <Wordmark name="full" />
  </View>
);

const OfficialAccount = () => (
  <View style={styles.row}>
    <View>
      <Wordmark name="short" />
      <UnScaleText style={[styles.claim, styles.firstLine]}>通过TALVEN澜栖</UnScaleText>
      <UnScaleText style={[styles.claim, styles.bright]}>在家「做体检」</UnScaleText>
      <UnScaleText style={styles.more}>了解更多健康资讯</UnScaleText>
    </View>
    <View style={styles.column}>
      <QRCode value={CONFIG.wx_official_account_url} size={72} logo={logo} logoSize={14} />
      <UnScaleText style={styles.hint}>[长按识别]</UnScaleText>
    </View>
  </View>
);

/**
 * The box and the `viewBox` share the same width and height, so one unit of the drawing is one
 * layout unit and the wordmark is not stretched.
 */
function Wordmark({ name }: { name: keyof typeof wordmarks }) {
  const { width, height, body } = wordmarks[name];
  return (
    <View style={{ width, height }}>
      <Drawing body={body} viewBox={`0 0 ${width} ${height}`} />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  code: { width: 52, height: 52 },
  caption: { marginTop: 8, marginBottom: 12, fontSize: 8, lineHeight: 12, color: '#171717' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', alignSelf: 'stretch' },
  claim: { fontSize: 18, lineHeight: 25, fontWeight: '500', color: '#171717' },
  firstLine: { marginTop: 8 },
  bright: { color: '#0DDCCA' },
  more: { marginTop: 4, fontSize: 12, lineHeight: 17, color: 'rgba(0,0,0,0.5)' },
  hint: { marginTop: 6, fontSize: 10, lineHeight: 14, color: 'rgba(0,0,0,0.5)' },
});

/*
 * Builds the share sheet for a report out of `ShareSheet` and three `TargetButton`s, with an
 * optional section above them for making a picture. The targets stay disabled until `message`
 * arrives. Sending to a friend and copying the link each end in `onClose` through `onDone`; the
 * scan target instead sets the one piece of state here, which lays a code of the web page over the
 * sheet.
 */
import { Suspense, useState, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { CONFIG } from '../../../ground/requests';
import { Button } from '../controls/Button';
import { DeviceHeight } from '../edges/deviceSize';
import { Icon, IconNames } from '../icons/Icon';
import { BodyText, FootnoteText } from '../text/typography';
import { UnScaleText } from '../text/UnScaleText';
import { QRCode } from './QRCode';
import type { ShareMessage } from './ShareMessage';
import { toCopyUrl, toShareMiniProgram } from './shareOperations';
import { ShareSheet } from './ShareSheet';
import { TargetButton } from './TargetButton';

/**
 * Shared by the code itself and the box around it, so that the box keeps its room while the code
 * is still loading and the caption below does not jump.
 */
const CODE_SIZE = 174;
/**
 * A fixed height, because the card's position is calculated from it in the styles.
 */
const CODE_CARD_HEIGHT = 290;

interface ShareReportProps {
  /** It shows unless this is false. */
  isVisible?: boolean;
  /** Also called once the report was shared, or could not be. */
  onClose: () => void;
  /** The report as a mini program's page and as a web page, both open for 15 minutes. Until it is there, nothing can be shared. */
  message?: ShareMessage;
  /**
   * Stands at the left of the line that tells how long the report stays open.
   */
  titleTime?: string;
  /** Offers to share a picture instead, under the heading `title`. */
  screenshot?: boolean;
  /**
   * Shown with `screenshot` alone; without that the heading is not drawn.
   */
  title?: string;
  /**
   * Called on a press of the picture button, not while drawing. The sheet does not close itself
   * afterwards, so that is left to the caller.
   */
  renderShare?: () => void;
}

/** The ways to let somebody read a report for a quarter of an hour. */
export function ShareReport({ isVisible, onClose, message, titleTime, screenshot, title, renderShare }: ShareReportProps) {
  // Set by the scan target, which has no `onDone`: closing the sheet at that moment would take the
  // code away before anybody could scan it. The card also needs a `webpageUrl`, so a message
  // without one shows no code.
  const [QRCodeShow, setQRCodeShow] = useState(false);
  // Spread into all three targets. The `message!` in their handlers relies on it: a target that
  // left it out could be pressed before the message is there and pass on undefined.
  const locked = { disabled: !message };

  return (
    <ShareSheet
      isVisible={isVisible}
      onClose={onClose}
      style={styles.sheet}
      cancel={<BodyText>取消</BodyText>}
      above={QRCodeShow && message?.webpageUrl && <CodeCard address={message.webpageUrl} />}
    >
      {screenshot && (
        <View style={styles.section}>
          <BodyText color="rgba(0,0,0,0.5)">{title}</BodyText>
          <Button style={styles.picture} onPress={renderShare}>
            <View style={styles.tile}>
              <Icon icon={IconNames.PICTURE} size={20} color="rgba(0,0,0,0.7)" />
            </View>
            <Label text="生成图片" />
          </Button>
        </View>
      )}
      <View style={[styles.section, styles.validity]}>
        <BodyText color="rgba(0,0,0,0.5)">{titleTime}</BodyText>
        <BodyText color="rgba(0,0,0,0.5)">15分钟失效</BodyText>
      </View>
      <View style={styles.targets}>
        <Target id="wxSession" name="微信好友" onPress={() => toShareMiniProgram(message!, 0)} onDone={onClose} {...locked} />
        <Target id="copyUrl" name="复制链接" onPress={() => toCopyUrl(message!)} onDone={onClose} {...locked} />
        <Target id="scanCode" name="当面扫码" onPress={() => setQRCodeShow(true)} {...locked} />
      </View>
    </ShareSheet>
  );
}

/**
 * `children` is taken out of the props because the label is made from `name`; everything else goes
 * to `TargetButton` unchanged.
 */
const Target = ({ name, ...props }: Omit<ComponentProps<typeof TargetButton>, 'children'> & { name: string }) => (
  <TargetButton {...props}>
    <Label text={name} />
  </TargetButton>
);

/**
 * `fixedScale` is set here once, so the picture button and the targets get the same kind of label.
 */
const Label = ({ text }: { text: string }) => (
  <FootnoteText fixedScale color="gray" style={styles.label}>
    {text}
  </FootnoteText>
);

/** For somebody who stands beside. */
const CodeCard = ({ address }: { address: string }) => (
  <View style={styles.codeCard}>
    <View style={styles.code}>
      <Suspense>
        <QRCode value={address} size={CODE_SIZE} logo={{ uri: CONFIG.app_logo_url }} logoSize={30} />
      </Suspense>
    </View>
    <UnScaleText style={styles.codeText}>15分钟后失效</UnScaleText>
  </View>
);

/**
 * The code card floats 305 above the bottom, or lower where the screen is short, to keep 24 free
 * above it. A height of 800 would allow 800 - 290 - 24 = 486, so 305 holds; a height of 600 gives
 * 286.
 */
const styles = StyleSheet.create({
  sheet: { borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  section: { paddingTop: 24, paddingHorizontal: 24 },
  picture: { alignSelf: 'flex-start', marginTop: 16 },
  tile: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: 'rgba(0,0,0,0.1)',
    borderRadius: 4,
  },
  validity: { flexDirection: 'row', justifyContent: 'space-between' },
  targets: { flexDirection: 'row', paddingVertical: 24, paddingHorizontal: 8 },
  label: { marginTop: 12 },
  codeCard: {
    position: 'absolute',
    bottom: Math.min(305, DeviceHeight - CODE_CARD_HEIGHT - 24),
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: 246,
    height: CODE_CARD_HEIGHT,
    borderRadius: 10,
    backgroundColor: 'white',
    boxShadow: '0 8px 40px rgba(0,0,0,0.24)',
  },
  code: { width: CODE_SIZE, height: CODE_SIZE, marginBottom: 20 },
  codeText: { fontSize: 20, lineHeight: 28, fontWeight: '500', color: '#171717' },
});

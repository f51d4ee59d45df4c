/*
 * Turns a capture of the screen into a share card and hands that card to the caller as something
 * that can be captured in turn. `ShareCard` first takes the picture and fetches the code if one is
 * needed; then the card is laid out unseen, and once its picture has loaded it appears and
 * `getView` receives it. A failure on the way calls `getView` with nothing, which makes
 * `SharePanel` close. Leaving the screen abandons the card.
 */
import { Suspense, useEffect, useRef, useState, type ReactNode } from 'react';
import { ActivityIndicator, Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { CapturableView, type Capturable } from '../../../platform/views/CapturableView';
import { PhoneImage } from '../../../platform/views/PhoneImage';
import { useLatest } from '../../../platform/views/useLatest';
import { withAppContext, type FromAppContext } from '../../context/withAppContext';
import { lazyScreen } from '../../lazyScreen';
import { Avatar } from '../avatars/Avatar';
import { DeviceWidth } from '../edges/deviceSize';
import { FootnoteText } from '../text/typography';
import { useTheme } from '../theme';
import { CardFooter } from './CardFooter';
import { ShareCard } from './ShareCard';
import type { ShareMessage } from './ShareMessage';

/**
 * Suspends on first use. The `Suspense` around the card then shows the waiting sign, and the
 * picture is not mounted until the footer is ready, so `showCard` cannot run on a card without its
 * footer.
 */
const ShareCardFooter = lazyScreen(() => import('./ShareCardFooter'));

/**
 * The card is `DeviceWidth - 64` wide and the paper pads 16 on both sides, which leaves 96 less
 * than the screen. On a width of 375 that is 279, and a capture of 1080 by 2160 becomes 2160 /
 * 1080 × 279 = 558 high. Change the three numbers together.
 */
const PICTURE_WIDTH = DeviceWidth - 96;

interface ViewShotWithPreviewProps extends FromAppContext<'userProfile' | 'session'> {
  /** What the card shows a picture of. */
  viewRef: Capturable;
  footer?: CardFooter;
  /** Leaves out who shares it. */
  hiddenUser?: boolean;
  /**
   * Read here for the `qnrId` and `appName` that the mini program's code is made from.
   */
  message?: ShareMessage;
  /** Called with the card once it is complete, and with nothing when there will be none. */
  getView: (card?: Capturable) => void;
  /**
   * For a tap beside the card. The card has a `Pressable` of its own without a handler, which
   * keeps taps on it from getting here.
   */
  onPressAround?: () => void;
}

/** Makes a card of a screen's content, with the person's name and a footer, and shows it. */
export const ViewShotWithPreview = withAppContext(['userProfile', 'session'])(function ViewShotWithPreview({
  viewRef,
  footer = CardFooter.default,
  hiddenUser,
  message = {},
  getView,
  onPressAround,
  userProfile,
  session,
}: ViewShotWithPreviewProps) {
  // Made once, on the first render. A later change of `viewRef`, `footer` or `message` does not
  // start another card; that takes a new mount. `codeFor` stays undefined for other footers, so no
  // code is requested from the server for them.
  const [card] = useState(
    () => new ShareCard({ content: viewRef, codeFor: footer === CardFooter.miniProgram ? message : undefined, session }),
  );
  const cardView = useRef<Capturable>(null);
  const [isComplete, setIsComplete] = useState(false);
  // The cleanup matters when the person closes the sheet early: it keeps the permission question
  // from coming up afterwards and gives the finished capture to `dropCapture`.
  useEffect(() => {
    void card._prepareThumb();
    return () => card.abandon();
  }, [card]);
  // Callers may pass a new `getView` on each render. Going through the ref, the effect below calls
  // the latest one without running again for every new function.
  const reportFailure = useLatest(() => getView());
  // Reported from an effect because the caller answers by changing its own state, which must not
  // happen while this component renders.
  useEffect(() => {
    if (card.status === 'error') reportFailure.current();
  }, [card.status, reportFailure]);

  // Runs when the picture has loaded. Handing the card over earlier would let somebody share a
  // sheet with a gap where the picture belongs.
  function showCard() {
    setIsComplete(true);
    getView(cardView.current ?? undefined);
  }

  if (card.status === 'error') return null;
  // Covers both waiting to start and loading. After that the same sign stays over the transparent
  // card until `isComplete`; the card has to be mounted meanwhile, or its picture would never
  // load.
  if (card.status !== 'finish') return <Making />;
  return (
    <Suspense fallback={<Making />}>
      {!isComplete && <Making />}
      <ScrollView style={[StyleSheet.absoluteFill, !isComplete && styles.unseen]} showsVerticalScrollIndicator={false}>
        <Pressable accessible={false} tabIndex={-1} style={styles.around} onPress={onPressAround}>
          <Pressable accessible={false} tabIndex={-1} style={styles.card}>
            <CapturableView ref={cardView} style={styles.paper}>
              {!hiddenUser && (
                <View style={styles.user}>
                  <FootnoteText fixedScale numberOfLines={1} style={styles.name}>
                    {userProfile.name}
                  </FootnoteText>
                  <Avatar size={32} profile={userProfile} />
                </View>
              )}
              <PhoneImage
                accessibilityLabel="分享图片"
                source={{ uri: card.uri }}
                style={[styles.picture, { height: (card.contHeight / card.contWidth) * PICTURE_WIDTH }]}
                onLoad={showCard}
                onError={() => getView()}
              />
              <FooterArea>
                <ShareCardFooter footer={footer} miniProgramCode={card.qrCode} />
              </FooterArea>
            </CapturableView>
          </Pressable>
        </Pressable>
      </ScrollView>
    </Suspense>
  );
});

const Making = () => (
  <View style={styles.making}>
    <ActivityIndicator size="small" color="gray" />
    <FootnoteText style={styles.makingText}>图片生成中</FootnoteText>
  </View>
);

function FooterArea({ children }: { children: ReactNode }) {
  const { colors, spacings } = useTheme();
  return (
    <View style={[styles.footer, { borderTopWidth: spacings.thinLineWidth, borderTopColor: colors.lineGray }]}>{children}</View>
  );
}

/**
 * The 300 below the card in `around` lets its lower end be scrolled up from behind the share
 * sheet, which covers the bottom of the screen.
 */
const styles = StyleSheet.create({
  /** Without its picture the card is an empty sheet. */
  unseen: { opacity: 0 },
  around: { alignItems: 'center', paddingTop: 90, paddingBottom: 300 },
  // The corners are not part of the paper: where it is shared, cut ones would come out black.
  card: { width: DeviceWidth - 64, borderRadius: 12, overflow: 'hidden' },
  paper: { paddingTop: 16, paddingHorizontal: 16, backgroundColor: 'white' },
  user: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 12 },
  name: { flexShrink: 1, marginRight: 12 },
  picture: { width: PICTURE_WIDTH, borderRadius: 12 },
  footer: { alignItems: 'center', marginTop: 16, paddingVertical: 24 },
  making: {
    position: 'absolute',
    top: 250,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 12,
    paddingHorizontal: 20,
    borderRadius: 24,
    backgroundColor: 'rgba(255,255,255,0.9)',
  },
  makingText: { marginLeft: 8 },
});

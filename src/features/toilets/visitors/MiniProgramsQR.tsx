/*
 * Shows a QR code that lets visitors use the toilet, with a button that passes the same access on
 * through WeChat. The address is fetched for the device first, and until it is there a LoadGuard
 * stands in for the screen and offers the retry. The QR code carries the whole address, while
 * `recommend` takes only the token out of it and builds the path of the mini program from that.
 */
import { Suspense } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { LoadGuard } from '../../../common/components/placeholders/LoadGuard';
import { QRCode } from '../../../common/components/sharing/QRCode';
import { toShareMiniProgram } from '../../../common/components/sharing/shareOperations';
import { TearLine } from '../../../common/components/TearLine';
import { BodyTextV2, Title2TextV2, Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { useLoadable } from '../../../common/context/useLoadable';
import { CONFIG } from '../../../ground/requests';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import { withToilet, type ToiletScreenProps } from '../components/withToilet';
import { fetchVisitorAddress } from './fetchVisitorAddress';
import { ScanHint } from './ScanHint';

/**
 * Serves both as the heading of the card and as the title of the shared message.
 */
const INVITATION = '扫码体验澜栖智能马桶';
/**
 * Also the height of the box around the code. The Suspense has no fallback, so this keeps the
 * space free and the layout still while the code loads.
 */
const CODE_SIZE = 162;

/** The code with which visitors use a toilet, for those in the house and for a friend in WeChat. */
function MiniProgramsQR({ device, navigation }: ToiletScreenProps<'MiniProgramsQR'>) {
  // The hooks have to stay above the early return, since React needs them in the same order at
  // each render.
  const { colors } = useTheme();
  const scrollProps = useHeaderScroll(navigation);
  const { value: url, state, load } = useLoadable(() => fetchVisitorAddress(device), device);
  // Below this line `url` is a non-empty string, which the QR code and `recommend` rely on.
  if (!url) return <LoadGuard state={state} onRetry={load} />;

  return (
    <SafeScrollView {...scrollProps} style={{ backgroundColor: colors.lightGray }} contentContainerStyle={styles.content}>
      <View style={styles.panel}>
        <View style={styles.card}>
          <Title2TextV2 style={styles.invitation}>{INVITATION}</Title2TextV2>
          <TearLine color={colors.gray15} />
          <View style={styles.code}>
            <Suspense>
              <QRCode value={url} size={CODE_SIZE} />
            </Suspense>
          </View>
        </View>
        <View style={styles.hint}>
          <ScanHint />
          <View style={styles.captions}>
            <Title3TextV2>微信扫一扫</Title3TextV2>
            <BodyTextV2 color="gray70">使用澜栖智能马桶</BodyTextV2>
          </View>
        </View>
      </View>
      <Button style={[styles.share, { backgroundColor: colors.main }]} onPress={() => recommend(url)}>
        <Icon icon={IconNames.WECHAT} size={32} color="white" />
        <Title2TextV2 color="white">推荐给好友</Title2TextV2>
      </Button>
    </SafeScrollView>
  );
}

/**
 * The screen takes its `device` from the props, so it is exported only in its wrapped form.
 */
export default withToilet(MiniProgramsQR);

/** Everything after the first "=" lets the visitor in. */
const tokenOf = (url: string) => url.slice(url.indexOf('=') + 1);

/**
 * Splits at the first "=" only, so later ones stay in the token: "a?t=xy=" gives "xy=". The
 * promise is dropped, and the screen does not change with the result of the sharing.
 */
const recommend = (url: string) =>
  void toShareMiniProgram({
    title: INVITATION,
    thumbImageUrl: CONFIG.visitor_card_picture_url,
    userName: 'quillanbrosway',
    path: `/pages/device/device?token=${tokenOf(url)}`,
  });

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: 24, padding: 16, paddingBottom: 32 },
  panel: { padding: 24, borderRadius: 16, backgroundColor: 'white' },
  card: { borderRadius: 16, backgroundColor: 'white', boxShadow: '0 4px 24px rgba(0,0,0,0.08)', overflow: 'hidden' },
  invitation: { padding: 20, textAlign: 'center' },
  code: { alignItems: 'center', justifyContent: 'center', height: CODE_SIZE, marginTop: 20, marginBottom: 28 },
  hint: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12, marginTop: 24 },
  captions: { flexShrink: 1 },
  share: { flexDirection: 'row', gap: 8, minHeight: 52, borderRadius: 26 },
});

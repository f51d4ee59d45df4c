import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { HeadTextV2, Title1TextV2 } from '../../../common/components/text/typography';
import { CONFIG } from '../../../ground/requests';
import { DevicePicture } from '../shared/DevicePicture';
import { WeChatMiniProgram } from './WeChatMiniProgram';

/** The kinds that the shop sells, each with its page there. */
const offers = new Map([
  ['tsec_fat_scale', { title: '还没有体脂秤？', path: () => CONFIG.wx_shop_scale_path }],
  ['lz_bracelet', { title: '还没有手环？', path: () => CONFIG.wx_shop_bracelet_path }],
]);

/** Leads whoever has no device of this kind to the shop. Nothing when the shop has none either. */
export function ShopBanner({ type }: { type: string }) {
  const offer = offers.get(type);
  if (!offer) return null;
  const picture = (
    <LinearGradient colors={['#cdeeed', '#eaf7f2']} start={[0, 0]} end={[1, 1]} style={styles.banner}>
      <View style={styles.texts}>
        <Title1TextV2 fixedScale>{offer.title}</Title1TextV2>
        <HeadTextV2 fixedScale color="gray70">
          去旗舰店看看
        </HeadTextV2>
      </View>
      <DevicePicture type={type} width={112} />
    </LinearGradient>
  );
  return <WeChatMiniProgram id={CONFIG.wx_shop} path={offer.path()} target="TALVEN旗舰店" img={picture} />;
}

const styles = StyleSheet.create({
  banner: { flex: 1, flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', paddingLeft: 20, paddingRight: 12 },
  texts: { flex: 1, gap: 4 },
});

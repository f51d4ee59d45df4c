import { ScrollView, StyleSheet, View } from 'react-native';

import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { Avatar } from '../../../common/components/avatars/Avatar';
import { Button } from '../../../common/components/controls/Button';
import { Dialog } from '../../../common/components/Dialog';
import { useTheme } from '../../../common/components/theme';
import { HeadTextV2, Title2TextV2 } from '../../../common/components/typography';
import { kitExamplesRoutes } from '../../kit_examples/kitExamplesRoutes';
import { phone } from '../../../platform/phone';
import type { ScreenProps } from '../../../navigation/routeTypes';

type MenuProps = FromAppContext<'userSpace' | 'userProfile'> & ScreenProps<'AppTab#Mine'>;

/** The Mine tab: until its menu comes, who is signed in, and the way to another account and out. */
function Menu({ userSpace, userProfile, navigation }: MenuProps) {
  async function signOut() {
    const answer = await Dialog.confirm({ title: '退出登录', message: '此账号在手机上的数据将被清除' });
    if (answer === 'confirm') await userSpace.exit();
  }

  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <View style={styles.person}>
        <Avatar profile={userProfile} size={96} />
        <Title2TextV2 style={styles.name}>{userProfile.name ?? userProfile.mobile ?? ''}</Title2TextV2>
        <HeadTextV2 color="gray70" style={styles.text}>
          您的档案、设备和订单会出现在这里
        </HeadTextV2>
      </View>
      <MenuButton title="我的设备" onPress={() => navigation.navigate('Devices')} />
      <MenuButton title="我的数据" onPress={() => navigation.navigate('HealthDataHome')} />
      <MenuButton title="添加或切换账号" onPress={() => navigation.navigate('Login')} />
      <MenuButton title="关于澜栖APP" onPress={() => navigation.navigate('About')} />
      {phone.nativeValues.buildEnvironment === 'debug' && 'KitExamples' in kitExamplesRoutes && (
        <MenuButton title="组件" onPress={() => navigation.navigate('KitExamples')} />
      )}
      <MenuButton title="退出登录" onPress={() => void signOut()} />
    </ScrollView>
  );
}

export default withAppContext(['userSpace', 'userProfile'])(Menu);

function MenuButton({ title, onPress }: { title: string; onPress: () => void }) {
  const { colors } = useTheme();
  return (
    <Button style={[styles.button, { backgroundColor: colors.mainGround }]} onPress={onPress}>
      <HeadTextV2>{title}</HeadTextV2>
    </Button>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  content: { flexGrow: 1, paddingHorizontal: 16, paddingBottom: 16 },
  person: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 16 },
  name: { maxWidth: '100%', marginTop: 24, textAlign: 'center' },
  text: { marginTop: 12, textAlign: 'center' },
  button: { height: 52, marginTop: 12, borderRadius: 16 },
});

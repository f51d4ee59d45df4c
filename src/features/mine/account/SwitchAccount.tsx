/*
 * Lists the accounts on this phone and lets the person change to another, add one or sign out. The
 * current account comes from userProfile, the others from the background user spaces, and both are
 * drawn by AccountRow. Pressing the current one opens its details, while pressing another hands
 * its profile to swithAccount. Signing out concerns the current account alone and goes through a
 * dialog first.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Dialog } from '../../../common/components/dialogs/Dialog';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { IconDisc } from '../../../common/components/icons/IconDisc';
import { BodyTextV2, HeadTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { swithAccount } from '../../../navigation/swithAccount';
import { ListPage, RowBlock } from '../components/ListPage';
import { AccountRow } from './AccountRow';

/**
 * The context names here must match the list given to withAppContext at the export, which is what
 * supplies them as props.
 */
type SwitchAccountProps = FromAppContext<'appSpace' | 'userSpace' | 'userProfile' | 'healthDataManager'> &
  ScreenProps<'SwitchAccount'>;

/** Who is signed in on this phone. */
function SwitchAccount({ appSpace, userSpace, userProfile, healthDataManager, navigation }: SwitchAccountProps) {
  const { colors } = useTheme();

  // The message about unsaved readings appears only if some are being saved at the moment of
  // asking. The dialog does not follow later changes.
  async function logout() {
    const answer = await Dialog.confirm({
      title: `确认退出账号 "${userProfile.nameOrMobile}" ?`,
      message: healthDataManager.unsentReadings.isSaving ? '还有记录仍在保存，现在退出可能会丢失' : undefined,
    });
    // Any answer but 'confirm' leaves the account signed in.
    if (answer === 'confirm') await userSpace.exit();
  }

  // Each background row is keyed by uid, not by name or number, so a row keeps its identity when a
  // profile loads or changes.
  return (
    <ListPage navigation={navigation}>
      <RowBlock>
        <AccountRow profile={userProfile} onPress={() => navigation.navigate('UserAccount')}>
          <BodyTextV2 color="main">当前账号</BodyTextV2>
        </AccountRow>
      </RowBlock>
      {appSpace.backgroundUserSpaces.map(({ uid, profile }) => (
        <RowBlock key={uid}>
          <AccountRow profile={profile} onPress={() => void swithAccount(appSpace, profile)}>
            <IconDisc icon={IconNames.SWAP} size={32} iconSize={18} color="gray70" ground="lightGray" />
          </AccountRow>
        </RowBlock>
      ))}
      <RowBlock>
        <Button style={styles.add} onPress={() => navigation.navigate('Login')}>
          <View style={[styles.plus, { borderColor: colors.gray35 }]}>
            <Icon icon={IconNames.ADD} size={20} color="gray70" />
          </View>
          <HeadTextV2>添加账号</HeadTextV2>
        </Button>
      </RowBlock>
      <Button style={styles.logout} onPress={() => void logout()}>
        <HeadTextV2 color="red">退出登录</HeadTextV2>
      </Button>
    </ListPage>
  );
}

export default withAppContext(['appSpace', 'userSpace', 'userProfile', 'healthDataManager'])(SwitchAccount);

/**
 * The plus sign's circle is 40 wide with a radius of 20, the size of the avatars in AccountRow,
 * and the row shares their gap of 12 and height of 76. Change them together, or the last row falls
 * out of line with the accounts above it.
 */
const styles = StyleSheet.create({
  add: { flexDirection: 'row', justifyContent: 'flex-start', gap: 12, minHeight: 76 },
  plus: { alignItems: 'center', justifyContent: 'center', width: 40, height: 40, borderWidth: 1, borderRadius: 20 },
  logout: { minHeight: 56, marginTop: 12, borderRadius: 16, backgroundColor: 'white' },
});

import { ScrollView, StyleSheet, View } from 'react-native';

import { Avatar } from '../../../common/components/avatars/Avatar';
import { Button } from '../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { BodyTextV2, Title1TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { Navigation } from '../../../navigation/routeTypes';
import { swithAccount } from '../../../navigation/swithAccount';

type AccountsProps = FromAppContext<'appSpace' | 'userProfile'> & { navigation: Navigation };

/** Whose app this is, and the way to the other accounts on this phone. */
export const Accounts = withAppContext(['appSpace', 'userProfile'])(function Accounts({
  appSpace,
  userProfile,
  navigation,
}: AccountsProps) {
  const { colors } = useTheme();
  const { name, mobile } = userProfile;
  return (
    <>
      <Button style={styles.current} onPress={() => navigation.navigate('UserProfile')}>
        <Avatar profile={userProfile} size={52} borderWidth={2} borderColor="white50" />
        <View style={styles.texts}>
          <Title1TextV2 color="white" numberOfLines={1}>
            {userProfile.nameOrMobile}
          </Title1TextV2>
          {name && mobile && <BodyTextV2 color="white50">{mobile}</BodyTextV2>}
        </View>
      </Button>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.strip} contentContainerStyle={styles.others}>
        {appSpace.backgroundUserSpaces.map(({ uid, profile }) => (
          <Button
            key={uid}
            accessibilityLabel={`切换至${profile.nameOrMobile}`}
            onPress={() => void swithAccount(appSpace, profile)}
          >
            <Avatar profile={profile} size={40} />
          </Button>
        ))}
        <Button
          accessibilityLabel="添加或切换账号"
          hitSlop={2}
          style={[styles.add, { borderColor: colors.white30 }]}
          onPress={() => navigation.navigate('Login')}
        >
          <Icon icon={IconNames.PLUS} size={20} color="white75" />
        </Button>
      </ScrollView>
    </>
  );
});

const styles = StyleSheet.create({
  current: { flexDirection: 'row', justifyContent: 'flex-start', gap: 16, paddingHorizontal: 8 },
  texts: { flexShrink: 1 },
  strip: { flexGrow: 0 },
  others: { gap: 12, paddingHorizontal: 8 },
  add: { width: 40, height: 40, borderWidth: 1, borderRadius: 20 },
});

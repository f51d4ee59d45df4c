import home from '@iconify-icons/fluent-emoji-flat/house-with-garden';
import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useLayoutEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { FamilyMemberAvatar } from '../../../common/components/avatars/FamilyMemberAvatar';
import { asChosen } from '../../../common/components/controls/asChosen';
import { Button } from '../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { FailedBox } from '../../../common/components/placeholders/EmptyBox';
import { LoadingView } from '../../../common/components/placeholders/LoadingView';
import { Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { Session } from '../../../ground/session';
import type { Navigation } from '../../../navigation/routeTypes';
import { Drawing } from '../../../platform/views/Drawing';
import { PanelHeading } from '../../home/shared/PanelHeading';
import { AttentionDataPanel } from '../attention/AttentionDataPanel';
import type { FamilyRecord } from '../UserFamilyManager';

const stores = ['session', 'userFamilyManager', 'healthAttentionDataManager', 'healthDataManager'] as const;

/** The family, and what the chosen one of them keeps an eye on. */
export const HomeFamilyPanel = withAppContext(stores)(function HomeFamilyPanel({
  session,
  userFamilyManager,
  healthAttentionDataManager,
  healthDataManager,
}: FromAppContext<(typeof stores)[number]>) {
  const [family] = userFamilyManager.user_families;
  const chosen = healthAttentionDataManager.selectedUid;
  const returnToSelf = useCallback(() => {
    if (healthAttentionDataManager.selectedUid !== session.uid) void healthAttentionDataManager.switchUser(session.uid);
  }, [healthAttentionDataManager, session]);
  // Whoever was chosen when the home last showed: it begins with the person.
  useLayoutEffect(returnToSelf, [returnToSelf]);
  const hasLeft = !family?.members.includes(chosen);
  useEffect(() => {
    if (hasLeft) returnToSelf();
  }, [hasLeft, returnToSelf]);
  const relative = chosen === session.uid ? undefined : family?.details[chosen]?.nickName || '家人';
  return (
    <View style={styles.panel}>
      <View>
        <PanelHeading title="我的家庭" />
        {family ? (
          <Members
            family={family}
            session={session}
            chosen={chosen}
            onChoose={(uid) => healthAttentionDataManager.switchUser(uid)}
          />
        ) : !userFamilyManager.hasTried ? (
          <LoadingView style={styles.loading} />
        ) : userFamilyManager.isUnknown ? (
          <FailedBox onRetry={userFamilyManager.load} />
        ) : (
          <Invitation />
        )}
      </View>
      <AttentionDataPanel {...{ healthAttentionDataManager, healthDataManager, relative }} />
    </View>
  );
});

interface MembersProps {
  family: FamilyRecord;
  session: Session;
  chosen: string;
  onChoose: (uid: string) => void;
}

function Members({ family, session, chosen, onChoose }: MembersProps) {
  const navigation = useNavigation<Navigation>();
  const { colors } = useTheme();
  const members = [session.uid, ...family.members.filter((uid) => uid !== session.uid)];
  return (
    <View style={[styles.row, { backgroundColor: colors.white10 }]}>
      <Button accessibilityLabel="邀请亲友" hitSlop={8} style={styles.add} onPress={() => navigation.navigate('FamilyAgreement')}>
        <Icon icon={IconNames.PLUS} size={18} color="green" />
      </Button>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.members}>
        {members.map((uid) => (
          <Button
            key={uid}
            accessibilityLabel={family.details[uid]?.nickName || '家人'}
            {...asChosen(uid === chosen)}
            style={[styles.member, { backgroundColor: uid === chosen ? colors.green : colors.dark }]}
            onPress={() => onChoose(uid)}
          >
            <FamilyMemberAvatar userInfo={{ uid }} session={session} size={48} dark />
          </Button>
        ))}
      </ScrollView>
      <Button accessibilityLabel="家庭成员" hitSlop={8} onPress={() => navigation.navigate('FamilyMembers', { idx: 0 })}>
        <Icon icon={IconNames.FORWARD} size={20} color="white50" />
      </Button>
    </View>
  );
}

function Invitation() {
  const navigation = useNavigation<Navigation>();
  const { colors } = useTheme();
  return (
    <View style={[styles.invitation, { backgroundColor: colors.white10 }]}>
      <View style={styles.picture}>
        <Drawing viewBox="0 0 32 32" body={home.body} />
      </View>
      <Button style={[styles.invite, { borderColor: colors.green }]} onPress={() => navigation.navigate('FamilyAgreement')}>
        <Title3TextV2 color="green">邀请亲友</Title3TextV2>
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 32 },
  // As high as the members that take its place.
  loading: { minHeight: 78 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, borderRadius: 12 },
  add: { width: 32, height: 32, borderRadius: 16, backgroundColor: 'rgba(0,220,202,0.1)' },
  members: { gap: 12 },
  member: { width: 54, height: 54, borderRadius: 27 },
  invitation: { alignItems: 'center', gap: 16, padding: 24, borderRadius: 12 },
  picture: { width: 88, height: 88 },
  invite: { minHeight: 44, paddingHorizontal: 32, borderWidth: 1, borderRadius: 22 },
});

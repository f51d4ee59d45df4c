import { ScrollView, StyleSheet } from 'react-native';

import { FamilyMemberAvatar } from '../../../../../common/components/avatars/FamilyMemberAvatar';
import { asChosen } from '../../../../../common/components/controls/asChosen';
import { Button } from '../../../../../common/components/controls/Button';
import { useTheme } from '../../../../../common/components/theme';
import type { Session } from '../../../../../ground/session';
import type { FamilyRecord } from '../../../../family/UserFamilyManager';

interface FamilyBarProps {
  session: Session;
  family: FamilyRecord;
  /** The uid of the chosen member. */
  chosen: string;
  onChoose: (uid: string) => void;
}

/** Chooses somebody of the family, beginning with the person who holds the phone. */
export function FamilyBar({ session, family, chosen, onChoose }: FamilyBarProps) {
  const { colors } = useTheme();
  const members = [session.uid, ...family.members.filter((uid) => uid !== session.uid)];
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.bar} contentContainerStyle={styles.members}>
      {members.map((uid) => (
        <Button
          key={uid}
          accessibilityLabel={uid === session.uid ? '我' : (family.details[uid]?.nickName ?? '家人')}
          {...asChosen(uid === chosen)}
          style={[styles.member, uid === chosen && { borderColor: colors.green }]}
          onPress={() => onChoose(uid)}
        >
          <FamilyMemberAvatar userInfo={{ uid }} session={session} size={50} dark />
        </Button>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  bar: { flexGrow: 0, flexShrink: 0 },
  members: { gap: 12, paddingHorizontal: 16, paddingVertical: 8 },
  member: { padding: 2, borderWidth: 2, borderColor: 'transparent', borderRadius: 29 },
});

import { Pressable, StyleSheet } from 'react-native';

import { FamilyMemberAvatar } from '../../../common/components/avatars/FamilyMemberAvatar';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { HeadTextV2 } from '../../../common/components/text/typography';
import type { Session } from '../../../ground/session';

interface MemberRowProps {
  uid: string;
  name: string;
  session: Session;
  /** Whether somebody can be chosen at all. */
  isEditing: boolean;
  isSelected: boolean;
  onSelect: () => void;
}

export const MemberRow = ({ uid, name, session, isEditing, isSelected, onSelect }: MemberRowProps) => (
  <Pressable
    disabled={!isEditing}
    role={isEditing ? 'radio' : undefined}
    aria-checked={isEditing ? isSelected : undefined}
    style={styles.row}
    onPress={onSelect}
  >
    {isEditing && (
      <Icon icon={isSelected ? IconNames.PICK_SELECTED : IconNames.PICK} size={24} color={isSelected ? 'green' : 'white50'} />
    )}
    <FamilyMemberAvatar userInfo={{ uid }} session={session} size={48} dark />
    <HeadTextV2 color="white" numberOfLines={2} style={styles.name}>
      {name}
    </HeadTextV2>
  </Pressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 72 },
  name: { flex: 1 },
});

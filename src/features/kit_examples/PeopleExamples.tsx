/*
 * Shows avatars from the signed-in person's profile, from a made-up profile, for a family member
 * and for a doctor. The family avatar gets the session's own uid, so no relative is needed to see
 * it. Two are wrapped in labelled views to tell them apart.
 */
import { StyleSheet, View } from 'react-native';

import { Avatar } from '../../common/components/avatars/Avatar';
import { doctorAvatar } from '../../common/components/avatars/defaultAvatars';
import { FamilyMemberAvatar } from '../../common/components/avatars/FamilyMemberAvatar';
import { withAppContext, type FromAppContext } from '../../common/context/withAppContext';

/**
 * Says it is loaded while its path is a made-up one. `as const` keeps the status as the literal
 * 'loaded' instead of any string.
 */
const lostPicture = { avatar: { status: 'loaded' as const, localPath: '/documents/lost.png' }, gender: 'M' };

type PeopleExamplesProps = FromAppContext<'session' | 'userProfile'>;

export const PeopleExamples = withAppContext(['session', 'userProfile'])(function PeopleExamples({
  session,
  userProfile,
}: PeopleExamplesProps) {
  return (
    <View style={styles.row}>
      <Avatar profile={userProfile} />
      <Avatar profile={userProfile} size={64} borderWidth={3} borderColor="main" onPress={() => {}} />
      <View accessibilityLabel="丢失的头像">
        <Avatar profile={lostPicture} size={64} borderWidth={3} borderColor="#FFB59E" />
      </View>
      <View accessibilityLabel="家人的头像">
        <FamilyMemberAvatar userInfo={{ uid: session.uid }} session={session} size={64} />
      </View>
      {doctorAvatar(64)}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', width: '100%', gap: 8 },
});

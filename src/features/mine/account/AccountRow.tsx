import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Avatar } from '../../../common/components/avatars/Avatar';
import { Button } from '../../../common/components/controls/Button';
import { BodyTextV2, HeadTextV2 } from '../../../common/components/text/typography';
import type { UserProfileModel } from '../UserProfileModel';

interface AccountRowProps {
  profile: UserProfileModel;
  onPress: () => void;
  /** What stands at its right end. */
  children: ReactNode;
}

export const AccountRow = observer(function AccountRow({ profile, onPress, children }: AccountRowProps) {
  return (
    <Button style={styles.row} onPress={onPress}>
      <Avatar profile={profile} size={40} borderWidth={1} borderColor="lineGray" />
      <View style={styles.texts}>
        {profile.name && <HeadTextV2 numberOfLines={1}>{profile.name}</HeadTextV2>}
        <BodyTextV2 color="gray70">{profile.mobile}</BodyTextV2>
      </View>
      {children}
    </Button>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 12, minHeight: 76, paddingVertical: 12 },
  // Room for a mobile number. Beside large text on a small phone, what stands at the end goes below.
  texts: { flexGrow: 1, flexBasis: 130 },
});

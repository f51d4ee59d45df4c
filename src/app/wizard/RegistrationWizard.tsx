import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { MainButton } from '../../common/components/controls/MainButton';
import { HeadlineTextV2, HeadTextV2 } from '../../common/components/typography';
import { SignInPicture } from '../../common/img/scenes/SignInPicture';
import type { HealthInfo } from '../../mine/HealthInfo';
import type { UserProfileModel } from '../profile/UserProfileModel';
import type { UserSpace } from '../UserSpace';

interface RegistrationWizardProps {
  navigation: NavigationProp<ParamListBase>;
  profile: UserProfileModel;
  userSpace: UserSpace;
  userInfo: HealthInfo;
  bigText: boolean;
  /** Opens the search for toilets. */
  register: () => void;
  onClose: () => void;
}

/** Greets a new account. The questions about the person come later. */
export const RegistrationWizard = ({ onClose }: RegistrationWizardProps) => (
  <View style={styles.screen}>
    <SignInPicture />
    <HeadlineTextV2 style={styles.title}>欢迎使用澜栖</HeadlineTextV2>
    <HeadTextV2 color="gray70">从今天起，轻松了解自己的健康</HeadTextV2>
    <MainButton title="进入APP" style={styles.enter} onPress={onClose} />
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 28, backgroundColor: 'white' },
  title: { marginTop: 24, marginBottom: 8 },
  enter: { marginTop: 40 },
});

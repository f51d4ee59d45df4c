import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../common/components/controls/Button';
import { colorsDefault } from '../../common/components/theme';
import { HeadTextV2, HeadlineTextV2, Title2TextV2 } from '../../common/components/typography';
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
    <Button style={styles.enter} onPress={onClose}>
      <Title2TextV2 color="white">进入APP</Title2TextV2>
    </Button>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 28, backgroundColor: 'white' },
  title: { marginTop: 24, marginBottom: 8 },
  enter: { alignSelf: 'stretch', height: 52, marginTop: 40, borderRadius: 26, backgroundColor: colorsDefault.main },
});

import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../common/components/controls/Button';
import { colorsDefault } from '../../common/components/theme';
import { BodyText, HeadlineText, Title2Text } from '../../common/components/typography';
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
    <HeadlineText style={styles.title}>欢迎使用澜栖</HeadlineText>
    <BodyText color="gray70">从今天起，轻松了解自己的健康</BodyText>
    <Button style={styles.enter} onPress={onClose}>
      <Title2Text color="white">进入APP</Title2Text>
    </Button>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 28, backgroundColor: 'white' },
  title: { marginTop: 24, marginBottom: 8 },
  enter: { alignSelf: 'stretch', height: 52, marginTop: 40, borderRadius: 26, backgroundColor: colorsDefault.main },
});

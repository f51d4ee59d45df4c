/*
 * Draws a single welcome page and hands control back through onClose when its button is pressed.
 * It keeps no state and does not take itself off the screen, so whoever renders it has to stop
 * doing so.
 */
import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { MainButton } from '../../common/components/controls/MainButton';
import { EmptyScreen } from '../../common/components/EmptyScreen';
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
  /**
   * The button calls this directly. No answer has been collected or stored by then.
   */
  onClose: () => void;
}

/** Greets a new account. The questions about the person come later. */
export const RegistrationWizard = ({ onClose }: RegistrationWizardProps) => (
  <EmptyScreen picture={<SignInPicture />} title="欢迎使用澜栖" text="从今天起，轻松了解自己的健康">
    <MainButton title="进入APP" style={styles.enter} onPress={onClose} />
  </EmptyScreen>
);

const styles = StyleSheet.create({ enter: { marginTop: 40 } });

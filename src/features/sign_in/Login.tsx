/*
 * Collects a mobile number and the consent to the agreements, then decides where the person goes.
 * `submit` is shared by the number field, the agreement row and the button, so all three run the
 * same checks. A malformed number shows the hint above the field; other refusals go to
 * `SignInFrame` as `errorText`. A number that passes leads to a known account or on to `VeriCode`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { MainButton } from '../../common/components/controls/MainButton';
import { DeviceHeight } from '../../common/components/edges/deviceSize';
import { Icon, IconNames } from '../../common/components/icons/Icon';
import { BodyTextV2 } from '../../common/components/text/typography';
import { withAppContext, type FromAppContext } from '../../common/context/withAppContext';
import { SignInPicture } from '../../common/img/scenes/SignInPicture';
import type { ScreenProps } from '../../navigation/routeTypes';
import { AgreementRow } from './AgreementRow';
import { MobileField } from './MobileField';
import { SignInFrame } from './SignInFrame';

/**
 * The cap is reached at a height of 800; at 640 the space is 70.4.
 */
const TOP = Math.min(88, DeviceHeight * 0.11);

type LoginProps = FromAppContext<'appSpace'> & ScreenProps<'Login'>;

/** The first step of signing in: the mobile number. */
function LoginScreen({ appSpace, navigation }: LoginProps) {
  const [mobile, setMobile] = useState('');
  const [mobileError, setMobileError] = useState(false);
  const [checked, setChecked] = useState(false);
  const [errorText, setErrorText] = useState<string | null>(null);

  // Any edit withdraws the hint. The number is not judged again until the next submit.
  function changeMobile(digits: string) {
    setMobile(digits);
    setMobileError(false);
  }

  function toggle() {
    setChecked(!checked);
    setErrorText(null);
  }

  // The order decides which single complaint shows: first the form of the number, a 1 and ten more
  // digits, then the consent, then the accounts on this phone.
  function submit() {
    if (!/^1\d{10}$/.test(mobile)) return setMobileError(true);
    if (!checked) return setErrorText('先勾选并同意相关协议');
    if (appSpace.userSpace?.profile.mobile === mobile) return setErrorText('此账号已登陆');
    // An account that is signed in but in the background is switched to directly, without asking
    // for a code. Only a number that no account here has goes on to `VeriCode`.
    const signedIn = appSpace.backgroundUserSpaces.find(({ profile }) => profile.mobile === mobile);
    if (signedIn) return appSpace.switchUserSpace(signedIn.uid);
    navigation.navigate('VeriCode', { mobile });
  }

  return (
    <SignInFrame top={TOP} errorText={errorText} onErrorClose={() => setErrorText(null)} isErrorOpen>
      <SignInPicture />
      <MobileHint wrong={mobileError} />
      <MobileField mobile={mobile} onChange={changeMobile} onSubmit={submit} />
      <AgreementRow
        checked={checked}
        onToggle={toggle}
        onSubmit={submit}
        onOpen={(agreement) => navigation.navigate('Agreement', agreement)}
      />
      <MainButton title="登录/注册" style={styles.submit} onPress={submit} />
    </SignInFrame>
  );
}

/** White on white until there is something to say, so that nothing moves when it shows. */
function MobileHint({ wrong }: { wrong: boolean }) {
  // White text could still be read aloud by a screen reader, so the hint is also hidden from it
  // until it applies, and then becomes an alert.
  const color = wrong ? 'rgba(248,96,96,1)' : 'white';
  return (
    <View role={wrong ? 'alert' : undefined} aria-hidden={!wrong} style={styles.hint}>
      <Icon icon={IconNames.SIGH_MARK} size={16} color={color} />
      <BodyTextV2 color={color} style={styles.hintText}>
        请输入正确手机号
      </BodyTextV2>
    </View>
  );
}

export const Login = withAppContext(['appSpace'])(LoginScreen);

const styles = StyleSheet.create({
  hint: { flexDirection: 'row', alignItems: 'center', marginTop: 12 },
  hintText: { marginLeft: 6 },
  submit: { marginTop: 20 },
});

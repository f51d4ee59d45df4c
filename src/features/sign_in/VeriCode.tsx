import { useEffect, useRef, useState, type ComponentRef } from 'react';
import { StyleSheet } from 'react-native';

import { LoadingView } from '../../common/components/placeholders/LoadingView';
import { withAppContext, type FromAppContext } from '../../common/context/withAppContext';
import type { ScreenProps } from '../../navigation/routeTypes';
import { phone } from '../../platform/phone';
import { SignIn } from './SignIn';
import { SignInFrame } from './SignInFrame';
import { VeriCodeView } from './VeriCodeView';

type VeriCodeProps = FromAppContext<'appSpace'> & ScreenProps<'VeriCode'>;

/** The second step of signing in: the code from the SMS. */
function VeriCodeScreen({ appSpace, route }: VeriCodeProps) {
  const [loggingIn, setLoggingIn] = useState(false);
  const [errorText, setErrorText] = useState<string | null>(null);
  const codeView = useRef<ComponentRef<typeof VeriCodeView>>(null);
  const [attempt] = useState(() => new SignIn(appSpace));
  const [noticesRead, setNoticesRead] = useState(0);
  const mobile = String(route.params?.mobile);

  useEffect(() => () => attempt.abandon(), [attempt]);
  // In an effect, because a notice holds the focus until it is gone.
  useEffect(() => void (noticesRead && codeView.current?.focus()), [noticesRead]);

  async function signIn(code: string) {
    phone.keyboard.dismiss();
    setLoggingIn(true);
    const failure = await attempt.run(mobile, code);
    if (!failure) return; // the navigator of the new account is taking this screen's place
    setErrorText(failure);
    setLoggingIn(false);
    codeView.current?.clear();
  }

  function tryAgain() {
    setErrorText(null);
    setNoticesRead(noticesRead + 1);
  }

  return (
    <SignInFrame top={120} errorText={errorText} onErrorClose={tryAgain}>
      <VeriCodeView ref={codeView} mobile={mobile} onVeriCode={signIn} />
      {loggingIn && <LoadingView aria-label="登录中" style={styles.busy} />}
    </SignInFrame>
  );
}

export const VeriCode = withAppContext(['appSpace'])(VeriCodeScreen);

const styles = StyleSheet.create({ busy: { marginTop: 24 } });

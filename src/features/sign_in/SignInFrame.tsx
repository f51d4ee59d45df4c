import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { AutoHideKeyboard } from '../../common/components/phone/AutoHideKeyboard';
import { DeviceBackExit } from '../../common/components/phone/DeviceBackExit';
import { withAppContext, type FromAppContext } from '../../common/context/withAppContext';
import { FormScrollView } from '../../platform/views/FormScrollView';
import { CORNER, EndpointScreenTrigger } from '../endpoints/EndpointScreenTrigger';
import { Bg } from './Bg';
import { ErrorPrompt } from './ErrorPrompt';

interface SignInFrameProps extends FromAppContext<'appSpace'> {
  /** Where the content begins. */
  top: number;
  errorText: string | null;
  onErrorClose: () => void;
  /** People can mend it while the text still stands there. */
  isErrorOpen?: boolean;
  children: ReactNode;
}

/** What both steps of signing in look and behave like, around what they ask for. */
export const SignInFrame = AutoHideKeyboard(
  withAppContext(['appSpace'])(function SignInFrame({
    appSpace,
    top,
    errorText,
    onErrorClose,
    isErrorOpen,
    children,
  }: SignInFrameProps) {
    return (
      <View style={styles.screen}>
        <Bg />
        <FormScrollView style={styles.scroll} contentContainerStyle={[styles.content, { paddingTop: top }]}>
          {children}
        </FormScrollView>
        <ErrorPrompt text={errorText} onClose={onErrorClose} isOpen={isErrorOpen} />
        {!appSpace.userSpace && <DeviceBackExit />}
        <EndpointScreenTrigger />
      </View>
    );
  }),
);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  scroll: { marginBottom: CORNER },
  content: { paddingHorizontal: 28 },
});

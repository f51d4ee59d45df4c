/*
 * Asks for a code sent to the account's own number and then deletes the account. VeriCodeView
 * hands the code to cancelAccount, which calls deleteAccount and shows either an error prompt or
 * the final dialog. Only after that dialog does the user space exit, so the order of these steps
 * decides what the person gets to see.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Dialog } from '../../../common/components/dialogs/Dialog';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { BodyTextV2 } from '../../../common/components/text/typography';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { phone } from '../../../platform/phone';
import { FormScrollView } from '../../../platform/views/FormScrollView';
import { ErrorPrompt } from '../../sign_in/ErrorPrompt';
import { VeriCodeView } from '../../sign_in/VeriCodeView';
import { deleteAccount } from './deleteAccount';

type VeriCancelAccountProps = FromAppContext<'session' | 'userSpace' | 'userProfile'> & ScreenProps<'VeriCancelAccount'>;

/** Deletes the account on the server, once a code has shown that its owner asks for it. */
function VeriCancelAccount({ session, userSpace, userProfile }: VeriCancelAccountProps) {
  // Null means that no prompt is due. Closing the prompt sets it back, so the same error can be
  // shown again after another try.
  const [errorText, setErrorText] = useState<string | null>(null);
  const [isDeleting, setDeleting] = useState(false);
  const { mobile } = userProfile;

  // Steps run strictly in turn: delete, tell, then leave. A failure ends the chain after the
  // first, and the account stays signed in.
  async function cancelAccount(code: string) {
    phone.keyboard.dismiss();
    setDeleting(true);
    try {
      // Can take long, since deleteAccount tries again after failures that are not refusals. The
      // spinner stays for all of these tries.
      await deleteAccount(session, code);
    } catch (error) {
      console.error(error);
      // The same text stands for every failure, the network's included; the log has the actual
      // error. This return skips the dialog and the exit, but the finally block still runs.
      return setErrorText('注销失败，请确认验证码');
    } finally {
      // Reached on success and on failure alike, so the spinner is gone before the dialog opens.
      setDeleting(false);
    }
    // The next request of any store signs the account out, which must not take the good news away.
    await Dialog.alert({ title: '账号已注销', confirmText: '我知道了', outlives: 'account' });
    await userSpace.exit();
  }

  // A profile without a mobile number gets the warning but no code field, and so no way to start
  // the deletion.
  return (
    <View style={styles.screen}>
      <View style={styles.warning}>
        <Icon icon={IconNames.INFO} size={18} color="red" />
        <BodyTextV2 color="red" style={styles.text}>
          账号注销后不可恢复，请谨慎操作
        </BodyTextV2>
      </View>
      <FormScrollView contentContainerStyle={styles.content}>
        {mobile && (
          <VeriCodeView
            usage="cancel_account"
            titles={['为了确认您的身份', '需要验证手机号']}
            mobile={mobile}
            hideMobile
            onVeriCode={cancelAccount}
          />
        )}
        {isDeleting && <ActivityIndicator accessibilityLabel="注销中" color="#36C3BF" size="large" style={styles.busy} />}
      </FormScrollView>
      <ErrorPrompt text={errorText} onClose={() => setErrorText(null)} />
    </View>
  );
}

export default withAppContext(['session', 'userSpace', 'userProfile'])(VeriCancelAccount);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  warning: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 24,
    paddingVertical: 12,
    backgroundColor: '#FA6B6B1A',
  },
  text: { flexShrink: 1 },
  content: { padding: 24 },
  busy: { marginTop: 24 },
});

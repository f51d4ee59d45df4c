/*
 * Asks for consent in a dialog that fills the screen, with the notice scrolling between two fades.
 * Agreeing records the consent through the AgreementsManager and takes the dialog away. Refusing
 * exits the app and records nothing.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '../../common/components/controls/Button';
import { Title2Text, Title3Text } from '../../common/components/text/typography';
import { useTheme } from '../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../common/context/withAppContext';
import { phone } from '../../platform/phone';
import { PrivacyNotice } from './PrivacyNotice';
import { removePrivacyDialog } from './privacyOverlay';

/**
 * Both ends are white, the second with no opacity, so the text fades without a grey tint. The
 * gradient runs downwards: this order suits the top edge, and the bottom takes the pair reversed.
 */
const FADE = ['#FFFFFF', '#FFFFFF00'] as const;

export const PrivacyDialog = withAppContext(['appSpace'])(function PrivacyDialog({ appSpace }: FromAppContext<'appSpace'>) {
  const { colors, spacings } = useTheme();
  const line = { backgroundColor: colors.lineGray };

  // The manager sets the time of consent at once and saves it in the background, so the dialog
  // goes without waiting for storage, even if the save fails. The same call starts the pushes.
  function agree() {
    appSpace.agreementsManager.agree();
    removePrivacyDialog();
  }

  return (
    <View style={[styles.screen, { backgroundColor: colors.gray70 }]}>
      <View role="dialog" aria-modal aria-label="温馨提示" style={styles.card}>
        <Title2Text style={styles.title}>温馨提示</Title2Text>
        <View style={styles.notice}>
          <ScrollView contentContainerStyle={styles.noticeContent}>
            <PrivacyNotice />
          </ScrollView>
          <LinearGradient colors={FADE} style={[styles.fade, { top: 0 }]} />
          <LinearGradient colors={[FADE[1], FADE[0]]} style={[styles.fade, { bottom: 0 }]} />
        </View>
        <View style={[line, { height: spacings.thinLineWidth }]} />
        <View style={styles.buttons}>
          <Button style={styles.button} onPress={() => phone.appLife.exit()}>
            <Title3Text color="gray50">不同意</Title3Text>
          </Button>
          <View style={[line, { width: spacings.thinLineWidth }]} />
          <Button style={styles.button} onPress={agree}>
            <Title3Text color="main">同意</Title3Text>
          </Button>
        </View>
      </View>
    </View>
  );
});

/**
 * The fades lie over the scrolling text and take no touches, so a drag that begins on them still
 * scrolls. The padding of 16 keeps the first and last lines mostly clear of the fades, which are
 * 20 high.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  card: { width: '100%', maxWidth: 360, borderRadius: 20, overflow: 'hidden', backgroundColor: 'white' },
  title: { marginTop: 24, marginBottom: 4, textAlign: 'center' },
  notice: { height: 200, marginBottom: 8 },
  noticeContent: { paddingVertical: 16, paddingHorizontal: 24 },
  fade: { position: 'absolute', left: 0, right: 0, height: 20, pointerEvents: 'none' },
  buttons: { flexDirection: 'row' },
  button: { flex: 1, minHeight: 56 },
});

/*
 * Shows the current and the newer version with its notes, and offers three choices: open the
 * address, never mention this version again, or decide later. Each of them hides the dialog
 * through the same local state, and nothing here shows it again while it stays mounted. The parent
 * hands over a finished check, so no request for the version is made here.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '../../common/components/controls/Button';
import { DialogBackdrop } from '../../common/components/dialogs/DialogBackdrop';
import { BodyTextV2, HeadTextV2, Title1TextV2, Title3TextV2 } from '../../common/components/text/typography';
import { useTheme } from '../../common/components/theme';
import type { KVStore } from '../../ground/storage';
import { phone } from '../../platform/phone';
import { ModalLayer } from '../../platform/views/ModalLayer';
import { SKIPPED_VERSION, type VersionCheck } from './checkAppVersion';

/** Offers a newer version until the person has chosen. */
const NewVersionDialog = ({ check, kvStore }: { check: VersionCheck; kvStore: KVStore }) => {
  const [isVisible, setVisible] = useState(true);
  // Without a latest version all three are undefined: `go` and `skip` then merely close. The note
  // is shown only if it is a non-empty string, otherwise a stock sentence takes its place.
  const { version, note, url } = check.latestVersion ?? {};
  const close = () => setVisible(false);

  // Closes without waiting for the link to open. A failure is only logged, and the dialog does not
  // come back for it.
  function go() {
    if (url) phone.links.open(url).catch((error: unknown) => console.warn(`Cannot open ${url}`, error));
    close();
  }

  // Stores the version itself instead of a mere yes, so the refusal names the one that was
  // offered. Putting it off with `close` stores nothing.
  function skip() {
    if (version) kvStore.setItem(SKIPPED_VERSION, version).catch((error: unknown) => console.error(error));
    close();
  }

  return (
    <ModalLayer visible={isVisible} animationType="fade" onRequestClose={close}>
      <DialogBackdrop color="rgba(0,0,0,0.5)">
        <View accessibilityRole="alert" style={styles.card}>
          <Title1TextV2 accessibilityRole="header" style={styles.title}>
            发现新版本
          </Title1TextV2>
          <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
            <BodyTextV2 color="gray70">当前版本：{check.currentVersion.version}</BodyTextV2>
            <BodyTextV2 color="gray70">新版本：{version}</BodyTextV2>
            <Title3TextV2 style={styles.noteTitle}>更新内容：</Title3TextV2>
            <HeadTextV2>{(typeof note === 'string' && note) || '产品经理很懒，什么也没留下~~'}</HeadTextV2>
          </ScrollView>
          <Choice title="立即前往" color="main" onPress={go} />
          <Choice title="不再提醒" onPress={skip} />
          <Choice title="下次再说" onPress={close} />
        </View>
      </DialogBackdrop>
    </ModalLayer>
  );
};

/**
 * UpdateCheckDialog loads this module through a dynamic import and names no export, so the dialog
 * has to be the default one.
 */
export default NewVersionDialog;

/**
 * Without a `color` the title keeps the default of the text component, which sets the main choice
 * apart from the other two.
 */
function Choice({ title, color, onPress }: { title: string; color?: string; onPress: () => void }) {
  const { colors } = useTheme();
  return (
    <Button style={[styles.choice, { borderTopColor: colors.lineGray }]} onPress={onPress}>
      <Title3TextV2 color={color}>{title}</Title3TextV2>
    </Button>
  );
}

/**
 * The scroll area may shrink but not grow: a short note keeps the card small, and a long one
 * scrolls while the title and the choices stay in sight.
 */
const styles = StyleSheet.create({
  card: { width: '100%', maxWidth: 320, maxHeight: '100%', borderRadius: 20, backgroundColor: 'white', overflow: 'hidden' },
  title: { marginTop: 24, textAlign: 'center' },
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { paddingHorizontal: 24, paddingTop: 12, paddingBottom: 24 },
  noteTitle: { marginTop: 16, marginBottom: 4 },
  choice: { minHeight: 52, borderTopWidth: StyleSheet.hairlineWidth },
});

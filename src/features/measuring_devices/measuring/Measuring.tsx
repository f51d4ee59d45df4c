/*
 * Shows one measuring device at work, from connecting to the uploaded result. It creates a session
 * from the device, starts it on mount and leaves it on unmount; everything drawn comes from the
 * session's fields. A status word picks between hints, steps and the last uploaded result, while a
 * reading that is not decided yet opens a dialog over the screen. Pressing the button at the
 * bottom runs `start()` on the same session, so an earlier result can still be on show while the
 * next measurement runs.
 */
import { useEffect, useLayoutEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { withBleEnv, type BleEnvProps } from '../../../bluetooth';
import { BleEnvNotReadyState } from '../../../bluetooth/states';
import { MainButton } from '../../../common/components/controls/MainButton';
import { NoticeModal } from '../../../common/components/dialogs/NoticeModal';
import { IconDisc } from '../../../common/components/icons/IconDisc';
import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { HeadlineTextV2, HeadTextV2, Title2TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { phone } from '../../../platform/phone';
import { guides } from './guides';
import type { MeasuringDevice } from './MeasuringDevice';
import { ResultCard } from './ResultCard';
import { ResultDialog } from './ResultDialog';
import { CONNECTION_STATUS_TEXT, type ConnectionStatus } from './TPDeviceConnection';

const { init, connected, disconnected } = CONNECTION_STATUS_TEXT;

/** One device at work for as long as it shows. */
export const Measuring = withBleEnv(function Measuring({ device, ...env }: BleEnvProps & { device: MeasuringDevice }) {
  // The initializer makes one session for the whole life of this component. A changed `device`
  // prop would not replace it, so whoever renders this must give each device its own key.
  const { colors } = useTheme();
  const [session] = useState(() => device.onCreateConnect());
  // Start and leave are a pair: `leave()` stops the device and releases the readings still
  // undecided, so that they are sent without the dialog.
  useLayoutEffect(() => {
    session.start();
    return () => session.leave();
  }, [session]);
  // The countdown rests while the app is put away.
  useEffect(() => phone.appLife.onStateChange((state) => state === 'background' && void session.uploadResult()), [session]);

  // `latest` is set once an upload has succeeded, and `waiting` is the oldest reading neither
  // uploaded nor discarded. Both can be there at once, when somebody measures again after a first
  // result.
  const { name, connectStatus, latest_result: latest, modal_result: waiting, error_data: error } = session;
  // A saved result needs no Bluetooth, so it stays readable when the connection environment is
  // lost. A reading that still waits does not count as saved: its dialog goes with the rest of the
  // screen, and counts from the start when it is mounted again.
  const isSaved = latest && !waiting;
  if (env.inited && !env.onGuide && !env.ready && !isSaved) return <BleEnvNotReadyState {...env} headerText={name} />;

  // Devices switch themselves off once they have measured, and that is no failure.
  const status = connectStatus === disconnected && (latest || waiting) ? undefined : connectStatus;
  // An uploaded result offers another measurement, and a failed connection a retry. Otherwise this
  // is false and no button is drawn, as when a reading waits and the device has just switched
  // itself off: `status` is then undefined.
  const again = latest ? '再次检测' : status === disconnected && '重试';
  // Keyed by the reading's id, the dialog is mounted afresh for each one. If a second reading
  // replaces one at 4 seconds, it starts at 10 and not at 4. The error notice stays until it is
  // closed, since only `onClearErrData()` or the session itself empties `error_data`.
  return (
    <View style={[styles.screen, { backgroundColor: colors.lightGray }]}>
      <SafeScrollView contentContainerStyle={styles.content}>
        <HeadlineTextV2 accessibilityRole="header">{name}</HeadlineTextV2>
        <Status status={status} />
        {latest ? <ResultCard reading={latest} /> : <HowTo type={device.type} status={status} />}
      </SafeScrollView>
      {again && <MainButton title={again} style={styles.again} onPress={() => session.start()} />}
      <NoticeModal
        isVisible={error !== null}
        blankCloseDisabled
        footText="我知道了"
        componentStyle={styles.notice}
        onClose={() => session.onClearErrData()}
      >
        <View style={styles.error}>
          <Title2TextV2>检测失败</Title2TextV2>
          <HeadTextV2 style={styles.text}>{error?.errMsg}</HeadTextV2>
        </View>
      </NoticeModal>
      {waiting && <ResultDialog key={waiting.id} reading={waiting} session={session} />}
    </View>
  );
});

/** Keeps its place while there is nothing to say, so that a result below it does not move. */
function Status({ status }: { status?: ConnectionStatus }) {
  const { colors } = useTheme();
  // The no-break space gives the text a line's height when there is no status. A spinner stands
  // for `init`; other words get a dot, in the alert colour only for `disconnected`.
  return (
    <View style={styles.status} aria-live="polite">
      {status === init ? (
        <ActivityIndicator size="small" color={colors.gray50} />
      ) : (
        status && <View style={[styles.dot, { backgroundColor: status === disconnected ? colors.alert : colors.main }]} />
      )}
      <HeadTextV2 color="gray70">{status ?? '\u00a0'}</HeadTextV2>
    </View>
  );
}

/** Once the device is there, how to measure; before, how to get there. */
function HowTo({ type, status }: { type: string; status?: ConnectionStatus }) {
  // Each measuring device's `type` must have an entry in `guides`. Without one, taking the fields
  // apart throws while drawing.
  const { icon, hints, Picture, steps } = guides.get(type)!;
  // No status lands here too, and then the icon stands without words. The same happens for a
  // status that the guide has no hint for.
  if (status !== connected) {
    return (
      <View style={styles.hint}>
        <IconDisc icon={icon} size={120} iconSize={64} color="main" ground="white" />
        <Title2TextV2 color="gray70" style={styles.text}>
          {status && hints[status]}
        </Title2TextV2>
      </View>
    );
  }
  // The sentences serve as keys, so no two steps of one guide may be the same.
  return (
    <View style={styles.guide}>
      <Picture />
      <Title2TextV2 accessibilityRole="header">操作提示</Title2TextV2>
      {steps.map((step) => (
        <HeadTextV2 key={step} color="gray70">
          {step}
        </HeadTextV2>
      ))}
    </View>
  );
}

/**
 * `flexGrow` on both `content` and `hint` lets the hint fill the height that is left and centre
 * itself there, while a longer guide or result can still scroll.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flexGrow: 1, padding: 24, paddingTop: 8 },
  status: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 8, marginBottom: 24 },
  dot: { width: 10, height: 10, borderRadius: 5 },
  hint: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 24, paddingBottom: 48 },
  text: { textAlign: 'center' },
  guide: { gap: 8, padding: 20, borderRadius: 16, backgroundColor: 'white' },
  again: { margin: 24 },
  notice: { backgroundColor: 'white' },
  error: { alignItems: 'center', gap: 12, padding: 24 },
});

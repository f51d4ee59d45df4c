import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { MainButton } from '../../../common/components/controls/MainButton';
import { useTheme } from '../../../common/components/theme';
import { HeadTextV2, Title3TextV2 } from '../../../common/components/typography';
import { ModalLayer } from '../../../platform/views/ModalLayer';
import type { Reading } from './Reading';
import { ResultCard } from './ResultCard';
import type { TPDeviceConnection } from './TPDeviceConnection';

const COUNTDOWN = 10;

interface ResultDialogProps {
  reading: Reading;
  session: TPDeviceConnection;
}

/** Asks whether a new reading counts. Without an answer it is uploaded after a while. */
export const ResultDialog = observer(function ResultDialog({ reading, session }: ResultDialogProps) {
  const { colors } = useTheme();
  const isWaiting = reading.step === 'waiting';
  const countdown = useCountdown(isWaiting, () => void session.uploadResult());
  const hasFailed = reading.step === 'failed';
  return (
    <ModalLayer visible>
      <View style={[styles.layer, { backgroundColor: colors.gray70 }]}>
        <ScrollView style={styles.box} contentContainerStyle={styles.content}>
          <ResultCard reading={reading} />
          {reading.step === 'uploading' ? (
            <ActivityIndicator accessibilityLabel="请稍候" color={colors.main} style={styles.busy} />
          ) : (
            <View style={styles.buttons}>
              {hasFailed && (
                <HeadTextV2 color="alert" style={styles.failure}>
                  上传失败，请重试
                </HeadTextV2>
              )}
              <MainButton title={hasFailed ? '上传数据' : `上传数据 ${countdown}S`} onPress={() => void session.uploadResult()} />
              <Button style={styles.discard} onPress={() => void session.disposeResult()}>
                <Title3TextV2 color="gray70">作废数据</Title3TextV2>
              </Button>
            </View>
          )}
        </ScrollView>
      </View>
    </ModalLayer>
  );
});

/** Rests while it does not run. The end comes a second after 0. */
function useCountdown(isRunning: boolean, onEnd: () => void) {
  const [seconds, setSeconds] = useState(COUNTDOWN);
  useEffect(() => {
    if (!isRunning) return;
    const timer = setTimeout(() => (seconds > 0 ? setSeconds(seconds - 1) : onEnd()), 1000);
    return () => clearTimeout(timer);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- `onEnd` does the same in each drawing
  }, [isRunning, seconds]);
  return seconds;
}

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  box: { flexGrow: 0, alignSelf: 'stretch', borderRadius: 16, backgroundColor: 'white' },
  content: { paddingBottom: 12 },
  buttons: { marginTop: 12, paddingHorizontal: 20 },
  failure: { marginBottom: 8, textAlign: 'center' },
  discard: { minHeight: 48, marginTop: 4 },
  busy: { height: 112 },
});

/*
 * Puts a new reading before the person, who can upload it, discard it or let a countdown decide.
 * The reading's `step` drives what is drawn: the countdown runs in `waiting`, the buttons give way
 * to a spinner in `uploading`, and `failed` adds a message and a way to leave. The buttons call
 * the session, which moves the step on; as an observer the dialog then draws itself again. It
 * never closes itself after an upload or a discard: the session drops the reading, and the parent
 * stops rendering it.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { MainButton } from '../../../common/components/controls/MainButton';
import { DialogBackdrop } from '../../../common/components/dialogs/DialogBackdrop';
import { HeadTextV2, Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { closeScreen } from '../../../navigation/closeScreen';
import type { Navigation } from '../../../navigation/routeTypes';
import { ModalLayer } from '../../../platform/views/ModalLayer';
import type { Reading } from './Reading';
import { ResultCard } from './ResultCard';
import type { TPDeviceConnection } from './TPDeviceConnection';

const COUNTDOWN = 10;

interface ResultDialogProps {
  reading: Reading;
  session: TPDeviceConnection;
}

/**
 * Asks whether a new reading counts. Without an answer it is uploaded after a while. When that has failed people can leave
 * the screen, and it is sent later.
 */
export const ResultDialog = observer(function ResultDialog({ reading, session }: ResultDialogProps) {
  const { colors } = useTheme();
  const navigation = useNavigation<Navigation>();
  const { key } = useRoute();
  // Closing the screen unmounts the measuring view, whose session then releases this reading to
  // the queue that sends it in rounds. Nothing is discarded here.
  const leave = () => closeScreen(navigation, key);
  // Only `waiting` counts down. While the person is asked to confirm a discard the step is
  // `asking`, so no upload can start behind the question. After a failure nothing runs by itself
  // in this dialog.
  const isWaiting = reading.step === 'waiting';
  // Pressing the button and reaching the end take the same path. `uploadResult()` returns at once
  // when the reading is busy, so the two together cannot send it twice.
  const countdown = useCountdown(isWaiting, () => void session.uploadResult());
  const hasFailed = reading.step === 'failed';
  // A request to close is answered only after a failure. Before that the person has to choose, or
  // wait for the countdown.
  return (
    <ModalLayer visible onRequestClose={hasFailed ? leave : undefined}>
      <DialogBackdrop color={colors.gray70}>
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
              {hasFailed && (
                <Button style={styles.quiet} onPress={leave}>
                  <Title3TextV2 color="gray70">稍后上传</Title3TextV2>
                </Button>
              )}
              <Button style={styles.quiet} onPress={() => void session.disposeResult()}>
                <Title3TextV2 color="gray70">作废数据</Title3TextV2>
              </Button>
            </View>
          )}
        </ScrollView>
      </DialogBackdrop>
    </ModalLayer>
  );
});

/** Rests while it does not run. The end comes a second after 0. */
function useCountdown(isRunning: boolean, onEnd: () => void) {
  const [seconds, setSeconds] = useState(COUNTDOWN);
  // Each change of `seconds` sets one new timer, and the cleanup clears the old one. From 10 it
  // takes ten ticks to show 0 and one more second to call `onEnd`, 11 seconds in all. A pause
  // keeps the number but not the part of a second gone by: stopped at 7, it shows 7 for a full
  // second again. At 0 the number no longer changes, so `onEnd` runs once unless the countdown is
  // paused and resumed.
  useEffect(() => {
    if (!isRunning) return;
    const timer = setTimeout(() => (seconds > 0 ? setSeconds(seconds - 1) : onEnd()), 1000);
    return () => clearTimeout(timer);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- `onEnd` does the same in each drawing
  }, [isRunning, seconds]);
  return seconds;
}

const styles = StyleSheet.create({
  box: { flexGrow: 0, alignSelf: 'stretch', borderRadius: 16, backgroundColor: 'white' },
  content: { paddingBottom: 12 },
  buttons: { marginTop: 12, paddingHorizontal: 20 },
  failure: { marginBottom: 8, textAlign: 'center' },
  quiet: { minHeight: 48, marginTop: 4 },
  busy: { height: 112 },
});

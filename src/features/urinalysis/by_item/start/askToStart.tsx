/*
 * Asks in a sheet whether to start, and resolves to true only for a yes or for a person who has
 * ticked the question away. Question draws the tick and reports each change to askToStart, which
 * reads the last one after the sheet has been answered and stores it for later calls.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { Icon, IconNames } from '../../../../common/components/icons/Icon';
import { askChoice } from '../../../../common/components/sheets/askChoice';
import { BodyTextV2, Title3TextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import { sleep } from '../../../../ground/async';
import type { KVStore } from '../../../../ground/storage';
import { recall, remember } from '../../remembered';

const NO_MORE_KEY = 'nomore_confirm_urinalysis_choice';
/** The sheet is gone before the next thing comes up. */
const CLOSING_MS = 500;

interface Texts {
  device: string;
  item: string;
}

/** Asks whether to start the test, unless the person has had enough of the question. */
export async function askToStart(kvStore: KVStore, texts: Texts) {
  if (await recall(kvStore, NO_MORE_KEY)) return true;
  // Kept outside the sheet, because the state within Question cannot be read from here once the
  // answer is in.
  let isEnough = false;
  // The answer is the key of the pressed button, or undefined when there was none. A tick with
  // 'negative' still stores 1, so the next call returns true without a sheet; a tick without an
  // answer stores 0. The writing and the 500 ms run side by side, so the longer one sets the wait.
  const answer = await askChoice({
    title: '确定启动检测？',
    type: 'confirm',
    alertButtons: [
      { key: 'negative', text: '取消' },
      { key: 'positive', text: '启动' },
    ],
    children: <Question {...texts} onEnough={(ticked) => (isEnough = ticked)} />,
  });
  // A tick counts only with an answer: it lets the next tap use up a chip unasked.
  await Promise.all([remember(kvStore, NO_MORE_KEY, Number(isEnough && answer !== undefined)), sleep(CLOSING_MS)]);
  // Cancelling and leaving the sheet both give false.
  return answer === 'positive';
}

function Question({ device, item, onEnough }: Texts & { onEnough: (isEnough: boolean) => void }) {
  const { colors } = useTheme();
  const [isEnough, setEnough] = useState(false);

  // Both calls negate the value of the same render, so the drawn tick and the reported one agree.
  function tick() {
    onEnough(!isEnough);
    setEnough(!isEnough);
  }

  return (
    <>
      <View style={[styles.box, { backgroundColor: colors.lightGray }]}>
        <Row label="设备" text={device} />
        <Row label="项目" text={item} />
      </View>
      <Pressable role="checkbox" aria-checked={isEnough} style={styles.enough} onPress={tick}>
        <View
          style={[
            styles.tick,
            { borderColor: colors.gray30 },
            isEnough && { borderColor: colors.main, backgroundColor: colors.main },
          ]}
        >
          {isEnough && <Icon icon={IconNames.CHOSEN} size={12} color="white" />}
        </View>
        <BodyTextV2 color="gray70">以后不再显示</BodyTextV2>
      </Pressable>
    </>
  );
}

/**
 * The text takes the rest of the row and is cut to one line, so a long name cannot push the label
 * away.
 */
const Row = ({ label, text }: { label: string; text: string }) => (
  <View style={styles.row}>
    <BodyTextV2 color="gray50">{label}</BodyTextV2>
    <Title3TextV2 numberOfLines={1} style={styles.text}>
      {text}
    </Title3TextV2>
  </View>
);

const styles = StyleSheet.create({
  box: { gap: 12, padding: 16, borderRadius: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  text: { flex: 1, textAlign: 'right' },
  enough: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: 8, minHeight: 44, marginTop: 8 },
  tick: { alignItems: 'center', justifyContent: 'center', width: 20, height: 20, borderWidth: 1.5, borderRadius: 10 },
});

/*
 * Shows the automatic tests of a toilet: the switch, the person's own time with a way to delete
 * it, and the times that are taken. The switch is drawn from local state, which `toggle` changes
 * first and sets back if the person declines or the request fails. The times are worked out from
 * the device on each render instead, and `observer` draws the screen again when observable fields
 * read there change. Both changes to the device go through runUnderHud, which is given a toast for
 * the failure; the own time is set on the AutoTestConfig screen.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { SwitchButton } from '../../../common/components/controls/SwitchButton';
import { Dialog } from '../../../common/components/dialogs/Dialog';
import { Hud } from '../../../common/components/dialogs/Hud';
import { inToast, runUnderHud } from '../../../common/components/dialogs/runUnderHud';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { BodyTextV2, HeadlineTextV2, Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import type { ToiletScreenProps } from '../components/withToilet';
import { DeviceSettingRow } from '../shared/DeviceSettingRow';
import { ownTimeOn, showTestTime, takenRanges } from './testTimes';
import { withListedToilet } from './withListedToilet';

/** The toilet can test by itself, at the times that its people have set. */
function AutoTest({ device, navigation }: ToiletScreenProps<'AutoTest'>) {
  const { colors } = useTheme();
  const scrollProps = useHeaderScroll(navigation);
  // Shared by `toggle` and `removeOwnTime`, so the Hud below has to stay rendered for both.
  const hud = useRef<Hud>(null);
  // As it was when the screen opened: from then on the person decides, not a report that is on its way.
  const [enable, setEnable] = useState(device.isAutoTesting);
  // Not kept in state, so the card goes back to the invitation to set a time once the device no
  // longer has one.
  const ownTime = ownTimeOn(device);
  // Each range is the text of its tile and its React key too, so the list must not hold the same
  // one twice.
  const taken = takenRanges(device.autoTestTimes);

  async function toggle() {
    const next = !enable;
    // Moves the switch before the question and the request, so that it answers the press at once.
    // When a person switches off and then declines, `enable` goes from true to false, isSure is
    // false, and the last line brings it back to true.
    setEnable(next);
    // Only switching off is asked about; when `next` is true no dialog opens.
    const isSure = next || (await isConfirmed(`是否要关闭“${device.name}”的自动无扰检测`));
    // A declined question sends no request. What runUnderHud gives back decides whether the switch
    // may stay where it is.
    const isDone = isSure && (await runUnderHud(hud, () => device.setAutoTest(next), inToast('操作失败')));
    // `!next` is the value from before the press, also when the screen has been drawn again during
    // the waits.
    if (!isDone) setEnable(!next);
  }

  async function removeOwnTime() {
    // Asked first, because the time is deleted on the device and not just hidden here.
    if (!(await isConfirmed('确定删除自动检测吗？'))) return;
    // Nothing has to be set back after a failure, since the card reads the time from the device
    // and goes on showing it.
    await runUnderHud(hud, () => device.deleteAutoTestTime(), inToast('删除失败'));
  }

  return (
    <View style={[styles.screen, { backgroundColor: colors.lightGray }]}>
      <Hud ref={hud} />
      <SafeScrollView {...scrollProps} contentContainerStyle={styles.content}>
        <View style={[styles.card, styles.switch]}>
          <DeviceSettingRow title="自动无扰检测">
            <SwitchButton accessibilityLabel="自动无扰检测" value={enable} onValueChange={() => void toggle()} />
          </DeviceSettingRow>
        </View>
        <View style={styles.help}>
          <Icon icon={IconNames.QUESTION} size={16} color="gray50" style={styles.mark} />
          <BodyTextV2 color="gray70" style={styles.text}>
            在您有检测计划时，设置固定时间段马桶会智能识别并自动采集样本进行检测
          </BodyTextV2>
        </View>

        <View style={styles.card}>
          <View style={styles.line}>
            <Title3TextV2 style={styles.text}>我的自动检测时间</Title3TextV2>
            {ownTime && (
              <Button style={styles.remove} hitSlop={12} onPress={() => void removeOwnTime()}>
                <BodyTextV2 color="alert">删除</BodyTextV2>
              </Button>
            )}
          </View>
          <Button style={styles.time} onPress={() => navigation.navigate('AutoTestConfig', { deviceId: device.id })}>
            {ownTime ? (
              <HeadlineTextV2>{showTestTime(ownTime)}</HeadlineTextV2>
            ) : (
              <BodyTextV2 color="main">设置我的自动检测</BodyTextV2>
            )}
            <Icon icon={IconNames.AFTER} size={20} color="gray35" />
          </Button>
        </View>

        {taken.length > 0 && (
          <>
            <Title3TextV2 accessibilityRole="header" style={styles.heading}>
              已占用自动检测时间
            </Title3TextV2>
            <View style={styles.tiles}>
              {taken.map((range) => (
                <View key={range} style={styles.tile}>
                  <BodyTextV2 color="gray70" style={styles.range}>
                    {range}
                  </BodyTextV2>
                </View>
              ))}
            </View>
          </>
        )}
      </SafeScrollView>
    </View>
  );
}

/**
 * `observer` wraps AutoTest itself, because it tracks what is read while that component renders,
 * and the device is read there.
 */
export default withListedToilet(observer(AutoTest));

/**
 * Any answer but "confirm" counts as a no, so a dialog that ends in another way changes nothing.
 */
const isConfirmed = async (title: string) => (await Dialog.confirm({ title })) === 'confirm';

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { padding: 16, paddingBottom: 32 },
  card: { padding: 16, borderRadius: 16, backgroundColor: 'white' },
  switch: { paddingVertical: 0 },
  help: { flexDirection: 'row', gap: 6, marginTop: 12, marginBottom: 24, paddingHorizontal: 8 },
  mark: { marginTop: 2 },
  text: { flexShrink: 1 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 16 },
  remove: { paddingHorizontal: 4 },
  time: { flexDirection: 'row', justifyContent: 'space-between', gap: 8, minHeight: 56, marginTop: 4 },
  heading: { marginTop: 28, marginBottom: 12, marginHorizontal: 8 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tile: {
    width: '48.5%',
    alignItems: 'center',
    padding: 14,
    borderRadius: 12,
    backgroundColor: 'white',
  },
  range: { textAlign: 'center' },
});

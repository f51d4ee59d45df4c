/*
 * Lets the person pick a start time and a duration for a toilet's automatic test and hands both to
 * the device. The choice lives in local state, seeded from the person's existing time on that
 * toilet, and reaches the device only when the confirm button runs save. The wrapper at the export
 * supplies the device, so this form mounts only once the account's list has had one with the
 * requested id.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { MainButton } from '../../../common/components/controls/MainButton';
import { TimePicker } from '../../../common/components/dates/TimePicker';
import { Hud } from '../../../common/components/dialogs/Hud';
import { inToast } from '../../../common/components/dialogs/runUnderHud';
import { IconNames } from '../../../common/components/icons/Icon';
import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { BodyTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import type { RequestError } from '../../../ground/requests';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import { useSaving } from '../../../navigation/useSaving';
import type { ToiletScreenProps } from '../components/withToilet';
import { dayTimeOf, showDayTime, todayAt } from '../dayTime';
import { DeviceSettingRow, DeviceSettingRows } from '../shared/DeviceSettingRow';
import { ownTimeOn } from './testTimes';
import { withListedToilet } from './withListedToilet';

/** In minutes. */
const DURATIONS = [30, 60];
/**
 * Stands in when the person has no time on this toilet yet. The time is four digits, hours before
 * minutes, so '0800' shows as 08:00.
 */
const USUAL = { testing_time: '0800', duration: 30 };

function AutoTestConfig({ device, navigation, route }: ToiletScreenProps<'AutoTestConfig'>) {
  const { colors } = useTheme();
  const scrollProps = useHeaderScroll(navigation);
  // reasonFor is a const declared further down. Reading it here works because this line runs at
  // render, after the whole module has been evaluated.
  const { hud, save } = useSaving({ navigation, route }, inToast(reasonFor));
  // The initializer runs on the first render only, so a later change of the device's list does not
  // overwrite what the person is choosing.
  const [start] = useState(() => ownTimeOn(device) ?? USUAL);
  // The picker works with a Date and the device with digits: todayAt makes the one from the other,
  // and dayTimeOf turns it back for showing and saving.
  const [date, setDate] = useState(() => todayAt(start.testing_time));
  // A stored duration other than 30 or 60 leaves both choices unmarked, and is saved again unless
  // one of them is pressed.
  const [duration, setDuration] = useState(start.duration);
  const [showPicker, setShowPicker] = useState(false);

  return (
    <View style={[styles.screen, { backgroundColor: colors.lightGray }]}>
      <Hud ref={hud} />
      <SafeScrollView {...scrollProps} contentContainerStyle={styles.content}>
        <View style={styles.card}>
          <DeviceSettingRows>
            <DeviceSettingRow
              title="开始时间"
              value={showDayTime(dayTimeOf(date))}
              icon={IconNames.AFTER}
              onPress={() => setShowPicker(true)}
            />
            <DeviceSettingRow title="等待时间">
              <View role="radiogroup" style={styles.choices}>
                {DURATIONS.map((minutes) => (
                  <Choice key={minutes} minutes={minutes} isChosen={minutes === duration} onPress={setDuration} />
                ))}
              </View>
            </DeviceSettingRow>
          </DeviceSettingRows>
        </View>
        <MainButton title="确定" onPress={() => void save(() => device.setAutoTestTime(dayTimeOf(date), duration))} />
      </SafeScrollView>
      <TimePicker
        title="开始时间"
        visible={showPicker}
        value={date}
        onConfirm={(chosen) => {
          // Confirming the picker changes local state alone; nothing is sent yet.
          setDate(chosen);
          setShowPicker(false);
        }}
        onCancel={() => setShowPicker(false)}
      />
    </View>
  );
}

export default withListedToilet(AutoTestConfig);

/**
 * Status 409 means that the slot is taken. Any other error, also one without a status, gets the
 * general message.
 */
const reasonFor = (error: unknown) => ((error as RequestError).status === 409 ? '该时段已被占用' : '设置失败');

interface ChoiceProps {
  minutes: number;
  isChosen: boolean;
  onPress: (minutes: number) => void;
}

/**
 * Holds no state of its own: the parent compares each choice with the one duration, so pressing
 * one unmarks the other.
 */
function Choice({ minutes, isChosen, onPress }: ChoiceProps) {
  const { colors } = useTheme();
  return (
    <Pressable
      role="radio"
      aria-checked={isChosen}
      style={[styles.choice, { backgroundColor: isChosen ? colors.main : colors.lightGray }]}
      onPress={() => onPress(minutes)}
    >
      <BodyTextV2 color={isChosen ? 'white' : 'gray70'}>{minutes}分钟</BodyTextV2>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flexGrow: 1, justifyContent: 'space-between', gap: 32, padding: 16, paddingBottom: 32 },
  card: { paddingHorizontal: 16, borderRadius: 16, backgroundColor: 'white' },
  choices: { flexDirection: 'row', flexWrap: 'wrap', flexShrink: 1, justifyContent: 'flex-end', gap: 8 },
  choice: { alignItems: 'center', justifyContent: 'center', minHeight: 40, paddingHorizontal: 16, borderRadius: 20 },
});

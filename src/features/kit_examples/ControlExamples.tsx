/*
 * Shows tabs, segments, time controls, a phone field, switches, badges and buttons, with the
 * values they change held in local state. The tabs and the segments share one index, so a choice
 * in either moves both. The time scale and the range are separate here: changing the scale does
 * not alter the span shown. Buttons without a visible effect get empty handlers.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TimeScale } from '../../common/components/charts/timeScales';
import { MainButton } from '../../common/components/controls/MainButton';
import { More } from '../../common/components/controls/More';
import { PhoneInput } from '../../common/components/controls/PhoneInput';
import { SegmentedControl } from '../../common/components/controls/SegmentedControl';
import { SwitchButton } from '../../common/components/controls/SwitchButton';
import { TabsControl } from '../../common/components/controls/TabsControl';
import { TimeRangeControl } from '../../common/components/controls/TimeRangeControl';
import { TimeScaleControl } from '../../common/components/controls/TimeScaleControl';
import { NumberBadge } from '../../common/components/NumberBadge';
import { useTheme } from '../../common/components/theme';
import { clock } from '../../ground/clock';

/**
 * In seconds, to match the Unix times that `now` returns.
 */
const DAY = 24 * 60 * 60;
/**
 * A function, so that the state below starts from it once, while each render asks it afresh
 * whether a later week can be opened.
 */
const now = () => clock.dayjs().unix();
const TABS = ['血压', '血糖', '体重', '尿检', '运动', '睡眠'];

export function ControlExamples() {
  const { colors } = useTheme();
  const [tab, setTab] = useState(0);
  const [scale, setScale] = useState<TimeScale>('week');
  // Last moment of the week shown, in Unix seconds. The range starts six days earlier, and a press
  // moves it by seven, so neighbouring weeks share no day. At first end + DAY lies after now and
  // the right arrow is off; one step left puts the end seven days back and turns it on.
  const [end, setEnd] = useState(now);
  const [mobile, setMobile] = useState('');
  const [isOn, setIsOn] = useState(true);

  return (
    <View style={styles.list}>
      <TabsControl tabs={TABS} selectedIndex={tab} tintColor={colors.main} onIndexChange={setTab} />
      <SegmentedControl
        values={TABS.slice(0, 3)}
        selectedIndex={tab}
        tintColor={colors.main}
        containerStyle={styles.segments}
        onIndexChange={setTab}
      />
      <TimeScaleControl timeScales={['day', 'week', 'month']} timeScale={scale} tintColor={colors.main} onChange={setScale} />
      <TimeRangeControl
        range={[end - 6 * DAY, end]}
        canPressLeft
        canPressRight={end + DAY < now()}
        onPressLeft={() => setEnd(end - 7 * DAY)}
        onPressRight={() => setEnd(end + 7 * DAY)}
      />
      <PhoneInput mobile={mobile} onPhoneInput={setMobile} />
      <View style={styles.row}>
        <SwitchButton accessibilityLabel="开关" value={isOn} onValueChange={setIsOn} />
        <SwitchButton accessibilityLabel="停用的开关" disabled />
        <NumberBadge number={3} />
        <NumberBadge number={100} />
        <View style={[styles.dark, { backgroundColor: colors.dark }]}>
          <More onPress={() => {}} />
        </View>
      </View>
      <MainButton title="下一步" onPress={() => {}} />
      <View style={[styles.dark, { backgroundColor: colors.dark }]}>
        <MainButton dark disabled title="停用的按钮" onPress={() => {}} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { width: '100%', gap: 16 },
  segments: { width: 240 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  dark: { padding: 12 },
});

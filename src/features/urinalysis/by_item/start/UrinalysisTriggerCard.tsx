/*
 * Lets the person pick a toilet and a test item, and starts that test. The choice is kept as ids
 * in deviceManager, and the card looks up the objects on each render. A press goes to the one
 * ItemTrigger that useTrigger keeps; its step, guide and bleShow then decide whether the button
 * spins and which popup is up. Failures appear in an overlay, and a test on its way opens the
 * progress screen.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';

import { withBleEnv, type BleEnvProps } from '../../../../bluetooth';
import { BleMissingSheet, isBleMissing } from '../../../../bluetooth/states/BleMissingSheet';
import { Button } from '../../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../../common/components/icons/Icon';
import { BodyTextV2, Title2TextV2, Title3TextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import { tableOf } from '../../../../ground/tableOf';
import type { Navigation } from '../../../../navigation/routeTypes';
import { useLatest } from '../../../../platform/views/useLatest';
import { ToiletsGuard } from '../../../toilets/shared/ToiletsGuard';
import type { ToiletDevice } from '../../../toilets/ToiletDevice';
import type { UrineTestItem } from '../../../toilets/toiletRecords';
import { TestGuidePopup } from '../shared/TestGuidePopup';
import { askToStart } from './askToStart';
import { ItemTrigger } from './ItemTrigger';
import { showStartFailure } from './TestStartErrorModal';

interface TriggerCardProps extends FromAppContext<'session' | 'deviceManager' | 'healthDataManager'>, BleEnvProps {
  navigation: Navigation;
  /** A test runs already. */
  testing: boolean;
}

/** Starts the chosen test on the chosen toilet. */
function UrinalysisTriggerCard({ session, deviceManager, healthDataManager, navigation, testing, ...bleEnv }: TriggerCardProps) {
  const { devices, defaultTriggerDeviceId, defaultTriggerItemId } = deviceManager;
  const { height } = useWindowDimensions();
  // Either lookup can come up empty, when nothing is chosen yet or the id is not in the list. The
  // item is searched on this toilet alone, so an id that belongs to another toilet's items counts
  // as no choice.
  const device = devices.find(({ id }) => id === defaultTriggerDeviceId);
  const item = device?.testItems.find(({ id }) => id === defaultTriggerItemId);
  const trigger = useTrigger({ session, healthDataManager, navigation, isBleMissing: isBleMissing(bleEnv) });

  // A failed load is only logged, and the card goes on with the toilets deviceManager already has.
  useEffect(() => {
    deviceManager.fetchDevices().catch((error: unknown) => console.warn('Cannot load the toilets', error));
  }, [deviceManager]);
  // Keeps each choice, for the next start of the app.
  useEffect(() => () => void deviceManager.persist(), [deviceManager, defaultTriggerDeviceId, defaultTriggerItemId]);

  const choose = (device: ToiletDevice) =>
    navigation.navigate('ToiletUrinalysisTriggerSelect', {
      device,
      // An item without an id leaves the choice as it was. The result is handed back because the
      // sheet waits for it before it closes.
      onSelect: ({ id }: UrineTestItem) => id && deviceManager.selectDefaultTriggerItemId(id),
    });

  // The toilet can be starting without this trigger, so its own flag counts too. While the trigger
  // is still asking, nothing spins yet.
  const isStarting = trigger.step === 'requesting' || device?.isStarting === true;
  // Each condition has to hold, and an item without item_available_state counts as unavailable.
  // With the question open, the step is 'asking', so the button is faded but shows no spinner.
  const canStart = item?.item_available_state?.available === true && !testing && trigger.step === 'idle' && !isStarting;
  // The guide's button and a tap beside it both just close the guide. That settles the promise the
  // trigger waits on, so either way the start goes on.
  return (
    <View style={styles.card}>
      {device ? (
        <Selector device={device} item={item} onPress={() => choose(device)} />
      ) : (
        <ToiletsGuard>
          <NoToilet />
        </ToiletsGuard>
      )}
      <StartButton
        isStarting={isStarting}
        disabled={!canStart}
        onPress={() => device && item && void trigger.trigger(device, item)}
      />
      <BleMissingSheet {...bleEnv} isWanted={trigger.bleShow} height={height * 0.8} onClose={() => trigger.setBleShow(false)} />
      <TestGuidePopup
        isVisible={Boolean(trigger.guide)}
        isShowButton
        dataType="TEST_GUIDE"
        keyArr={trigger.guide?.modules}
        handleClosePop={() => trigger.guide?.close()}
      />
    </View>
  );
}

/**
 * The names listed here have to match those in TriggerCardProps, which declares what the context
 * hands in.
 */
export default withBleEnv(withAppContext(['session', 'deviceManager', 'healthDataManager'])(UrinalysisTriggerCard));

interface TriggerNeeds extends FromAppContext<'session' | 'healthDataManager'> {
  navigation: Navigation;
  isBleMissing: boolean;
}

/**
 * Builds the trigger once and ties it to the life of the card. Its callbacks keep the values of
 * the first render, so anything that changes later, such as the Bluetooth state, must be read
 * through a ref.
 */
function useTrigger({ session, healthDataManager, navigation, isBleMissing }: TriggerNeeds) {
  // It is asked for a while after the tap.
  const isMissingNow = useLatest(isBleMissing);
  // Takes away the latest failure notice; it stays undefined until a start has failed.
  const hideFailure = useRef<() => void>(undefined);
  const [trigger] = useState(
    () =>
      new ItemTrigger({
        session,
        // The question needs a text for the item, so a missing name becomes an empty one.
        confirm: (device, item) => askToStart(session.kvStore, { device: device.name, item: item.name ?? '' }),
        isBleMissing: () => isMissingNow.current,
        newestReportId: () => healthDataManager.getPannelModel('toilet_urinalysis_report')?.latestRecord?.id,
        showFailure: (failure) => (hideFailure.current = showStartFailure(failure)),
        // Who has gone elsewhere meanwhile stays there. Back here, the tips lead to the test for as long as it runs.
        openProgress: (test) => navigation.isFocused() && navigation.navigate('ToiletUrinalysisProgress', test),
      }),
  );
  // Leaving stops a start that is still at its questions, and takes the notice down, which lies
  // over every screen and would otherwise outlive the card. Mounting again clears the mark through
  // enter.
  useEffect(() => {
    const leave = trigger.enter();
    return () => {
      leave();
      hideFailure.current?.();
    };
  }, [trigger]);
  return trigger;
}

const NoToilet = () => (
  <View style={styles.noToilet}>
    <Icon icon={IconNames.NO_DEVICE} size={40} color="gray35" />
    <BodyTextV2 color="gray50">暂无可用检测设备</BodyTextV2>
  </View>
);

/**
 * The ground is the text colour with 14 as its alpha, which is 20 of 255 or about 8 percent.
 */
const stateColors = tableOf<[text: string, ground: string]>({
  normal: ['#36c3bf', '#36c3bf14'],
  alert: ['#FF6D6B', '#FF6D6B14'],
  warn: ['#FAC457', '#FAC45714'],
});
/**
 * Has the order of the table's pairs, text before ground, so that Selector can unpack either.
 */
const OTHER_STATE = ['rgba(26,31,43,0.35)', 'rgba(26,31,43,0.1)'] as const;

interface SelectorProps {
  device: ToiletDevice;
  item?: UrineTestItem;
  onPress: () => void;
}

/**
 * The dot in the second row has no colour. It takes up the same 8 points as the first, so that
 * both labels line up.
 */
function Selector({ device: { name, deviceUrineState }, item, onPress }: SelectorProps) {
  const { colors } = useTheme();
  const [ink, ground] = stateColors[deviceUrineState.state] ?? OTHER_STATE;
  return (
    <Button style={[styles.selector, { backgroundColor: colors.lightGray }]} onPress={onPress}>
      <View style={styles.row}>
        <View style={[styles.dot, { backgroundColor: ink }]} />
        <BodyTextV2 color="gray50">设备</BodyTextV2>
        <View style={styles.nameAndState}>
          <Title3TextV2>{name}</Title3TextV2>
          <BodyTextV2 color={ink} style={[styles.badge, { backgroundColor: ground }]}>
            {deviceUrineState.title}
          </BodyTextV2>
        </View>
        <Icon icon={IconNames.FORWARD} size={16} color="gray35" />
      </View>
      <View style={styles.row}>
        <View style={styles.dot} />
        <BodyTextV2 color="gray50">项目</BodyTextV2>
        <Title3TextV2 color={item ? 'gray' : 'gray50'} style={styles.name}>
          {item ? item.name : '请选择你的检测项目'}
        </Title3TextV2>
      </View>
    </Button>
  );
}

interface StartButtonProps {
  isStarting: boolean;
  disabled: boolean;
  onPress: () => void;
}

/**
 * The card disables the button during a start as well, so the spinner is always seen faded there.
 */
const StartButton = ({ isStarting, disabled, onPress }: StartButtonProps) => (
  <Button disabled={disabled} style={styles.start} onPress={onPress}>
    <LinearGradient colors={['#36c3bf', '#44c9b1']} start={[0, 0]} end={[1, 0]} style={[styles.ground, disabled && styles.faded]}>
      {isStarting ? <ActivityIndicator color="white" /> : <Icon icon={IconNames.START} size={22} color="white" />}
      <Title2TextV2 color="white">{isStarting ? '启动中' : '启动检测'}</Title2TextV2>
    </LinearGradient>
  </Button>
);

/**
 * nameAndState wraps, so a long name moves the badge to the next line. The badge hides its
 * overflow to keep the ground within the round corners.
 */
const styles = StyleSheet.create({
  card: { gap: 16, padding: 16, borderRadius: 20, backgroundColor: 'white' },
  noToilet: { alignItems: 'center', gap: 8, padding: 24 },
  selector: { alignItems: 'stretch', gap: 16, padding: 16, borderRadius: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  name: { flex: 1 },
  nameAndState: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 4,
  },
  badge: { paddingVertical: 2, paddingHorizontal: 8, overflow: 'hidden', borderRadius: 12 },
  start: { alignItems: 'stretch' },
  ground: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, minHeight: 56, borderRadius: 28 },
  faded: { opacity: 0.4 },
});

/*
 * Shows the chosen toilet, its kinds of chips and the button that starts a test. The screen
 * creates one `ChipTrigger` and enters it for as long as it is mounted; choices of chips and the
 * start go to the trigger, while a change of toilet goes to the `deviceManager`, from which the
 * trigger reads it. Missing Bluetooth, an unread choice and an empty list of toilets are handled
 * in this order before the full screen is drawn. `Chips` and `StartButton` observe the trigger
 * themselves.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useLayoutEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { withBleEnv, type BleEnvProps } from '../../../bluetooth';
import { BleEnvNotReadyState } from '../../../bluetooth/states';
import { isBleMissing } from '../../../bluetooth/states/BleMissingSheet';
import { Button } from '../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { EmptyScreen } from '../../../common/components/placeholders/EmptyScreen';
import { BodyTextV2, HeadTextV2, Title1TextV2, Title2TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { NoDevices } from '../../../common/img/scenes/NoDevices';
import { ToiletPicture } from '../../../common/img/scenes/ToiletPicture';
import { goBackFrom } from '../../../navigation/goBackFrom';
import { NavigationButton } from '../../../navigation/headerButtons';
import { movesFrom } from '../../../navigation/movesFrom';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import { pictureOf } from '../../toilets/models';
import { ToiletsGuard } from '../../toilets/shared/ToiletsGuard';
import type { ToiletDevice } from '../../toilets/ToiletDevice';
import { DeviceSelectModal } from '../by_item/choice/DeviceSelectModal';
import { ChipRow } from './ChipRow';
import { ChipTrigger } from './ChipTrigger';
import { StateBadge } from './StateBadge';

type Props = ScreenProps<'ToiletUrinalysisTrigger'> & FromAppContext<'deviceManager'> & BleEnvProps;

/** Starts a urinalysis with one kind of chip. */
function ToiletUrinalysisTrigger({ deviceManager, navigation, route, ...bleEnv }: Props) {
  const { colors } = useTheme();
  const scrollProps = useHeaderScroll(navigation);
  const [isPicking, setPicking] = useState(false);
  // The initializer runs once, so the trigger and its choice survive each new render.
  const [trigger] = useState(() => {
    // Bound to this screen's route key and handed to the result screen, which thereby gets a way
    // back that starts from here.
    const goHome = () => goBackFrom(navigation, route.key);
    return new ChipTrigger(deviceManager, (error) =>
      movesFrom(navigation, route.key).navigate('ToiletUrinalysisTriggerResult', { goHome, error }),
    );
  });
  // `enter` returns the function that ends the visit, and React calls it on unmount. A start that
  // answers later then opens no result.
  useEffect(() => trigger.enter(), [trigger]);
  const { selectedDevice: device } = trigger;
  // Without a toilet or without Bluetooth the screen shows a placeholder and no picker, so the
  // header must not offer one.
  const canPick = Boolean(device) && !isBleMissing(bleEnv);
  // A layout effect sets the header button before the screen is painted. It runs again when
  // `canPick` changes, since the button is built from that value.
  useLayoutEffect(
    () => navigation.setOptions({ headerRight: () => canPick && <SwapButton onPress={() => setPicking(true)} /> }),
    [navigation, canPick],
  );

  // Called for every closing of the picker. Without a device the earlier choice stays.
  function pick(device?: ToiletDevice) {
    setPicking(false);
    if (device) deviceManager.selectDefaultTriggerDeviceId(device.id);
  }

  // The early returns must stay below the hooks, because React needs the same hooks in the same
  // order on each render.
  if (isBleMissing(bleEnv)) return <BleEnvNotReadyState {...bleEnv} />;
  // Drawing waits for the remembered choice; otherwise the first toilet could show briefly and
  // then be replaced.
  if (!trigger.inited) return null;
  // The trigger falls back to the first toilet, so none here means that the list is empty. It may
  // also not have loaded yet, as `inited` does not wait for it.
  if (!device) {
    return (
      <ToiletsGuard>
        <EmptyScreen picture={<NoDevices />} text="暂无检测设备" />
      </ToiletsGuard>
    );
  }
  return (
    <SafeScrollView {...scrollProps} style={{ backgroundColor: colors.white }} contentContainerStyle={styles.content}>
      <ToiletPicture model={pictureOf(device.model)} width="100%" />
      <View style={styles.device}>
        <View style={styles.name}>
          <Title1TextV2>{device.name}</Title1TextV2>
          <StateBadge state={device.deviceUrineState} />
        </View>
        <Button accessibilityRole="link" style={styles.details} onPress={() => navigation.navigate('Device', { device })}>
          <BodyTextV2 color="gray70">设备详情</BodyTextV2>
          <Icon icon={IconNames.FORWARD} size={14} color="gray50" />
        </Button>
      </View>
      <Chips device={device} trigger={trigger} />
      <StartButton trigger={trigger} />
      <DeviceSelectModal warnedToo isVisible={isPicking} devices={deviceManager.devices} selectedId={device.id} onClose={pick} />
    </SafeScrollView>
  );
}

/**
 * `withAppContext` supplies the `deviceManager` and `withBleEnv` the Bluetooth props that
 * `isBleMissing` reads.
 */
export default withBleEnv(withAppContext(['deviceManager'])(ToiletUrinalysisTrigger));

const SwapButton = ({ onPress }: { onPress: () => void }) => (
  <NavigationButton right onPress={onPress}>
    <View style={styles.swap}>
      <Icon icon={IconNames.SWAP} size={16} />
      <BodyTextV2>换设备</BodyTextV2>
    </View>
  </NavigationButton>
);

interface TriggerProps {
  device: ToiletDevice;
  trigger: ChipTrigger;
}

/**
 * As an observer it draws again when the selected kind or the toilet's categories change, even if
 * the screen around it does not.
 */
const Chips = observer(function Chips({ device: { dipstickCategories: categories }, trigger }: TriggerProps) {
  if (!categories.length) {
    return (
      <View style={styles.noChips}>
        <Title2TextV2>暂无可用芯片</Title2TextV2>
        <HeadTextV2 color="gray70">请插入芯片盒后再试</HeadTextV2>
      </View>
    );
  }
  // Comparing by identity works because the selected category is found in this same toilet's list.
  // With nothing selected, no row matches undefined.
  return categories.map((category) => (
    <ChipRow
      key={category.id}
      category={category}
      isSelected={category === trigger.selectedDipstickCategory}
      onPress={() => trigger.selectDipstickCategory(category.id)}
    />
  ));
});

const StartButton = observer(function StartButton({ trigger }: Pick<TriggerProps, 'trigger'>) {
  const { colors } = useTheme();
  const { canStart, isStarting, startLabel } = trigger;
  // A running start also disables the button, which then shows the spinner beside its label.
  // `trigger` makes the same check for a tap that arrives before the new render.
  const isDisabled = !canStart || isStarting;
  return (
    <Button
      disabled={isDisabled}
      style={[styles.start, { backgroundColor: isDisabled ? colors.gray30 : colors.main }]}
      onPress={() => void trigger.trigger()}
    >
      {isStarting && <ActivityIndicator color="white" />}
      <Title2TextV2 color="white">{startLabel}</Title2TextV2>
    </Button>
  );
});

/**
 * `flexGrow` lets short content fill the screen, so that the automatic top margin of `start`
 * pushes the button to the bottom. Longer content scrolls, with the button after the chips.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: 12, padding: 16 },
  swap: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  device: { gap: 4, marginBottom: 8 },
  name: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  details: { flexDirection: 'row', alignSelf: 'flex-start', gap: 2, minHeight: 44 },
  noChips: { alignItems: 'center', gap: 8, padding: 24 },
  start: { flexDirection: 'row', gap: 8, minHeight: 52, marginTop: 'auto', borderRadius: 26 },
});

import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { SafeScrollView } from '../../../../common/components/lists/SafeScrollView';
import { BodyTextV2, HeadTextV2, Title2TextV2, Title3TextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import { closeScreen } from '../../../../navigation/closeScreen';
import type { Navigation, ScreenProps } from '../../../../navigation/routeTypes';
import { liveToilet, type ToiletDevice } from '../../../toilets/ToiletDevice';
import type { UrineTestItem } from '../../../toilets/toiletRecords';
import { NoChips } from '../pictures';
import { TestGuidePopup } from '../shared/TestGuidePopup';
import { DEVICE_CARD_TYPE, DeviceCard } from './DeviceCard';
import { DeviceSelectModal, sortDevices } from './DeviceSelectModal';
import { TestItemOptionCard } from './TestItemOptionCard';

type Select = (item: UrineTestItem) => unknown;

/** Where people choose what the next urinalysis tests for, and on which toilet. */
export default function ToiletUrinalysisTriggerSelect({ navigation, route }: ScreenProps<'ToiletUrinalysisTriggerSelect'>) {
  const device = liveToilet(route.params);
  const onSelect = route.params?.onSelect;
  // A link can open it, too, but then nobody waits for the choice.
  if (!device || typeof onSelect !== 'function') return null;

  const close = () => closeScreen(navigation, route.key);

  async function select(item: UrineTestItem) {
    try {
      await (onSelect as Select)(item);
      close();
    } catch (error) {
      console.warn('The choice of a test was not taken', error);
    }
  }

  return <Choice first={device} navigation={navigation} onSelect={select} onLeave={close} />;
}

type ChoiceProps = FromAppContext<'deviceManager'> & {
  first: ToiletDevice;
  navigation: Navigation;
  onSelect: (item: UrineTestItem) => Promise<void>;
  onLeave: () => void;
};

const Choice = withAppContext(['deviceManager'])(function Choice({
  deviceManager,
  first,
  navigation,
  onSelect,
  onLeave,
}: ChoiceProps) {
  const { colors } = useTheme();
  const { devices } = deviceManager;
  const [current, setCurrent] = useState(first);
  const [isPicking, setPicking] = useState(false);
  const [isGuideOpen, setGuideOpen] = useState(false);
  const { dipstickCategories: categories, testItems } = current;

  const isWithoutToilets = !devices.length;
  useEffect(() => {
    if (isWithoutToilets) onLeave();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- only the last toilet's going closes it
  }, [isWithoutToilets]);

  function pick(device?: ToiletDevice) {
    setPicking(false);
    if (!device) return;
    deviceManager.selectDefaultTriggerDeviceId(device.id);
    setCurrent(device);
  }

  const canRun = (item: UrineTestItem) => item.item_available_state?.available === true;
  const cards = (isAvailable: boolean) =>
    testItems
      .filter((item) => canRun(item) === isAvailable)
      .map((item, index) => (
        <TestItemOptionCard
          key={index}
          item={item}
          categories={categories}
          isAvailable={isAvailable}
          navigation={navigation}
          onPress={() => void onSelect(item)}
        />
      ));

  return (
    <SafeScrollView style={{ backgroundColor: colors.lightGray }} contentContainerStyle={styles.content}>
      <View style={styles.device}>
        <DeviceCard
          type={DEVICE_CARD_TYPE.SWITCH}
          device={current}
          disabled={devices.length < 2}
          onPress={() => setPicking(true)}
        />
      </View>
      {categories.every(({ urine_available_state: state }) => state?.available === false) ? (
        <View style={styles.empty}>
          <NoChips />
          <Title2TextV2 style={styles.text}>暂无芯片/芯片都已用尽</Title2TextV2>
          <HeadTextV2 color="gray70" style={styles.text}>
            插入芯片，立即开始尿检
          </HeadTextV2>
          <Button style={[styles.help, { borderColor: colors.main }]} onPress={() => setGuideOpen(true)}>
            <Title3TextV2 color="main">了解如何更换芯片</Title3TextV2>
          </Button>
        </View>
      ) : (
        <View style={styles.items}>
          {!testItems.length && <BodyTextV2 color="gray70">此设备暂无检测项目</BodyTextV2>}
          {cards(true)}
          {!testItems.every(canRun) && <BodyTextV2 color="gray70">当前无法检测</BodyTextV2>}
          {cards(false)}
        </View>
      )}
      <DeviceSelectModal isVisible={isPicking} devices={sortDevices(devices, current)} selectedId={current.id} onClose={pick} />
      <TestGuidePopup isVisible={isGuideOpen} dataType="CHIP_INSERT" handleClosePop={() => setGuideOpen(false)} />
    </SafeScrollView>
  );
});

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  device: { padding: 16 },
  items: {
    flexGrow: 1,
    gap: 12,
    padding: 16,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: 'white',
  },
  empty: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 32 },
  text: { textAlign: 'center' },
  help: { minHeight: 48, marginTop: 12, paddingHorizontal: 24, borderWidth: 1, borderRadius: 24 },
});

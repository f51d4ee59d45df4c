/*
 * Lets people pick one of the account's toilets in a row of tabs and shows that toilet's tests
 * below. The choice starts from the remembered device id, which is read asynchronously, and the
 * area stays empty until the read is done. ToiletArea builds its controller only once per mount,
 * so its key changes with the toilet and its parts to force a new one.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { More } from '../../../../common/components/controls/More';
import { BodyTextV2, Title3TextV2 } from '../../../../common/components/text/typography';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import { text } from '../../../../ground/readers';
import type { KVStore } from '../../../../ground/storage';
import type { Navigation } from '../../../../navigation/routeTypes';
import { ToiletsGuard } from '../../../toilets/shared/ToiletsGuard';
import type { ToiletDevice } from '../../../toilets/ToiletDevice';
import { recall } from '../../remembered';
import { LAST_USED_DEVICE_KEY } from '../startOnCard';
import { NoToilet, ToiletArea } from './ToiletArea';
import { HEIGHT } from './ToiletIllustration';
import { TopTabs } from './TopTabs';

type Props = FromAppContext<'session' | 'deviceManager' | 'healthTestManager'> & { checkBle: () => boolean };

/** The account's toilets, and what can be tested on the chosen one. */
export const TestDevicePanel = withAppContext(['session', 'deviceManager', 'healthTestManager'])(function TestDevicePanel({
  session,
  deviceManager: { devices, state },
  healthTestManager,
  checkBle,
}: Props) {
  const navigation = useNavigation<Navigation>();
  const [deviceId, setDeviceId] = useChosenDevice(session.kvStore);
  // An id that is null, or no longer among the devices, falls back to the first toilet: with A and
  // B in the list, a remembered C selects A. An empty list leaves this undefined, which leads to
  // NoToilet. While the id is still undefined the first tab is already marked, but no slider
  // shows.
  const chosen = devices.find(({ id }) => id === deviceId) ?? devices[0];

  return (
    <View style={styles.panel}>
      <View style={styles.heading}>
        <Title3TextV2 color="white">检测设备</Title3TextV2>
        <More onPress={() => navigation.navigate('Devices')} />
      </View>
      <TopTabs
        items={devices.map(({ id, name }) => ({ id, title: name }))}
        current={chosen?.id}
        onChange={setDeviceId}
        TitleComp={Chip}
        emptyTitle={state === 'loaded' ? '尚未添加马桶' : '我的马桶'}
        spacing={8}
        style={styles.toilets}
      />
      {/* Nobody should see another toilet first and reach for its slider. */}
      <View style={styles.area}>
        {deviceId === undefined ? null : chosen ? (
          <ToiletArea key={partsOf(chosen)} device={chosen} healthTestManager={healthTestManager} checkBle={checkBle} />
        ) : (
          <ToiletsGuard dark>
            <NoToilet />
          </ToiletsGuard>
        )}
      </View>
    </View>
  );
});

/** Begins with the toilet of the last test. Undefined until that is known, null when there is none. */
function useChosenDevice(kvStore: KVStore) {
  // Undefined and null must stay distinct: undefined keeps the area empty, while null lets the
  // first toilet be shown.
  const [deviceId, setDeviceId] = useState<string | null>();
  // The remembered id arrives later than the first render, so a tab pressed in the meantime wins:
  // the updater keeps an id that is already chosen and takes the remembered one only in its
  // absence.
  useEffect(() => {
    void recall(kvStore, LAST_USED_DEVICE_KEY).then((id) => setDeviceId((chosen) => chosen ?? text(id) ?? null));
  }, [kvStore]);
  return [deviceId, setDeviceId] as const;
}

/** A toilet that has just been added tells only after a while what it consists of. */
const partsOf = ({ id, slots, ecgModule }: ToiletDevice) => [id, slots.length, Boolean(ecgModule)].join();

const Chip = ({ selected, children }: { selected: boolean; children: ReactNode }) => (
  <BodyTextV2 color={selected ? 'white' : 'white30'} numberOfLines={1} style={[styles.chip, selected && styles.selected]}>
    {children}
  </BodyTextV2>
);

const styles = StyleSheet.create({
  panel: { paddingHorizontal: 16, paddingBottom: 16 },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
  toilets: { flexGrow: 0, marginBottom: 12 },
  chip: { paddingVertical: 6, paddingHorizontal: 14, borderRadius: 20 },
  selected: { backgroundColor: 'black' },
  area: { height: HEIGHT },
});

import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { DeviceHeight } from '../../../common/components/edges/deviceSize';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { Session } from '../../../ground/session';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useGuide } from '../../guides/shared/useGuide';
import { InsightsGuard } from '../shared/InsightsGuard';
import { RING_CONTAINER_SIZE } from '../sizes';
import { SHOW_RING_KEY } from '../SpectrumChoice';
import { SpectrumLight } from '../SpectrumLight';
import { SpectrumUpdates } from '../SpectrumUpdates';
import { SpectrumView } from '../SpectrumView';
import { usePositionMonitor } from '../usePositionMonitor';

const LAYOUT_STEP = (DeviceHeight - RING_CONTAINER_SIZE) / 13;
const BELOW_HEADER = 44 + LAYOUT_STEP - 8;

const stores = ['session', 'appSpace', 'headLineManager', 'userGuideManager', 'healthDataManager'] as const;

type Props = ScreenProps<'HealthLine'> & FromAppContext<(typeof stores)[number]>;

/** All that is known about the person, as a spectrum of light or as lists. */
const HealthLine = withAppContext(stores)(function HealthLine({
  session,
  appSpace,
  headLineManager,
  userGuideManager,
  healthDataManager,
  navigation,
}: Props) {
  const { colors } = useTheme();
  const { top } = useSafeAreaInsets();
  const showRing = useStoredMode(session);
  const [isBuilt, setIsBuilt] = useState(false);
  const noteBuilt = useCallback(() => setIsBuilt(true), []);
  const updates = usePositionMonitor(() => new SpectrumUpdates({ session, headLineManager }));

  useEffect(() => {
    const reports = isBuilt && healthDataManager.getPannelModel('toilet_urinalysis_report');
    return reports ? updates.followReports(reports) : undefined;
  }, [isBuilt, healthDataManager, updates]);

  const isOnNewTabs = Boolean(appSpace.experimentsSettings.getValue('enableNewTabs'));
  const isGuideWanted = isBuilt && !userGuideManager.spectrumClicked && !isOnNewTabs;
  useGuide(navigation, isGuideWanted, { nextPage: 'AppTab#HealthLine', category: 'spectrum' });

  return (
    <InsightsGuard isWaiting={showRing === undefined}>
      <View style={[styles.page, { paddingTop: top + BELOW_HEADER, backgroundColor: colors.dark }]}>
        <SpectrumLight />
        <SpectrumView
          navigation={navigation}
          data={headLineManager.spectrumData}
          statisticData={headLineManager.spectrumDataStatistic}
          channel="all"
          showRing={showRing!}
          layoutStep={LAYOUT_STEP}
          load={noteBuilt}
        />
      </View>
    </InsightsGuard>
  );
});

/** Whether the person looked at rings or at lists the last time. Nothing while that is being read. */
function useStoredMode({ kvStore }: Session) {
  const [showRing, setShowRing] = useState<boolean>();
  useEffect(() => {
    kvStore.getItem<unknown>(SHOW_RING_KEY, 1).then(
      (stored) => setShowRing(stored !== 0),
      () => setShowRing(true),
    );
  }, [kvStore]);
  return showRing;
}

export default HealthLine;

const styles = StyleSheet.create({ page: { flex: 1, overflow: 'hidden' } });

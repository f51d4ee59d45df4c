import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { withBleEnv, type BleEnvProps } from '../../../../bluetooth';
import { BleMissingSheet, isBleMissing } from '../../../../bluetooth/states/BleMissingSheet';
import { LoadFailedView } from '../../../../common/components/LoadFailedView';
import { LoadingView } from '../../../../common/components/LoadingView';
import { useTheme } from '../../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import { RecentReportsCarousel } from '../../results/shared/RecentReportsCarousel';
import { TestDevicePanel } from '../components/TestDevicePanel';

/** The newest reports, and the toilets on which the next test can be started. */
function HealthTest({ healthDataManager, ...bleEnv }: FromAppContext<'healthDataManager'> & BleEnvProps) {
  const { colors } = useTheme();
  const [isBleWanted, setIsBleWanted] = useState(false);
  const [haveReportsFailed, setHaveReportsFailed] = useState(false);
  const { status, loadError, loadForReady } = healthDataManager;
  const isMissingNow = useRef(false);
  isMissingNow.current = isBleMissing(bleEnv);

  /** Cards may ask a while after they were drawn. */
  function checkBle() {
    if (isMissingNow.current) setIsBleWanted(true);
    return !isMissingNow.current;
  }

  function retry() {
    setHaveReportsFailed(false);
    void loadForReady();
  }

  if (loadError || haveReportsFailed) return <LoadFailedView mode="dark" onRetry={retry} />;
  if (status === 'init' || status === 'loading') return <LoadingView bgColor="dark" />;

  return (
    <View style={[styles.screen, { backgroundColor: colors.dark }]}>
      <BleMissingSheet {...bleEnv} isWanted={isBleWanted} onClose={() => setIsBleWanted(false)} />
      <RecentReportsCarousel onError={() => setHaveReportsFailed(true)} />
      <TestDevicePanel checkBle={checkBle} />
    </View>
  );
}

export default withBleEnv(withAppContext(['healthDataManager'])(HealthTest));

const styles = StyleSheet.create({ screen: { flex: 1 } });

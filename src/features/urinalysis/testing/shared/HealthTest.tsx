import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { withBleEnv, type BleEnvProps } from '../../../../bluetooth';
import { BleMissingSheet, isBleMissing } from '../../../../bluetooth/states/BleMissingSheet';
import { LoadGuard } from '../../../../common/components/placeholders/LoadGuard';
import { useTheme } from '../../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import { RecentReportsCarousel } from '../../results/shared/RecentReportsCarousel';
import { FailedTestHint } from '../components/FailedTestHint';
import { TestDevicePanel } from '../components/TestDevicePanel';

/** The newest reports, and the toilets on which the next test can be started. */
function HealthTest({ healthDataManager, ...bleEnv }: FromAppContext<'healthDataManager'> & BleEnvProps) {
  const { colors } = useTheme();
  const [isBleWanted, setIsBleWanted] = useState(false);
  const [haveReportsFailed, setHaveReportsFailed] = useState(false);
  const { loadForReady } = healthDataManager;
  const state = haveReportsFailed ? 'failed' : healthDataManager.state;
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

  if (state !== 'loaded') return <LoadGuard dark state={state} onRetry={retry} />;
  return (
    <View style={[styles.screen, { backgroundColor: colors.dark }]}>
      <BleMissingSheet {...bleEnv} isWanted={isBleWanted} onClose={() => setIsBleWanted(false)} />
      <RecentReportsCarousel onError={() => setHaveReportsFailed(true)} />
      <FailedTestHint />
      <TestDevicePanel checkBle={checkBle} />
    </View>
  );
}

export default withBleEnv(withAppContext(['healthDataManager'])(HealthTest));

const styles = StyleSheet.create({ screen: { flex: 1 } });

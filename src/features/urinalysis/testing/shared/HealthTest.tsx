import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { LoadFailedView } from '../../../../common/components/LoadFailedView';
import { LoadingView } from '../../../../common/components/LoadingView';
import { SlidableModal } from '../../../../common/components/sheets/SlidableModal';
import { useTheme } from '../../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import { withBleEnv, type BleEnvProps } from '../../../devices/bluetooth';
import { BleEnvNotReadyState } from '../../../devices/bluetooth/states';
import { RecentReportsCarousel } from '../../results/shared/RecentReportsCarousel';
import { TestDevicePanel } from '../components/TestDevicePanel';

/** The newest reports, and the toilets on which the next test can be started. */
function HealthTest({ healthDataManager, ...bleEnv }: FromAppContext<'healthDataManager'> & BleEnvProps) {
  const { colors } = useTheme();
  const [isBleWanted, setIsBleWanted] = useState(false);
  const [haveReportsFailed, setHaveReportsFailed] = useState(false);
  const { status, loadError, loadForReady } = healthDataManager;
  const isBleMissing = bleEnv.inited && !bleEnv.ready;
  const isMissingNow = useRef(isBleMissing);
  isMissingNow.current = isBleMissing;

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
      <SlidableModal
        visible={isBleWanted && isBleMissing}
        blankCloseDisabled
        onClose={() => setIsBleWanted(false)}
        style={{ backgroundColor: colors.lightGray }}
      >
        <View style={styles.missing}>
          <BleEnvNotReadyState {...bleEnv} />
        </View>
      </SlidableModal>
      <RecentReportsCarousel onError={() => setHaveReportsFailed(true)} />
      <TestDevicePanel checkBle={checkBle} />
    </View>
  );
}

export default withBleEnv(withAppContext(['healthDataManager'])(HealthTest));

const styles = StyleSheet.create({ screen: { flex: 1 }, missing: { height: 420 } });

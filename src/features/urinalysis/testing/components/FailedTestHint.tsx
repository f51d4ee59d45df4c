import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import type { Navigation } from '../../../../navigation/routeTypes';
import { NoResultHintBar } from '../../results/records/NoResultHintBar';
import { recentFailure } from '../../results/shared/recentFailure';
import { TEST_ENDED } from '../HealthTestManager';

type Props = FromAppContext<'session' | 'deviceManager' | 'healthTestManager' | 'healthDataManager'>;

/** Tells those who wait for a report that the last test brings none. */
export const FailedTestHint = withAppContext(['session', 'deviceManager', 'healthTestManager', 'healthDataManager'])(
  function FailedTestHint({ session, deviceManager, healthTestManager, healthDataManager }: Props) {
    const navigation = useNavigation<Navigation>();
    // Only the toilet knows how a test has ended, and would be asked up to half a minute later.
    useEffect(
      () =>
        session.eventStream?.on(TEST_ENDED, () => {
          deviceManager.fetchDevices().catch((error: unknown) => console.warn('How the test has ended is not known yet', error));
        }),
      [session, deviceManager],
    );

    const failure = recentFailure(deviceManager);
    const report = healthDataManager.getPannelModel('toilet_urinalysis_report')?.latestRecord;
    const isOutdated = healthTestManager.tests.length > 0 || (report && report.at / 1000 > (failure?.time ?? 0));
    if (!failure || isOutdated) return null;
    return (
      <View style={styles.card}>
        <NoResultHintBar text="检测失败" onPress={() => navigation.navigate('ToiletUrinalysisErrorHint')} />
      </View>
    );
  },
);

const styles = StyleSheet.create({ card: { marginHorizontal: 16, marginBottom: 12, borderRadius: 8, overflow: 'hidden' } });

import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { SafeScrollView } from '../../../../common/components/lists/SafeScrollView';
import { DeviceBackExit } from '../../../../common/components/phone/DeviceBackExit';
import { LoadFailedView } from '../../../../common/components/placeholders/LoadFailedView';
import { useTheme } from '../../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import { ensureManager } from '../../../../health_data/ensureManager';
import { HEADER_HEIGHT } from '../../../../navigation/headerHeight';
import { OpenLink } from '../../../../navigation/links/OpenLink';
import type { ScreenProps } from '../../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../../navigation/useHeaderScroll';
import UrinalysisTriggerCard from '../start/UrinalysisTriggerCard';
import { isTesting, urineReportOf } from '../urineReport';
import { HomeGround } from './HomeGround';
import { NewestReports } from './NewestReports';
import { RecentTestReportsCard } from './RecentTestReportsCard';
import { UrineProgressTips } from './UrineProgressTips';
import { YearEndActivityPopup } from './YearEndActivityPopup';

type Props = ScreenProps<'ToiletUrinalysisHome'> & FromAppContext<'healthDataManager' | 'channels' | 'session'>;

/** The newest reports, the test that runs, and the start of the next one. */
function ToiletUrinalysisHome({ healthDataManager, channels, session, navigation }: Props) {
  const { colors } = useTheme();
  const scrollProps = useHeaderScroll(navigation);
  const [reports] = useState(() => new NewestReports(healthDataManager.getPannelModel('toilet_urinalysis_report')!.dataAdapter));
  useEffect(() => reports.start(), [reports]);
  useFocusEffect(useCallback(() => reports.tryAgain(), [reports]));

  return (
    <View style={[styles.screen, { backgroundColor: colors.lightGray }]}>
      {reports.error ? (
        <LoadFailedView onRetry={() => void reports.load()} />
      ) : (
        <>
          <OpenLink forUser={session.uid} navigation={navigation} />
          {!navigation.canGoBack() && <DeviceBackExit />}
        </>
      )}
      {/* A test can be on its way, and its progress opens from here. */}
      <View style={[styles.screen, reports.error && styles.hidden]}>
        <SafeScrollView {...scrollProps} contentContainerStyle={styles.content}>
          {reports.recent.length > 0 && <HomeGround />}
          <UrineProgressTips />
          <RecentTestReportsCard report={reports.recent} navigation={navigation} />
          <View style={styles.trigger}>
            <UrinalysisTriggerCard navigation={navigation} testing={isTesting(urineReportOf(channels))} />
          </View>
        </SafeScrollView>
        <YearEndActivityPopup />
      </View>
    </View>
  );
}

export default ensureManager(withAppContext(['healthDataManager', 'channels', 'session'])(ToiletUrinalysisHome));

const styles = StyleSheet.create({
  screen: { flex: 1 },
  hidden: { display: 'none' },
  content: { flexGrow: 1, gap: 16, paddingTop: HEADER_HEIGHT + 8, paddingBottom: 24 },
  trigger: { marginHorizontal: 16 },
});

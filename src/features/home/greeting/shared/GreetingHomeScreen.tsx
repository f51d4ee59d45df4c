/*
 * Puts the home page together and decides whether it shows, waits or offers a retry. The screen
 * owns one SkyMotion and one DayGreeting for as long as it is mounted: the greeting follows the
 * clock and tells the sky to rise or to stand still. Two managers supply the data, and their
 * states are merged into the single state that LoadGuard takes. Old spectrum data is good enough
 * to show the page, even when loading it again has failed.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { LoadGuard } from '../../../../common/components/placeholders/LoadGuard';
import { BodyTextV2, HeadlineTextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import type { Navigation } from '../../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../../navigation/useHeaderScroll';
import { SpectrumUpdates } from '../../../spectrum/SpectrumUpdates';
import { usePositionMonitor } from '../../../spectrum/usePositionMonitor';
import { useBindingOffer } from '../../components/useBindingOffer';
import { DayGreeting } from '../DayGreeting';
import { HomeJourneySwiper } from '../HomeJourneySwiper';
import { Sky, SkyMotion } from '../Sky';
import { TodayReportPanel } from '../TodayReportPanel';

const stores = ['session', 'headLineManager', 'healthDataManager', 'talvenuManager'] as const;

type Props = { navigation: Navigation } & FromAppContext<(typeof stores)[number]>;

/** An older home: a greeting for the hour or the mood, what there is to do, and how today's test went. */
const GreetingHomeScreen = withAppContext(stores)(function GreetingHomeScreen({
  navigation,
  session,
  headLineManager,
  healthDataManager,
  talvenuManager,
}: Props) {
  const { colors } = useTheme();
  const scrollProps = useHeaderScroll(navigation);
  const updates = usePositionMonitor(() => new SpectrumUpdates({ session, headLineManager }));
  // The initialiser form creates the object once; a new one in each render would lose the running
  // motion.
  const [sky] = useState(() => new SkyMotion());
  // The callback first runs when the greeting starts, so the sky gets its place on mount: the
  // light glides up on the first look of a day, and otherwise stands risen at once.
  const [greeting] = useState(() => new DayGreeting(talvenuManager, (isNewDay) => (isNewDay ? sky.rise() : sky.stand())));
  useBindingOffer(navigation, session);

  // What start returns becomes the cleanup, which ends the timer and the app state listener on
  // unmount.
  useEffect(() => greeting.start(), [greeting]);
  const reports = healthDataManager.getPannelModel('toilet_urinalysis_report');
  // Does nothing while the model is missing, and runs again once it is there.
  useEffect(() => (reports ? updates.followReports(reports) : undefined), [reports, updates]);

  const { spectrumData } = headLineManager;
  const lacksData = healthDataManager.state === 'failed';
  // A running manager counts even with no entries yet, so an empty spectrum does not block the
  // page.
  const hasSpectrum = headLineManager.state === 'running' || Object.keys(spectrumData).length > 0;
  const lacksSpectrum = headLineManager.state === 'failed' && !hasSpectrum;
  // Failure is checked before this. With loaded health data and a failed headline manager that
  // still holds one entry, lacksSpectrum is false and the page shows.
  const isThere = healthDataManager.state === 'loaded' && hasSpectrum;
  const temperature = spectrumData.env_data?.find(({ id }) => id === 'temp');

  // Only the part that failed is loaded again.
  function retry() {
    if (lacksData) void healthDataManager.loadForReady();
    if (lacksSpectrum) void headLineManager.start();
  }

  // The drift is not awaited, so the sky moves while the next screen opens.
  function askForMood() {
    navigation.navigate('TalvenuGuide');
    void sky.drift();
  }

  return (
    <LoadGuard dark state={lacksData || lacksSpectrum ? 'failed' : isThere ? 'loaded' : 'loading'} onRetry={retry}>
      <ScrollView {...scrollProps} style={{ backgroundColor: colors.dark }} contentContainerStyle={styles.page}>
        <View style={styles.greeting}>
          <Sky motion={sky} isDay={greeting.isDay} onPress={askForMood} />
          <View style={styles.texts}>
            <BodyTextV2 color="white30">
              {greeting.date}
              {temperature?.value ? `\u2003${temperature.value}${temperature.unit ?? ''}` : ''}
            </BodyTextV2>
            <HeadlineTextV2 color="white" accessibilityRole="header">{`Hi，${greeting.hello}`}</HeadlineTextV2>
          </View>
        </View>
        <HomeJourneySwiper />
        <TodayReportPanel />
      </ScrollView>
    </LoadGuard>
  );
});

export default GreetingHomeScreen;

const styles = StyleSheet.create({
  page: { paddingTop: 33, paddingHorizontal: 16, paddingBottom: 24 },
  greeting: { justifyContent: 'center', minHeight: 116, overflow: 'hidden' },
  // Long greetings reach into the clouds.
  texts: { gap: 4, pointerEvents: 'none' },
});

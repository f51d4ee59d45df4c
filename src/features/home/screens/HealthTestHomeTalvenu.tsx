/*
 * Puts the home tab together: it makes the suggestions and the position monitor once, starts their
 * loading, and hands the suggestions to the panels. `InsightsGuard` is told to wait for as long as
 * the monitor is loading.
 */
import { reaction } from 'mobx';
import { useEffect, useState } from 'react';

import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import { PositionMonitor } from '../../spectrum/PositionMonitor';
import { InsightsGuard } from '../../spectrum/shared/InsightsGuard';
import { usePositionMonitor } from '../../spectrum/usePositionMonitor';
import { HomePanels } from '../components/HomePanels';
import { useBindingOffer } from '../components/useBindingOffer';
import { HomeSuggestions } from '../suggestions/HomeSuggestions';

const stores = [
  'appSpace',
  'session',
  'channels',
  'userProfile',
  'journeyManager',
  'headLineManager',
  'healthDataManager',
] as const;

type Props = ScreenProps<'AppTab#HealthTestHomeTalvenu'> & FromAppContext<(typeof stores)[number]>;

/** How the person is today, and what there is to do. */
const HealthTestHomeTalvenu = withAppContext(stores)(function HealthTestHomeTalvenu({
  navigation,
  appSpace,
  session,
  channels,
  userProfile,
  journeyManager,
  headLineManager,
  healthDataManager,
}: Props) {
  const scrollProps = useHeaderScroll(navigation);
  const surroundings = usePositionMonitor(() => new PositionMonitor({ session, headLineManager }));
  // The initializer runs on the first render only, so banners and rank survive later renders, and
  // later `themeSettings` objects are not picked up.
  const [suggestions] = useState(
    () => new HomeSuggestions({ session, channels, userProfile, journeyManager }, appSpace.themeSettings),
  );

  // Neither call is awaited. Both catch their own failures, so a failed banner request does not
  // stop the rank from being restored.
  useEffect(() => {
    void suggestions.loadBanners();
    void suggestions.restoreRank();
  }, [suggestions]);
  // What the person follows opens with what the spectrum knows of it.
  const reports = healthDataManager.getPannelModel('toilet_urinalysis_report');
  // `reaction` skips the first value and queries only when `updatedAt` changes. It returns its
  // disposer, which the effect uses as cleanup.
  useEffect(
    () =>
      reaction(
        () => reports?.latestRecord?.updatedAt,
        () => void headLineManager.queryData(),
      ),
    [reports, headLineManager],
  );
  useBindingOffer(navigation, session);

  return (
    <InsightsGuard isWaiting={surroundings.loading}>
      <HomePanels scrollProps={scrollProps} suggestions={suggestions} />
    </InsightsGuard>
  );
});

export default HealthTestHomeTalvenu;

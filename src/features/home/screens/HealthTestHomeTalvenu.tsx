import { useEffect, useState } from 'react';

import { LoadFailedView } from '../../../common/components/LoadFailedView';
import { LoadingView } from '../../../common/components/LoadingView';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import { HomePanels } from '../components/HomePanels';
import { HomeSuggestions } from '../suggestions/HomeSuggestions';
import { PositionMonitor } from '../surroundings/PositionMonitor';

const REGISTER_KEY = 'showReigsterScreen';

type Props = ScreenProps<'AppTab#HealthTestHomeTalvenu'> & FromAppContext<'appSpace' | 'userSpace' | 'healthDataManager'>;

/** How the person is today, and what there is to do. */
const HealthTestHomeTalvenu = withAppContext(['appSpace', 'userSpace', 'healthDataManager'])(function HealthTestHomeTalvenu({
  appSpace,
  userSpace,
  healthDataManager,
  navigation,
}: Props) {
  const { headLineManager } = userSpace;
  const scrollProps = useHeaderScroll(navigation);
  const [surroundings] = useState(() => new PositionMonitor(userSpace));
  const [suggestions] = useState(() => new HomeSuggestions(userSpace, appSpace.themeSettings));

  useEffect(() => {
    void surroundings.monitorPosition();
    return () => surroundings.stop();
  }, [surroundings]);
  useEffect(() => {
    void suggestions.loadBanners();
    void suggestions.restoreRank();
  }, [suggestions]);
  useEffect(() => {
    const { clientPreferences } = userSpace.session.preferences;
    if (clientPreferences.get<unknown>(REGISTER_KEY, false) !== true) return;
    navigation.navigate('BindToilet');
    void clientPreferences.save(REGISTER_KEY, false);
  }, [navigation, userSpace]);

  if (healthDataManager.status === 'init' && healthDataManager.loadError) {
    return <LoadFailedView mode="dark" onRetry={healthDataManager.loadForReady} />;
  }
  if (headLineManager.state === 'failed') return <LoadFailedView mode="dark" onRetry={headLineManager.start} />;
  const isLoading = [healthDataManager.status, headLineManager.state].some((state) => state === 'loading' || state === 'init');
  if (isLoading || surroundings.loading) return <LoadingView bgColor="dark" />;

  return <HomePanels scrollProps={scrollProps} suggestions={suggestions} />;
});

export default HealthTestHomeTalvenu;

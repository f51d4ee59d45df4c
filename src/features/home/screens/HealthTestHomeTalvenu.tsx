import { useEffect, useState } from 'react';

import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import { PositionMonitor } from '../../spectrum/PositionMonitor';
import { InsightsGuard } from '../../spectrum/shared/InsightsGuard';
import { HomePanels } from '../components/HomePanels';
import { HomeSuggestions } from '../suggestions/HomeSuggestions';

const REGISTER_KEY = 'showReigsterScreen';

type Props = ScreenProps<'AppTab#HealthTestHomeTalvenu'> & FromAppContext<'appSpace' | 'userSpace'>;

/** How the person is today, and what there is to do. */
const HealthTestHomeTalvenu = withAppContext(['appSpace', 'userSpace'])(function HealthTestHomeTalvenu({
  appSpace,
  userSpace,
  navigation,
}: Props) {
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

  return (
    <InsightsGuard isWaiting={surroundings.loading}>
      <HomePanels scrollProps={scrollProps} suggestions={suggestions} />
    </InsightsGuard>
  );
});

export default HealthTestHomeTalvenu;

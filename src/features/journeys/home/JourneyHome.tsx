import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { show } from '../../../common/components/dialogs/toast';
import { LoadFailedView } from '../../../common/components/placeholders/LoadFailedView';
import { LoadGuard } from '../../../common/components/placeholders/LoadGuard';
import { LoadingView } from '../../../common/components/placeholders/LoadingView';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { clock } from '../../../ground/clock';
import { reasonOf } from '../../../ground/requests';
import { OpenLink } from '../../../navigation/links/OpenLink';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { phone } from '../../../platform/phone';
import { JourneyList } from '../centre/JourneyList';
import { JourneyStatusModal } from '../components/JourneyStatusModal';
import { JourneyActionSheet } from './JourneyActionSheet';
import { JourneyCardList } from './JourneyCardList';

type Props = ScreenProps<'JourneyHome'>;

/** The journeys that the person is on with what is to do today, or those that they can join. */
export default withAppContext(['journeyManager'])(function JourneyHome({
  journeyManager,
  ...screen
}: Props & FromAppContext<'journeyManager'>) {
  // A link can open it before the journeys are there, and some of it looks at them only once.
  return journeyManager.state === 'init' ? <LoadingView bgColor="dark" /> : <Home {...screen} />;
});

type Stores = FromAppContext<'session' | 'journeyManager' | 'couponManager' | 'orderManager'>;

const Home = withAppContext(['session', 'journeyManager', 'couponManager', 'orderManager'])(function Home({
  navigation,
  session,
  journeyManager,
  couponManager,
  orderManager,
}: Props & Stores) {
  const { colors } = useTheme();
  const [finished, setFinished] = useState(() => lastFinished(journeyManager));
  const [isFinishing, setFinishing] = useState(false);
  const isOnJourney = journeyManager.joiningJourneyList.length > 0;
  const { today } = clock;

  useEffect(() => void (isOnJourney && journeyManager.loadOverview()), [journeyManager, isOnJourney, today]);

  useEffect(() => void couponManager.checkNewCoupons(navigation, orderManager), [couponManager, navigation, orderManager]);
  useEffect(() => phone.appLife.onStateChange((state) => state === 'active' && void journeyManager.refresh()), [journeyManager]);

  async function finish(journeyId: string) {
    setFinished(undefined);
    setFinishing(true);
    await journeyManager.carryOut({ cmd: 'finish_journey', journeyId }).catch((error: unknown) => {
      if (!session.ended) show(reasonOf(error));
    });
    setFinishing(false);
  }

  if (journeyManager.state === 'failed') return <LoadFailedView mode="dark" onRetry={() => void journeyManager.refresh()} />;
  if (isFinishing || journeyManager.actionState === 'loading') return <LoadingView bgColor="dark" />;
  return (
    <View style={[styles.screen, { backgroundColor: colors.dark }]}>
      <OpenLink forUser={session.uid} navigation={navigation} />
      {isOnJourney ? (
        <LoadGuard dark state={journeyManager.overviewState} onRetry={() => journeyManager.loadOverview()}>
          <JourneyCardList navigation={navigation} />
          <JourneyActionSheet navigation={navigation} />
        </LoadGuard>
      ) : (
        <JourneyList />
      )}
      {finished && (
        <JourneyStatusModal
          visible
          type="FINISH"
          onClose={() => setFinished(undefined)}
          onRefresh={() => void finish(finished.id)}
        />
      )}
    </View>
  );
});

/** Not one that the person is on again: to confirm its end would end that, too. */
const lastFinished = (journeys: Stores['journeyManager']) =>
  journeys.finishedJourneyList.findLast(
    ({ id }) => !journeys.isOn(id) && journeys.journeyList.some((journey) => journey.id === id),
  );

const styles = StyleSheet.create({ screen: { flex: 1, overflow: 'hidden' } });

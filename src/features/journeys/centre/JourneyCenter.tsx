/*
 * Puts the list of journeys on a dark ground, behind a guard that follows the state of the
 * catalogue and offers a retry through `refresh`. The list takes its stores from the app context
 * itself, so nothing is handed down to it.
 */
import { StyleSheet, View } from 'react-native';

import { LoadGuard } from '../../../common/components/placeholders/LoadGuard';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { JourneyList } from './JourneyList';

/** All journeys, also while the person is on one. */
function JourneyCenter({ journeyManager }: FromAppContext<'journeyManager'>) {
  const { colors } = useTheme();
  return (
    <View style={[styles.screen, { backgroundColor: colors.dark }]}>
      <LoadGuard dark state={journeyManager.catalogueState} onRetry={() => journeyManager.refresh()}>
        <JourneyList />
      </LoadGuard>
    </View>
  );
}

export default withAppContext(['journeyManager'])(JourneyCenter);

const styles = StyleSheet.create({ screen: { flex: 1 } });

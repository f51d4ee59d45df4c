/*
 * Shows the calendar actions of today that are still active, as cards under a heading that leads
 * to the calendar. The calendarActions from the app context go through actionsOn, which yields
 * both the rows and the state of their loading. A tap hands the action and its term to openAction,
 * and a tip for the same action follows each card. With no active action left, NoActions chooses
 * by that state what stands in the empty place.
 */
import { useNavigation } from '@react-navigation/native';
import { Pressable, StyleSheet, View } from 'react-native';

import { EmptyBox, FailedBox } from '../../../common/components/placeholders/EmptyBox';
import { LoadingView } from '../../../common/components/placeholders/LoadingView';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { clock } from '../../../ground/clock';
import type { LoadState } from '../../../ground/Loadable';
import type { Navigation } from '../../../navigation/routeTypes';
import { actionsOn } from '../../calendar/actionsOn';
import { openAction } from '../../calendar/openAction';
import { ActionCard } from '../../calendar/shared/ActionCard';
import { SunlightTip } from '../../calendar/shared/SunlightTip';
import { PanelHeading } from '../shared/PanelHeading';

/** What the person has planned for today and not done yet. */
export const TodayTodoPanel = withAppContext(['calendarActions'])(function TodayTodoPanel({
  calendarActions,
}: FromAppContext<'calendarActions'>) {
  const navigation = useNavigation<Navigation>();
  const { state, actions } = actionsOn(calendarActions, clock.today);
  // Can be empty although actions holds some, as on a day when all is done.
  const open = actions.filter(({ action }) => action.state === 'active');
  return (
    <View>
      <PanelHeading title="今日待办" onMore={() => navigation.navigate('AppTab#Calendar')} />
      <View style={styles.actions}>
        {open.map(({ action, term }) => (
          <View key={action.id || action.type}>
            <Pressable accessibilityRole="button" onPress={() => openAction({ navigation, calendarActions }, action, term)}>
              <ActionCard action={action} term={term} />
            </Pressable>
            <SunlightTip action={action} />
          </View>
        ))}
        {!open.length && <NoActions state={state} onRetry={calendarActions.growth.load} />}
      </View>
    </View>
  );
});

/**
 * Drawn only when no action is open. "loaded" means there is nothing to do, "failed" offers to
 * load again, and whatever other state there is shows as loading.
 */
function NoActions({ state, onRetry }: { state: LoadState; onRetry: () => unknown }) {
  if (state === 'loaded') return <EmptyBox text="暂无今日待办" />;
  if (state === 'failed') return <FailedBox onRetry={onRetry} />;
  return <LoadingView style={styles.loading} />;
}

const styles = StyleSheet.create({ actions: { gap: 12 }, loading: { minHeight: 98 } });

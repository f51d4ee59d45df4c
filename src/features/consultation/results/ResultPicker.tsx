/*
 * Lists the results that a collector fetches page by page, lets the person tick some, and sends
 * the ticked ones through the messenger that the owner passes in. The collector holds the records,
 * the map of ticks holds the choice by record id, and the button in the header joins the two
 * worlds by sending the chosen ids. Until the first page is there, a guard stands in place of the
 * list.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useLayoutEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';

import { useBusy } from '../../../common/components/hooks/useBusy';
import { PullToRefresh } from '../../../common/components/lists/PullToRefresh';
import { SafeFlatList } from '../../../common/components/lists/SafeLists';
import { LoadGuard } from '../../../common/components/placeholders/LoadGuard';
import { BodyTextV2, HeadTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { useLoadable } from '../../../common/context/useLoadable';
import type { FromAppContext } from '../../../common/context/withAppContext';
import { sleep } from '../../../ground/async';
import { TimeSeriesDataCollector } from '../../../health_data/collectors';
import { ensureManager } from '../../../health_data/ensureManager';
import { useSharedPages } from '../../../health_data/lists/useSharedPages';
import type { ResultDataRecord } from '../../../health_data/result_data/ResultDataRecord';
import { closeScreen } from '../../../navigation/closeScreen';
import { NavigationButton } from '../../../navigation/headerButtons';
import type { Navigation } from '../../../navigation/routeTypes';
import type { Draft } from '../delivery';
import { ResultItem } from './ResultItem';

/**
 * How many results the first load asks for.
 */
const PAGE = 8;
/** The screen slides in smoothly while there is nothing to draw. */
const SLIDE_MS = 500;

interface ResultPickerProps {
  /**
   * Narrowed to the one method that is used here, so that a clinic's messenger and a conversation
   * both fit.
   */
  messenger: { send(draft: Draft): Promise<unknown> };
}

/** The person's results, newest first. Those that are ticked go to the doctors, in the order in which they were ticked. */
export const ResultPicker = ensureManager(
  observer(function ResultPicker({ healthDataManager, messenger }: ResultPickerProps & FromAppContext<'healthDataManager'>) {
    const navigation = useNavigation<Navigation>();
    const route = useRoute();
    const { colors } = useTheme();
    const { dataAdapter } = healthDataManager.getPannelModel('toilet_urinalysis')!;
    // Made in the initializer of a state, so that one collector lives as long as the screen. Made
    // anew on each drawing, it would lose its records, and the effect that follows it would start
    // over.
    const [collector] = useState(() => new TimeSeriesDataCollector(dataAdapter, { fulfil: 'week' }));
    // The wait comes before the request, so the first page cannot replace the guard before
    // SLIDE_MS has passed.
    const { state, load } = useLoadable(async () => {
      await sleep(SLIDE_MS);
      await collector.backward({ limit: PAGE });
      return true;
    });
    const { loadNewer, loadOlder } = useSharedPages(collector);
    /** What was ticked once keeps its place. */
    const [ticks, setTicks] = useState<ReadonlyMap<string, boolean>>(new Map());
    // A Map leaves a key where it was first set, even when its value changes. Tick a, tick b,
    // untick a and tick it again: the keys are still a, b, and a is sent first. Unticked ids stay
    // in the map as false and drop out here.
    const selected = [...ticks.keys()].filter((id) => ticks.get(id));

    // What `follow` returns goes back to React as the cleanup of this effect.
    useEffect(() => collector.follow(), [collector]);

    const { isBusy: isSending, isBusyNow, keepBusy } = useBusy();
    // Each result is awaited before the next goes out, which keeps them in the order of
    // `selected`. With nothing ticked the loop has no turn, and the screen just closes.
    async function sendResults() {
      // `isSending` belongs to the last drawing and cannot tell of a press that came since, so the
      // present state is asked for instead.
      if (isBusyNow()) return;
      keepBusy(selected.length > 0);
      for (const id of selected) await messenger.send({ type: 'result_data', content: { id } });
      keepBusy(false);
      closeScreen(navigation, route.key);
    }

    // Has no list of dependencies on purpose: it runs after each drawing, so that the button calls
    // the `sendResults` that knows the latest ticks. With an empty list it would go on sending the
    // selection of the first drawing, which is empty.
    useLayoutEffect(() =>
      navigation.setOptions({
        headerRight: () => (
          <NavigationButton right onPress={() => void sendResults()}>
            {isSending ? (
              <ActivityIndicator accessibilityLabel="正在发送" color={colors.main} />
            ) : (
              <HeadTextV2 fixedScale color={selected.length ? 'main2' : 'gray35'}>
                发送
              </HeadTextV2>
            )}
          </NavigationButton>
        ),
      }),
    );

    // Stands below the hooks of this component, since React needs the same hooks on each drawing.
    if (state !== 'loaded') return <LoadGuard state={state} onRetry={load} />;
    // The collector's records run from old to new, so the list gets a reversed copy; `toReversed`
    // leaves the collector's own array alone. Hence the end of the list asks for older records and
    // a pull at the top for newer ones. `extraData` has the rows drawn again when the ticks change
    // but the records do not.
    return (
      <SafeFlatList
        data={collector.records.toReversed()}
        keyExtractor={({ id }) => id}
        extraData={ticks}
        style={styles.list}
        contentContainerStyle={styles.content}
        renderItem={({ item: { id }, item }) => (
          <ResultItem
            record={item}
            isSelected={ticks.get(id) ?? false}
            onPress={() => setTicks((before) => new Map(before).set(id, !before.get(id)))}
          />
        )}
        refreshControl={<PullToRefresh refreshing={collector.forwarding} onRefresh={() => void loadNewer()} />}
        onEndReached={() => void loadOlder()}
        ListEmptyComponent={<Note text="暂无数据" />}
        ListFooterComponent={<Foot collector={collector} />}
      />
    );
  }),
);

/**
 * The closing note needs records above it: an empty list already has its own text from
 * `ListEmptyComponent`, and two notes would stand together.
 */
const Foot = observer(function Foot({ collector }: { collector: TimeSeriesDataCollector<ResultDataRecord> }) {
  const { colors } = useTheme();
  if (collector.backwarding) return <ActivityIndicator color={colors.gray35} style={styles.foot} />;
  return collector.records.length > 0 && collector.backwardExhausted && <Note text="没有更多数据了" />;
});

const Note = ({ text }: { text: string }) => (
  <BodyTextV2 color="gray70" style={styles.foot}>
    {text}
  </BodyTextV2>
);

const styles = StyleSheet.create({
  list: { backgroundColor: 'white' },
  content: { paddingVertical: 10 },
  foot: { paddingVertical: 20, textAlign: 'center' },
});

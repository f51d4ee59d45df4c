/*
 * Lists health articles and loads older ones as the user scrolls down, or newer ones on a pull.
 * The collector holds the records and the loading flags; useArticles wraps its calls with error
 * handling and a pause after failures. The first page is asked for on mounting. A tapped article
 * is passed along with its record, so the next page need not fetch it.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { show } from '../../../common/components/dialogs/toast';
import { useHasLeft } from '../../../common/components/hooks/useHasLeft';
import { PullToRefresh } from '../../../common/components/lists/PullToRefresh';
import { SafeFlatList } from '../../../common/components/lists/SafeLists';
import { ServerImage } from '../../../common/components/pictures/ServerImage';
import { LoadingView } from '../../../common/components/placeholders/LoadingView';
import { Footnote1TextV2, HeadTextV2, Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { observing } from '../../../common/context/observing';
import type { FromAppContext } from '../../../common/context/withAppContext';
import { ArticlesEmpty } from '../../../common/img/scenes/ArticlesEmpty';
import { CONFIG } from '../../../ground/requests';
import { TimeSeriesDataCollector } from '../../../health_data/collectors/TimeSeriesDataCollector';
import { ensureManager } from '../../../health_data/ensureManager';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import { ArticesDataAdapter } from '../ArticesDataAdapter';
import type { ArticleRecord } from '../ArticleRecord';

type Props = FromAppContext<'healthDataManager'> & ScreenProps<'HealthPedia'>;

const PAGE = 8;
/**
 * Keeps a list whose end stays in view from asking again at once after each failure.
 */
const REST_AFTER_FAILURE_MS = 2000;

/** Articles on a healthy life, the newest first. */
function HealthPedia({ healthDataManager, navigation }: Props) {
  const scrollProps = useHeaderScroll(navigation);
  // Until the first request has ended, an empty list shows the loading view; only then does it say
  // that there are no articles.
  const { collector, hasAsked, loadOlder, loadNewer } = useArticles(healthDataManager);
  return (
    <SafeFlatList
      {...scrollProps}
      style={styles.screen}
      contentContainerStyle={styles.list}
      data={collector.records.toReversed()}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <ArticleRow
          article={item}
          onPress={() =>
            navigation.navigate('FeaturedContentShow', {
              uri: `${CONFIG.api_endpoint}/sites/article?${item.id}`,
              title: '健康百科',
              record: item,
            })
          }
        />
      )}
      ListEmptyComponent={hasAsked ? NoArticles : LoadingView}
      refreshControl={<PullToRefresh refreshing={collector.forwarding} onRefresh={() => void loadNewer()} />}
      onEndReachedThreshold={0.2}
      onEndReached={() => void loadOlder()}
    />
  );
}

export default ensureManager(observing(HealthPedia));

function useArticles({ session }: Props['healthDataManager']) {
  // Made once, because it gathers the records of all pages loaded so far; a new one would start
  // the list from nothing.
  const [collector] = useState(() => new TimeSeriesDataCollector(new ArticesDataAdapter(session, { category: 'health_life' })));
  const [hasAsked, setHasAsked] = useState(false);
  const hasLeft = useHasLeft();
  // A ref, since the pause has no part in what is drawn and must be seen by calls from earlier
  // renders.
  const isResting = useRef(false);

  // Waits for a load and turns its outcome into true or false, so that callers need no catch of
  // their own.
  async function hasLoaded(load: Promise<unknown>) {
    try {
      await load;
      return true;
    } catch (error) {
      console.warn('Cannot load the articles', error);
      // The log is written in any case, but the message is not shown over another page once the
      // user has left.
      if (!hasLeft()) show('获取数据失败');
      return false;
    } finally {
      // Set after a failure too; otherwise an empty list would show the loading view without end.
      setHasAsked(true);
    }
  }

  // The end of the list can be reported again while a page is still loading, so a call during a
  // load or a pause is dropped, not queued.
  async function loadOlder() {
    if (collector.backwarding || isResting.current) return;
    // A success gives true and so no pause; a failure gives false, which starts one.
    isResting.current = !(await hasLoaded(collector.backward({ limit: PAGE })));
    // Ends the pause but loads nothing by itself: the next try comes when the list reports its end
    // again.
    if (isResting.current) setTimeout(() => (isResting.current = false), REST_AFTER_FAILURE_MS);
  }

  // Not held back by the pause, since here the user asks by hand.
  async function loadNewer() {
    if (!collector.forwarding) await hasLoaded(collector.forward());
  }

  // eslint-disable-next-line react-hooks/exhaustive-deps -- once
  useEffect(() => void loadOlder(), [collector]);

  return { collector, hasAsked, loadOlder, loadNewer };
}

const NoArticles = () => (
  <View style={styles.empty}>
    <ArticlesEmpty />
    <HeadTextV2 color="gray70">暂无文章</HeadTextV2>
  </View>
);

/**
 * The picture is left out when the cover has no reference, and the texts then take the whole
 * width.
 */
const ArticleRow = observing(function ArticleRow({ article, onPress }: { article: ArticleRecord; onPress: () => void }) {
  const { colors } = useTheme();
  const { title, summary, cover } = article;
  return (
    <Button style={[styles.row, { borderBottomColor: colors.lineGray }]} onPress={onPress}>
      <View style={styles.texts}>
        <Title3TextV2 numberOfLines={2}>{title}</Title3TextV2>
        <Footnote1TextV2 color="gray50" numberOfLines={2}>
          {summary}
        </Footnote1TextV2>
      </View>
      {cover?.ref && <ServerImage uri={cover.ref} style={styles.cover} />}
    </Button>
  );
});

const styles = StyleSheet.create({
  screen: { backgroundColor: 'white' },
  list: { flexGrow: 1, paddingHorizontal: 16, paddingBottom: 24 },
  row: { flexDirection: 'row', gap: 12, minHeight: 120, paddingVertical: 12, borderBottomWidth: StyleSheet.hairlineWidth },
  texts: { flex: 1, gap: 6 },
  cover: { width: 128, height: 96, borderRadius: 12 },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
});

/*
 * Chooses between a failure view, a loading view and a scrolling list, and so gives the screens
 * that use it the same behaviour. The caller owns the data, the requests and the updating flag;
 * this component only reports pulls, retries and the nearing end back to it.
 */
import { FlatList, StyleSheet, type ListRenderItem } from 'react-native';

import { PullToRefresh } from '../../../../common/components/lists/PullToRefresh';
import { LoadFailedView } from '../../../../common/components/placeholders/LoadFailedView';
import { LoadingView } from '../../../../common/components/placeholders/LoadingView';
import { NothingToShow } from '../../../../common/components/placeholders/NothingToShow';
import { BodyTextV2 } from '../../../../common/components/text/typography';
import type { HealthEvaluationManager } from '../../HealthEvaluationManager';

interface EvaluationListProps<Item> {
  /** Of the store: whichever request has failed last shows in all lists. */
  state: HealthEvaluationManager['state'];
  onRetry: () => unknown;
  data: readonly Item[];
  emptyText: string;
  /** Below the last one. */
  footer?: string;
  /**
   * Drives the pull-to-refresh spinner alone; the loading view depends on `state` and `data`.
   */
  isUpdating: boolean;
  onRefresh: () => unknown;
  /**
   * Called when no more than two list heights remain below the visible part. Without it, nearing
   * the end does nothing.
   */
  onEndReached?: () => unknown;
  renderItem: ListRenderItem<Item>;
}

/** Questionnaires or their results, one card below the other. */
export function EvaluationList<Item extends { id: string }>({ state, data, ...props }: EvaluationListProps<Item>) {
  const { onRetry, emptyText, footer, isUpdating, onRefresh, onEndReached, renderItem } = props;
  // Failure is tested first, so it replaces even items that are already there.
  if (state === 'failed') return <LoadFailedView onRetry={() => void onRetry()} />;
  // With no items, the empty text shows in 'running' alone, and other states get the loading view.
  // Items that are there stay visible in both cases.
  if (!data.length && state !== 'running') return <LoadingView />;
  return (
    <FlatList
      data={data}
      keyExtractor={({ id }) => id}
      renderItem={renderItem}
      contentContainerStyle={styles.content}
      refreshControl={<PullToRefresh refreshing={isUpdating} onRefresh={() => void onRefresh()} />}
      onEndReachedThreshold={2}
      onEndReached={() => void onEndReached?.()}
      ListEmptyComponent={<NothingToShow text={emptyText} />}
      ListFooterComponent={
        data.length && footer ? (
          <BodyTextV2 color="gray50" style={styles.footer}>
            {footer}
          </BodyTextV2>
        ) : null
      }
    />
  );
}

/**
 * `flexGrow` stretches the content to the list's height, which gives the empty text the whole
 * area.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: 12, padding: 16 },
  footer: { paddingVertical: 16, textAlign: 'center' },
});

import { Suspense, type ReactElement, type Ref } from 'react';
import type { RefreshControlProps } from 'react-native';

import { lazyScreen } from '../../lazyScreen';
import { LoadingView } from '../placeholders/LoadingView';

export interface TalkListRef {
  /** Lets the newest one be seen. */
  scrollToEnd: () => void;
}

export interface TalkListProps<Item> {
  /** Oldest first. */
  items: readonly Item[];
  keyOf: (item: Item) => string;
  renderItem: (item: Item) => ReactElement;
  /** Stands above the oldest one. It keeps its height, so that nothing moves. */
  top?: ReactElement;
  /** Asks for news where the oldest one is pulled down. */
  refreshControl?: ReactElement<RefreshControlProps>;
  /** The person has nearly reached the oldest one. */
  onOldestNear: () => void;
  /** The person scrolls towards older ones. */
  onScrollBack?: () => void;
  ref?: Ref<TalkListRef>;
}

/**
 * Opens at its last item and stays there as more come, like a talk. When older ones join above, or somebody writes while
 * the person reads back, what they read does not move.
 */
export const TalkList = <Item,>(props: TalkListProps<Item>) => (
  <Suspense fallback={<LoadingView />}>
    <List {...(props as TalkListProps<unknown>)} />
  </Suspense>
);

const List = lazyScreen(() => import('./LoadedTalkList'));

/*
 * Shows a channel's messages page by page and fetches more when the reader nears the oldest one,
 * pulls to refresh, or the model reports something unread. The collector holds the records and
 * does the loading through the adapter; the model serves merely as a signal. Nothing of the list
 * appears before the first page has loaded.
 */
import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { PullToRefresh } from '../../../common/components/lists/PullToRefresh';
import { LoadGuard } from '../../../common/components/placeholders/LoadGuard';
import { TalkList } from '../../../common/components/talk/TalkList';
import { useLoadable } from '../../../common/context/useLoadable';
import type { MessageServiceChannelModel } from '../../../ground/channels/MessageServiceChannelModel';
import type { Session } from '../../../ground/session';
import { TimeSeriesDataCollector } from '../../../health_data/collectors';
import { useSharedPages } from '../../../health_data/lists/useSharedPages';
import { MessageCard } from './MessageCard';
import { MessageDataAdapter } from './MessageDataAdapter';

const PAGE = 8;

interface MessageListProps {
  session: Session;
  channel: string;
  /** Knows when something new has come. */
  model: MessageServiceChannelModel | null;
  onOpen: (page: { url: string; title: string }) => void;
}

/** The messages of a channel, the newest one at the bottom. */
export const MessageList = observer(function MessageList({ session, channel, model, onOpen }: MessageListProps) {
  // The collector is made once and keeps its first session and channel, so a parent that changes
  // the channel must mount a new list, for example through a key.
  const [collector] = useState(() => new TimeSeriesDataCollector(new MessageDataAdapter(session, channel)));
  // The first page is loaded backward, from the newest message on.
  const { state, load } = useLoadable(() => collector.backward({ limit: PAGE }).then(() => true));
  const { loadNewer, loadOlder } = useSharedPages(collector, { screenful: PAGE });

  // A reaction ignores the count at the start and runs when it changes: from 0 to 1 it loads, from
  // 1 to 0 it does not. The effect returns the function that ends the reaction, so a new model
  // does not leave the old one observed.
  useEffect(
    () =>
      reaction(
        () => model?.unreadNum,
        (unread) => unread && void loadNewer(),
      ),
    // eslint-disable-next-line react-hooks/exhaustive-deps -- they do the same in each drawing
    [model],
  );

  if (state !== 'loaded') return <LoadGuard dark state={state} onRetry={load} />;
  return (
    <TalkList
      items={collector.records}
      keyOf={({ id }) => id}
      renderItem={(message) => <MessageCard message={message} onOpen={onOpen} />}
      top={<View style={styles.top}>{collector.backwarding && <ActivityIndicator color="white" />}</View>}
      refreshControl={<PullToRefresh refreshing={collector.forwarding} onRefresh={() => void loadNewer()} />}
      onOldestNear={() => void loadOlder()}
    />
  );
});

/**
 * The height is kept without the spinner too, so the messages do not jump when it comes and goes.
 */
const styles = StyleSheet.create({ top: { justifyContent: 'center', height: 40 } });

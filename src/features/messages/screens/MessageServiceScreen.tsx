import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { NothingToShow } from '../../../common/components/placeholders/NothingToShow';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { MessageServiceChannelModel } from '../../../ground/channels/MessageServiceChannelModel';
import { anyId } from '../../../ground/readers';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { ClaimReports } from '../claims/ClaimReports';
import { HEADER } from '../claims/ClaimSheet';
import { ReportClaims } from '../claims/ReportClaims';
import { MessageList } from '../service/MessageList';

type Props = FromAppContext<'channels' | 'session'> & ScreenProps<'MessageServiceScreen'>;

const MessageServiceScreen = withAppContext(['channels', 'session'])(function MessageServiceScreen({ route, ...props }: Props) {
  const id = anyId(route.params?.id);
  if (!id) return <NothingToShow dark text="暂无消息" />;
  // The open screen can be asked for another channel.
  return <ServiceChannel key={id} id={id} {...props} />;
});

export default MessageServiceScreen;

/** What the service or a toilet writes, and the results of the toilet that nobody has claimed. */
const ServiceChannel = observer(function ServiceChannel({
  id,
  channels,
  session,
  navigation,
}: Omit<Props, 'route'> & { id: string }) {
  const { colors } = useTheme();
  const found = channels.getChannelModel(id);
  const model = found instanceof MessageServiceChannelModel ? found : null;
  const [claims] = useState(() => new ReportClaims(session, id.replace(/^device_message_/, '')));

  useEffect(() => {
    model?.markAllRead();
    return () => model?.markAllRead(); // what came while it was open
  }, [model]);

  return (
    <View style={[styles.screen, { backgroundColor: colors.dark }]}>
      <View style={[styles.screen, { marginBottom: claims.reports.value?.length ? HEADER : 0 }]}>
        <MessageList
          session={session}
          channel={id}
          model={model}
          onOpen={(page) => navigation.navigate('MessageContentScreen', page)}
        />
      </View>
      <ClaimReports claims={claims} />
    </View>
  );
});

// The sheet sinks below the lower edge, where it would make a browser's page longer.
const styles = StyleSheet.create({ screen: { flex: 1, overflow: 'hidden' } });

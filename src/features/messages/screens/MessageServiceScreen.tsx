import { useEffect } from 'react';

import { EmptyScreen } from '../../../common/components/EmptyScreen';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { MessagesEmpty } from '../../../common/img/scenes/MessagesEmpty';
import type { MessageServiceChannelModel } from '../../../ground/channels/MessageServiceChannelModel';
import type { ScreenProps } from '../../../navigation/routeTypes';

type Props = FromAppContext<'channels'> & ScreenProps<'MessageServiceScreen'>;

/** One channel of messages. Until it shows them, it takes them for read. */
const MessageServiceScreen = withAppContext(['channels'])(function MessageServiceScreen({ channels, route }: Props) {
  const model = channels.getChannelModel<MessageServiceChannelModel>(String(route.params?.id));

  useEffect(() => {
    model?.markAllRead();
    return () => model?.markAllRead(); // what came while it was open
  }, [model]);

  return <EmptyScreen dark picture={<MessagesEmpty />} text="消息内容即将在这里显示" />;
});

export default MessageServiceScreen;

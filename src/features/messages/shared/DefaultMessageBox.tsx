/*
 * Shows the advices of one channel and marks them as read. The channel id from the route leads to
 * two objects: the model, which holds the messages, and the registered channel, which may say what
 * a press on a message does. Both are needed, and the empty screen appears when either is missing
 * or there are no messages.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { EmptyScreen } from '../../../common/components/placeholders/EmptyScreen';
import { BodyTextV2, Footnote1TextV2, Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { MessagesEmpty } from '../../../common/img/scenes/MessagesEmpty';
import { formatCalendar } from '../../../ground/dates';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import { AdviceChannelModel } from '../AdviceChannelModel';
import { ChannelWithModel } from '../ChannelWithModel';

/**
 * Two routes lead to this screen, and it reads the channel id from either in the same way.
 */
type Props = FromAppContext<'channels' | 'messageCenter'> & ScreenProps<'DefaultMessageBox' | 'DeviceMessages'>;

/** The messages of one channel of advices. */
const DefaultMessageBox = withAppContext(['channels', 'messageCenter'])(function DefaultMessageBox({
  channels,
  messageCenter,
  navigation,
  route,
}: Props) {
  const { colors, spacings } = useTheme();
  const scrollProps = useHeaderScroll(navigation);
  // A missing id becomes the string 'undefined' rather than an error, and the lookups below go on
  // with it.
  const channelId = String(route.params?.channelId);
  const found = channels.getChannelModel(channelId);
  // A model of another kind counts as none, since its messages would not fit the rows below.
  const model = found instanceof AdviceChannelModel ? found : null;
  const channel = messageCenter.channels[channelId];
  // A channel without a handler leaves its rows visible but disabled.
  const onPress = channel instanceof ChannelWithModel ? channel.onMessagePress : undefined;

  // The effect depends on the model, so messages are also marked when the model turns up after the
  // screen has opened. The cleanup runs on leaving and when another model takes its place.
  useEffect(() => {
    model?.markAllRead();
    return () => model?.markAllRead(); // what came while it was open
  }, [model]);

  // The check stands below the effect because hooks must run in each drawing, also in one that
  // ends with the empty screen.
  if (!channel || !model?.messages.length) return <EmptyScreen picture={<MessagesEmpty />} text="暂无消息" />;
  // The time goes to the calendar unchanged, because advices already count in milliseconds, unlike
  // the service's messages.
  return (
    <SafeScrollView {...scrollProps} style={{ backgroundColor: colors.white }}>
      {model.messages.map((message) => (
        <Button
          key={message.json._id}
          disabled={!onPress}
          style={[styles.row, { borderBottomColor: colors.lineGray, borderBottomWidth: spacings.thinLineWidth }]}
          onPress={() => onPress?.({ navigation, message })}
        >
          <View style={styles.line}>
            <Title3TextV2 style={styles.title}>{message.title}</Title3TextV2>
            <Footnote1TextV2 color="gray35">{formatCalendar(message.timestamp)}</Footnote1TextV2>
          </View>
          <BodyTextV2 color="gray70">{message.message}</BodyTextV2>
        </Button>
      ))}
    </SafeScrollView>
  );
});

export default DefaultMessageBox;

/**
 * The line may wrap, so a time that does not fit beside its title moves below it.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'stretch', gap: 4, padding: 16 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', justifyContent: 'space-between', columnGap: 12 },
  title: { flexShrink: 1 },
});

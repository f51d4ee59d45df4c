/*
 * Lists the message channels of the account, or an empty picture when there are none. The message
 * centre supplies the channels, and each row reads its channel's cover data for the unread number,
 * the time and the text. A press goes to the screen that the channel itself names, so a new kind
 * of channel needs no change here.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Icon } from '../../../common/components/icons/Icon';
import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { NumberBadge } from '../../../common/components/NumberBadge';
import { ServerImage } from '../../../common/components/pictures/ServerImage';
import { EmptyScreen } from '../../../common/components/placeholders/EmptyScreen';
import { BodyTextV2, Footnote1TextV2, Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { MessagesEmpty } from '../../../common/img/scenes/MessagesEmpty';
import { formatCalendar } from '../../../ground/dates';
import { HEADER_HEIGHT } from '../../../navigation/headerHeight';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import type { MessageChannelBase } from '../MessageChannelBase';

type Props = FromAppContext<'messageCenter'> & ScreenProps<'MessageCenter'>;

const MessageCenterScreen = withAppContext(['messageCenter'])(function MessageCenterScreen({ messageCenter, navigation }: Props) {
  const { colors } = useTheme();
  const scrollProps = useHeaderScroll(navigation);
  const { listedChannels } = messageCenter;
  // This return has to stay below the hooks: React needs the same hooks in each drawing, also when
  // the list goes from empty to filled.
  if (!listedChannels.length) return <EmptyScreen dark picture={<MessagesEmpty />} text="暂无消息" />;
  // A channel without a screen still gets a row, but pressing it does nothing. Missing parameters
  // become an empty object.
  return (
    <SafeScrollView {...scrollProps} style={{ backgroundColor: colors.dark }} contentContainerStyle={styles.rows}>
      {listedChannels.map((channel) => (
        <ChannelRow
          key={channel.id}
          channel={channel}
          onPress={() => channel.screen && navigation.navigate(channel.screen, channel.navigateParams ?? {})}
        />
      ))}
    </SafeScrollView>
  );
});

export default MessageCenterScreen;

/**
 * As an observer of its own, a row redraws when observable values behind its cover data change. It
 * stands below the screen that uses it, which works because the screen is drawn only after the
 * whole module has run.
 */
const ChannelRow = observer(function ChannelRow({ channel, onPress }: { channel: MessageChannelBase; onPress: () => void }) {
  const { colors } = useTheme();
  // A timestamp of 0 means that there is no time to show. It is turned into a boolean below
  // because a bare 0 would be drawn as a number, which React Native does not allow outside a text.
  const { unreadNum, timestamp, text } = channel.coverData;
  // An icon wins over a picture address; with neither, the round ground stays empty.
  return (
    <Button style={styles.row} onPress={onPress}>
      <View style={[styles.picture, { backgroundColor: colors.white10 }]}>
        {channel.icon ? (
          <Icon icon={channel.icon} color="green" />
        ) : (
          channel.imgUri && <ServerImage uri={channel.imgUri} style={styles.image} />
        )}
      </View>
      <View style={styles.texts}>
        <View style={styles.line}>
          <Title3TextV2 color="white" numberOfLines={2} style={styles.title}>
            {channel.title}
          </Title3TextV2>
          {unreadNum > 0 && <NumberBadge number={unreadNum} />}
          {Boolean(timestamp) && (
            <Footnote1TextV2 color="white50" style={styles.time}>
              {formatCalendar(timestamp)}
            </Footnote1TextV2>
          )}
        </View>
        {text && (
          <BodyTextV2 color="white50" numberOfLines={1}>
            {text}
          </BodyTextV2>
        )}
      </View>
    </Button>
  );
});

/**
 * The top padding keeps the first row clear of the header. A radius of 22 on a side of 44 makes
 * the picture a circle, and the automatic margin pushes the time to the right edge.
 */
const styles = StyleSheet.create({
  rows: { paddingTop: HEADER_HEIGHT },
  row: { flexDirection: 'row', justifyContent: 'flex-start', gap: 12, minHeight: 72, paddingHorizontal: 16, paddingVertical: 12 },
  picture: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44, overflow: 'hidden', borderRadius: 22 },
  image: { width: 44, height: 44 },
  texts: { flex: 1, gap: 2 },
  // A long time in big text goes below the title.
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  title: { flexShrink: 1 },
  time: { marginLeft: 'auto' },
});

/*
 * Draws one message as a time label above a card with an optional cover, a title, a text and a
 * line that invites to read more. The record supplies the content, and the card hands address and
 * title to onOpen when pressed, so the caller decides how the page opens. As an observer it
 * redraws when the record takes in a new document.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { ServerImage } from '../../../common/components/pictures/ServerImage';
import { BodyTextV2, Footnote1TextV2, Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { MessagesEmpty } from '../../../common/img/scenes/MessagesEmpty';
import { formatCalendar } from '../../../ground/dates';
import type { MessageRecord } from './MessageRecord';

/**
 * The fixed height also holds for the drawing that stands in for a cover, so the card is equally
 * tall with either.
 */
const COVER_HEIGHT = 145;

interface MessageCardProps {
  message: MessageRecord;
  onOpen: (page: { url: string; title: string }) => void;
}

/** Leads to its page, if it has one. */
export const MessageCard = observer(function MessageCard({ message, onOpen }: MessageCardProps) {
  const { colors } = useTheme();
  // The content may be missing altogether, and the empty object then leaves each part undefined
  // and the title empty. The address decides three things together: whether the card can be
  // pressed, what a press does and whether the last line shows.
  const { title = '', message: body, url, cover } = message.json.content ?? {};
  // The record counts in seconds and the calendar takes milliseconds, hence the factor: 1700000000
  // becomes 1700000000000.
  return (
    <View style={styles.message}>
      <Footnote1TextV2 color="white50" style={[styles.time, { backgroundColor: colors.white10 }]}>
        {formatCalendar(message.createdTime * 1000)}
      </Footnote1TextV2>
      <Button
        disabled={!url}
        style={[styles.card, { backgroundColor: colors.white10 }]}
        onPress={() => url && onOpen({ url, title })}
      >
        {cover?.url && (
          <ServerImage
            uri={cover.url}
            instead={<MessagesEmpty width={120} />}
            style={[styles.cover, { backgroundColor: colors.white10 }]}
          />
        )}
        <View style={styles.texts}>
          <Title3TextV2 color="white">{title}</Title3TextV2>
          {body && <BodyTextV2 color="white50">{body}</BodyTextV2>}
        </View>
        {url && (
          <View style={[styles.more, { borderTopColor: colors.white10 }]}>
            <BodyTextV2 color="white75">了解更多</BodyTextV2>
            <Icon icon={IconNames.RIGHT_ARROW} size={16} color="white50" />
          </View>
        )}
      </Button>
    </View>
  );
});

/**
 * The card hides its overflow so that the cover, which reaches the edges, follows the rounded
 * corners.
 */
const styles = StyleSheet.create({
  message: { gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  time: { alignSelf: 'center', paddingHorizontal: 10, paddingVertical: 3, borderRadius: 12, overflow: 'hidden' },
  card: { flexDirection: 'column', alignItems: 'stretch', borderRadius: 12, overflow: 'hidden' },
  cover: { justifyContent: 'center', height: COVER_HEIGHT },
  texts: { gap: 6, padding: 16 },
  more: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: 16,
    paddingVertical: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
});

/*
 * Turns one entry of a doctor's notes into a card or a plain line. An entry that leads to a
 * document becomes a card that can be tapped, certain other types become a card that cannot, and
 * the rest become a line with a dot. All three forms end in the same details: a warning, if there
 * is one, and the extra pairs.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../../common/components/icons/Icon';
import { BodyTextV2, Footnote2TextV2, Title4TextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import { DocSign } from '../DocSign';
import type { DocViewProps } from '../HealthDocReader';
import { titleOf, type NotebookEntry } from '../healthDocuments';

/**
 * Types that get a card even without a document to open.
 */
const CARD_TYPES = ['MedicationEntry', 'LabTestEntry', 'ExamEntry'];

/** Something that a doctor has noted: a document to open, a medicine or an examination, or just a line. */
export function renderEntry(entry: NotebookEntry, { navigation }: Pick<DocViewProps, 'navigation'>) {
  const { type = '', content, doc_id, doc_type } = entry;
  // Both are needed to open a document. An entry with only one of them is drawn by its type, like
  // those without a document.
  if (doc_id && doc_type) {
    // The same short title goes on the card and to the page that opens.
    const title = titleOf(content);
    // A tap does nothing while another page is on top, such as a second tap after the first has
    // opened the document.
    return (
      <Button style={styles.card} onPress={() => navigation.isFocused() && navigation.toDoc(doc_id, doc_type, title)}>
        <CardContent entry={entry} title={title} />
        <Icon icon={IconNames.FORWARD} size={16} color="gray35" />
      </Button>
    );
  }
  // A missing type was made an empty string above, which is not in the list, so it falls through
  // to the line.
  if (CARD_TYPES.includes(type)) {
    return (
      <View style={styles.card}>
        <CardContent entry={entry} title={content} />
      </View>
    );
  }
  return (
    <View style={styles.line}>
      <BodyTextV2 color="main">● </BodyTextV2>
      <View style={styles.texts}>
        <BodyTextV2>{content}</BodyTextV2>
        <Details entry={entry} />
      </View>
    </View>
  );
}

const CardContent = ({ entry, title }: { entry: NotebookEntry; title?: string }) => (
  <>
    <DocSign type={entry.type} size={40} />
    <View style={styles.texts}>
      <Title4TextV2>{title}</Title4TextV2>
      <Details entry={entry} />
    </View>
  </>
);

/**
 * Draws nothing for an entry with neither a warning nor extras. A pair that lacks a key or value
 * keeps its place with an empty text instead of showing "undefined".
 */
function Details({ entry: { attention, extra = [] } }: { entry: NotebookEntry }) {
  const { colors } = useTheme();
  return (
    <>
      {attention && (
        <View style={styles.attention}>
          <Footnote2TextV2 color="white" style={[styles.badge, { backgroundColor: colors.orange }]}>
            注意
          </Footnote2TextV2>
          <BodyTextV2 style={styles.texts}>{attention}</BodyTextV2>
        </View>
      )}
      {extra.map(({ key, value }, index) => (
        <BodyTextV2 key={index} color="gray70">{`【${key ?? ''}】${value ?? ''}`}</BodyTextV2>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: 12 },
  line: { flexDirection: 'row' },
  texts: { flex: 1, gap: 4 },
  attention: { flexDirection: 'row', gap: 8 },
  badge: { alignSelf: 'flex-start', paddingHorizontal: 6, paddingVertical: 2, borderRadius: 4, overflow: 'hidden' },
});

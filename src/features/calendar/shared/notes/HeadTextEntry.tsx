/*
 * Shows the title of a note with its subtitle in small type above it.
 */
import { StyleSheet, View } from 'react-native';

import { Footnote1TextV2, HeadlineTextV2 } from '../../../../common/components/text/typography';
import { recordOf, text } from '../../../../ground/readers';
import type { EntryProps } from './noteTypes';

const readHead = recordOf({}, { title: text, subtitle: text });

export function HeadTextEntry({ entry }: Pick<EntryProps, 'entry'>) {
  // An entry that can't be read gives an empty record, so both texts stay blank and the rest of
  // the note can still be shown.
  const { title, subtitle } = readHead(entry.json) ?? {};
  return (
    <View style={styles.head}>
      <Footnote1TextV2 color="gray70">{subtitle}</Footnote1TextV2>
      <HeadlineTextV2 role="heading" style={styles.title}>
        {title}
      </HeadlineTextV2>
    </View>
  );
}

const styles = StyleSheet.create({ head: { gap: 4 }, title: { fontWeight: '500' } });

import { StyleSheet, View } from 'react-native';

import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { HeadTextV2 } from '../../../common/components/text/typography';
import { Caption, RowBlock } from '../components/ListPage';
import { ListRow } from '../components/ListRow';

export interface SummaryRow {
  title: string;
  /** A second line below the title. */
  note?: string;
  value?: string;
  /** Stands in the place of a value that is missing. */
  hint?: string;
  open: () => void;
}

/** A heading, and a block of rows that each lead to more about their value. */
export const SummarySection = ({ title, rows }: { title: string; rows: readonly SummaryRow[] }) => (
  <>
    <Caption text={title} />
    <RowBlock>
      {!rows.length && <View style={styles.empty} />}
      {rows.map(({ title, note, value, hint, open }, index) => (
        <ListRow key={title} title={title} note={note} isLast={index === rows.length - 1} onPress={open}>
          <HeadTextV2 color={value ? 'gray' : 'gray50'} style={styles.value}>
            {value || hint}
          </HeadTextV2>
          <Icon icon={IconNames.FORWARD} size={20} color="gray35" />
        </ListRow>
      ))}
    </RowBlock>
  </>
);

const styles = StyleSheet.create({
  empty: { height: 60 },
  value: { flexShrink: 1, marginRight: 4, textAlign: 'right' },
});

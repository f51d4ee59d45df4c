/*
 * Lays out a day as one scrolling column, the summary first and then the titled section. The
 * summary stands outside the section, so it has to bring its own side padding; false or nothing
 * leaves no gap.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { RecordListSection } from './RecordListSection';

interface CardsOfDayProps {
  title: string;
  /** Stands above the cards. */
  summary?: ReactNode;
  children: ReactNode;
}

/** A day as a list of its records. */
export const CardsOfDay = ({ title, summary, children }: CardsOfDayProps) => (
  <SafeScrollView contentContainerStyle={styles.content}>
    {summary}
    <RecordListSection title={title}>{children}</RecordListSection>
  </SafeScrollView>
);

const styles = StyleSheet.create({ content: { paddingBottom: 32 } });

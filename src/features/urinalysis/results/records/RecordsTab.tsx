/*
 * Lists the collector's records as cards under month headings and loads older ones as the end of
 * the list comes near. The hook runs the first load and owns the pull and the hint, while records
 * and paging flags are read from the collector, so the observer redraws as pages arrive. A press
 * hands both the record and the collector to the next screen, which can then go on with what is
 * already loaded.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { SafeSectionList } from '../../../../common/components/lists/SafeLists';
import { LoadGuard } from '../../../../common/components/placeholders/LoadGuard';
import { BodyTextV2, Title1TextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import { byMonth } from '../../../../health_data/lists/byMonth';
import type { Navigation } from '../../../../navigation/routeTypes';
import { NoResults } from './NoResults';
import type { ResultTabProps } from './ToiletUrinalysisDetail';
import { UrinalysisResultCard } from './UrinalysisResultCard';
import { useResultTab } from './useResultTab';

/** Every result as a card, by month. */
export const RecordsTab = observer(function RecordsTab({ collector, scrollProps }: ResultTabProps) {
  const { colors } = useTheme();
  const navigation = useNavigation<Navigation>();
  // The first load goes backward and asks for at most 8 records; the rest follow through
  // `loadOlder`.
  const tab = useResultTab(collector, () => collector.backward({ limit: 8 }));
  const { records, backwarding, backwardExhausted } = collector;

  if (tab.state !== 'loaded') return <LoadGuard state={tab.state} onRetry={tab.load} />;
  // Reached after a finished load, so an empty list here really means no results.
  if (!records.length) return <NoResults refreshControl={tab.refreshControl} hint={tab.hint} />;
  // `toReversed` copies, so the array that the other tab and later screens share keeps its order.
  return (
    <SafeSectionList
      {...scrollProps}
      sections={byMonth(records.toReversed())}
      keyExtractor={({ id }) => id}
      stickySectionHeadersEnabled={false}
      refreshControl={tab.refreshControl}
      onEndReached={() => void tab.loadOlder()}
      ListHeaderComponent={tab.hint}
      renderSectionHeader={({ section: { title } }) => (
        <Title1TextV2 accessibilityRole="header" style={styles.month}>
          {title}
        </Title1TextV2>
      )}
      renderItem={({ item }) => (
        <View style={styles.card}>
          <UrinalysisResultCard
            record={item}
            onPress={() => navigation.navigate('ToiletUrinalysisRecord', { record: item, collector })}
          />
        </View>
      )}
      ListFooterComponent={
        <View style={styles.footer}>
          {backwarding && <ActivityIndicator color={colors.main} />}
          {!backwarding && backwardExhausted && <BodyTextV2 color="gray50">没有更多数据了</BodyTextV2>}
        </View>
      }
    />
  );
});

/**
 * The footer has a fixed height, so the list does not jump when the spinner gives way to the
 * closing text.
 */
const styles = StyleSheet.create({
  month: { paddingTop: 20, paddingHorizontal: 16 },
  card: { marginHorizontal: 16 },
  footer: { alignItems: 'center', height: 100, paddingTop: 20 },
});

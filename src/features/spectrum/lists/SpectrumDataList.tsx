/*
 * Lays the spectrum out as four pages side by side: the counts, then the facts, the surroundings
 * and the risks. The items are sorted on the way into their page, and a tap on a row goes back to
 * the parent with the item and its category. The parent also owns the index of the page, and hears
 * through onSnapToItem when another one has come to the front.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { EmptyBox } from '../../../common/components/placeholders/EmptyBox';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { STATISTIC_STATE_MAP, type SpectrumData, type SpectrumItem, type SpectrumStatistic } from '../spectrumData';
import { byGravity, surroundingsByGravity } from './listing';
import { Pages } from './Pages';
import { SpectrumRow } from './SpectrumRow';
import { StatisticCard } from './StatisticCard';

interface SpectrumDataListProps {
  data: SpectrumData;
  statisticData: SpectrumStatistic;
  /** The page to show, 0 to 3. */
  index: number;
  onSnapToItem: (page: number) => void;
  goDetail: (item: SpectrumItem, category: string) => void;
  /** Somebody wants to see more of a category. */
  selectType: (category: string) => void;
}

/** The spectrum in words: a page with the counts, and one for each category. */
export const SpectrumDataList = withAppContext(['headLineManager'])(function SpectrumDataList({
  data,
  statisticData,
  index,
  onSnapToItem,
  goDetail,
  selectType,
  headLineManager,
}: SpectrumDataListProps & FromAppContext<'headLineManager'>) {
  // The ids that the person follows. They order the facts and risks among equals and mark the
  // rows, while the surroundings are sorted by gravity alone.
  const { attentions } = headLineManager;
  const pageOf = (category: string, items: readonly SpectrumItem[]) => (
    <Items category={category} items={items} attentions={attentions} goDetail={goDetail} />
  );
  // The order of the children is what index counts: 0 for the cards, 1 for facts, 2 for env_data
  // and 3 for risks. Moving a page here changes what the parent's numbers mean.
  return (
    <Pages index={index} onSnapToItem={onSnapToItem}>
      <ScrollView contentContainerStyle={styles.cards}>
        {(Object.keys(statisticData) as (keyof SpectrumStatistic)[]).map((category) => (
          <StatisticCard
            key={category}
            category={category}
            statistic={statisticData[category]}
            onPress={() => selectType(category)}
          />
        ))}
      </ScrollView>
      {pageOf('facts', byGravity(data.facts, attentions))}
      {pageOf('env_data', surroundingsByGravity(data.env_data))}
      {pageOf('risks', byGravity(data.risks, attentions))}
    </Pages>
  );
});

interface ItemsProps extends Pick<SpectrumDataListProps, 'goDetail'> {
  category: string;
  items: readonly SpectrumItem[];
  attentions: readonly string[];
}

/**
 * One category as a list of rows, already sorted by the caller.
 */
function Items({ category, items, attentions, goDetail }: ItemsProps) {
  const { colors } = useTheme();
  // A category missing from the data arrives here as an empty list too, because the sorting
  // functions put one in its place. STATISTIC_STATE_MAP must have a text for every category that
  // gets a page.
  if (!items.length) {
    return (
      <View style={styles.page}>
        <EmptyBox text={STATISTIC_STATE_MAP[category]!} />
      </View>
    );
  }
  // The box clips its rows to the round corners, and each row but the first draws the line above
  // it. A tap hands on a shallow copy, so replacing a field of it leaves the listed item alone.
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View style={[styles.box, { backgroundColor: colors.white10 }]}>
        {items.map((item, place) => (
          <View key={place} style={place > 0 && [styles.divided, { borderColor: colors.white10 }]}>
            <SpectrumRow
              item={item}
              category={category}
              isFollowed={attentions.includes(item.id)}
              onPress={() => goDetail({ ...item }, category)}
            />
          </View>
        ))}
      </View>
    </ScrollView>
  );
}

/** The last row must not end under the round button. */
const BELOW = 32 + 54 + 16;

const styles = StyleSheet.create({
  page: { paddingTop: 16, paddingHorizontal: 16, paddingBottom: BELOW },
  cards: { gap: 12, paddingTop: 16, paddingHorizontal: 16, paddingBottom: BELOW },
  box: { borderRadius: 12, overflow: 'hidden' },
  divided: { borderTopWidth: 1 },
});

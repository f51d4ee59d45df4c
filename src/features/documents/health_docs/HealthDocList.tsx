/*
 * Shows the signed-in person's documents as cards that open the reader. `useDocs` supplies the
 * documents, the failure flag and both loaders; the screen keeps no state of its own. Reaching the
 * end of the list asks for older documents, and a tap passes on the id, type and title.
 */
import dayjs from 'dayjs';
import { FlatList, StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { LoadFailedView } from '../../../common/components/placeholders/LoadFailedView';
import { BodyTextV2, Footnote1TextV2, Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { DocSign } from './DocSign';
import { titleOf } from './healthDocuments';
import { useDocs } from './useDocs';

type Props = ScreenProps<'HealthDocList'> & FromAppContext<'session'>;

/** All that hospitals and laboratories have written about the person, newest first. */
export default withAppContext(['session'])(function HealthDocList({ session, navigation }: Props) {
  const { colors } = useTheme();
  const { docs, hasFailed, loadFirst, loadOlder } = useDocs(session);
  // A failure takes over the screen only while there is nothing to show. If 20 documents are
  // listed and loading more fails, they stay.
  if (hasFailed && !docs.length) return <LoadFailedView titleTop="暂无数据" onRetry={loadFirst} />;
  // Rows are keyed by id, so `docs` must hold each id once, even where two pages overlap. Older
  // ones are asked for when the end is within half a visible length: 400 points in a list 800
  // high. Times are Unix seconds, and a missing or zero one leaves the date blank; without
  // Boolean, a zero would be printed as 0.
  return (
    <FlatList
      style={{ backgroundColor: colors.mainGround }}
      contentContainerStyle={styles.content}
      data={docs}
      keyExtractor={({ id }) => id}
      onEndReachedThreshold={0.5}
      onEndReached={() => void loadOlder()}
      ListHeaderComponent={
        docs.length ? null : (
          <BodyTextV2 color="gray50" style={styles.nothing}>
            暂无数据
          </BodyTextV2>
        )
      }
      renderItem={({ item: { id, type, content, updated_time } }) => (
        <Button
          style={styles.card}
          onPress={() => navigation.navigate('HealthDocReader', { docId: id, docType: type, docTitle: titleOf(content) })}
        >
          <DocSign type={type} />
          <View style={styles.texts}>
            <Title3TextV2 numberOfLines={2}>{titleOf(content)}</Title3TextV2>
            <View style={styles.line}>
              <Footnote1TextV2 color="gray50" style={styles.date}>
                {Boolean(updated_time) && dayjs.unix(updated_time!).format('YYYY年M月D日')}
              </Footnote1TextV2>
              <Footnote1TextV2 color="gray50">详情</Footnote1TextV2>
              <Icon icon={IconNames.FORWARD} size={16} color="gray35" />
            </View>
          </View>
        </Button>
      )}
    />
  );
});

/**
 * `date` takes the free width of its line even when it is empty, which keeps the link text and
 * arrow at the right edge. `texts` does the same beside the sign, so long titles wrap inside the
 * card.
 */
const styles = StyleSheet.create({
  content: { gap: 12, padding: 16 },
  nothing: { paddingVertical: 12, textAlign: 'center' },
  card: { flexDirection: 'row', gap: 12, padding: 12, borderRadius: 12, backgroundColor: 'white' },
  texts: { flex: 1, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  date: { flex: 1 },
});

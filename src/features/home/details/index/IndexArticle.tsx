/*
 * Draws a tappable row that asks what an index is and opens the screen that explains it. The name
 * and the article come from the caller, and the language flag comes from the app context; a tap
 * passes all three on unchanged.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../../common/components/Icon';
import { useTheme } from '../../../../common/components/theme';
import { Footnote1TextV2, Title3TextV2 } from '../../../../common/components/typography';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import type { Navigation } from '../../../../navigation/routeTypes';

interface IndexArticleProps {
  navigation: Navigation;
  /**
   * Goes into the question and is also sent on as the term, so the row and the opened screen speak
   * of the same index.
   */
  name: string;
  article: string;
}

/** Leads to what an index means. */
export const IndexArticle = withAppContext(['appSpace'])(function IndexArticle({
  appSpace: { canSpeakChinese: canSpeak },
  navigation,
  name,
  article,
}: IndexArticleProps & FromAppContext<'appSpace'>) {
  const { colors } = useTheme();
  return (
    <Button
      style={styles.row}
      onPress={() => navigation.navigate('IndexDescription', { term: { name }, article, background: 'background1', canSpeak })}
    >
      <View style={[styles.badge, { backgroundColor: colors.lightGray }]}>
        <Icon icon={IconNames.CIRCLE_EXPLAIN} />
      </View>
      <View style={styles.text}>
        <Title3TextV2>{`什么是${name}?`}</Title3TextV2>
        <Footnote1TextV2 color="gray50">澜栖官方</Footnote1TextV2>
      </View>
    </Button>
  );
});

/**
 * The radius of 22 is half of 44, which makes the badge a circle.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'flex-start', gap: 12 },
  badge: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44, borderRadius: 22 },
  text: { flex: 1 },
});

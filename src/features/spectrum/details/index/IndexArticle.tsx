/*
 * Draws a row that asks what the index is and opens the article on the IndexDescription screen.
 * The article comes in as a prop and is handed on as it is, so nothing is loaded here. Whether the
 * phone can speak Chinese is read from appSpace and travels along as canSpeak.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { IconNames } from '../../../../common/components/icons/Icon';
import { IconDisc } from '../../../../common/components/icons/IconDisc';
import { Footnote1TextV2, Title3TextV2 } from '../../../../common/components/text/typography';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import type { Navigation } from '../../../../navigation/routeTypes';

interface IndexArticleProps {
  navigation: Navigation;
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
  // The term passed on holds nothing but the name, so the target screen can't count on other
  // fields of a LabTestTerm here.
  return (
    <Button
      style={styles.row}
      onPress={() => navigation.navigate('IndexDescription', { term: { name }, article, background: 'background1', canSpeak })}
    >
      <IconDisc icon={IconNames.CIRCLE_EXPLAIN} size={44} iconSize={24} ground="lightGray" />
      <View style={styles.text}>
        <Title3TextV2>{`什么是${name}?`}</Title3TextV2>
        <Footnote1TextV2 color="gray50">澜栖官方</Footnote1TextV2>
      </View>
    </Button>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'flex-start', gap: 12 },
  text: { flex: 1 },
});

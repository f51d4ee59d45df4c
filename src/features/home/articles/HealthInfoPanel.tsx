/*
 * Renders the articles that articleManager holds as one large card and, below it, a card of rows.
 * Nothing is fetched here; the panel draws what the manager has. Both layouts share the cover and
 * the footer, and both open an article by passing its path and title to the HealthInformation
 * screen. Fields of an article may be missing, so defaults stand in where they are needed.
 */
import { useNavigation } from '@react-navigation/native';
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { ServerImage } from '../../../common/components/pictures/ServerImage';
import { BodyTextV2, Footnote1TextV2, Title2TextV2, Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { Navigation } from '../../../navigation/routeTypes';
import type { HomeArticle } from '../ArticleManager';
import { PanelHeading } from '../shared/PanelHeading';

/** The newest articles on health: the first large, three more below. */
export const HealthInfoPanel = withAppContext(['articleManager'])(function HealthInfoPanel({
  articleManager,
}: FromAppContext<'articleManager'>) {
  const { colors } = useTheme();
  // The manager appends at each refresh, so its list can outgrow the panel. Of six articles the
  // first becomes the large card, the next three become rows, and two are not shown; with a single
  // article the second card is left out.
  const [first, ...others] = articleManager.lists.slice(0, 4);
  if (!first) return null;

  const card = [styles.card, { backgroundColor: colors.white10 }];
  return (
    <View>
      <PanelHeading title="健康信息" />
      <LargeArticle article={first} style={card} />
      {others.length > 0 && (
        <View style={[card, styles.others]}>
          {others.map((article, index) => (
            <ArticleRow key={article.id ?? index} article={article} isLast={index === others.length - 1} />
          ))}
        </View>
      )}
    </View>
  );
});

/**
 * A hook, since it calls useNavigation: call it during render and not inside the press handler.
 * That is also why each row is a component of its own, where the call happens once per article and
 * not in a loop.
 */
function useOpen({ path = '', title = '' }: HomeArticle) {
  const navigation = useNavigation<Navigation>();
  return () => navigation.navigate('HealthInformation', { uri: path, title });
}

/**
 * The shared card style comes first, so the large style wins where both set the same thing. Of the
 * least height of 341 the cover takes 193, which leaves 148 for the texts.
 */
function LargeArticle({ article, style }: { article: HomeArticle; style: object }) {
  return (
    <Button style={[style, styles.large]} onPress={useOpen(article)}>
      <Cover article={article} style={styles.largeCover} />
      <View style={styles.largeTexts}>
        <Title2TextV2 color="white">{article.title}</Title2TextV2>
        <BodyTextV2 color="white50" numberOfLines={2}>
          {article.subtitle}
        </BodyTextV2>
        <Footer article={article} />
      </View>
    </Button>
  );
}

/**
 * The line belongs to the row above it, so three rows have two lines and none follows the last.
 */
function ArticleRow({ article, isLast }: { article: HomeArticle; isLast: boolean }) {
  const { colors, spacings } = useTheme();
  return (
    <View>
      <Button style={styles.row} onPress={useOpen(article)}>
        <Cover article={article} style={styles.rowCover} />
        <View style={styles.rowTexts}>
          <Title3TextV2 color="white">{article.title}</Title3TextV2>
          <BodyTextV2 color="white50" numberOfLines={1}>
            {article.subtitle}
          </BodyTextV2>
          <Footer article={article} />
        </View>
      </Button>
      {!isLast && <View style={[styles.line, { height: spacings.thinLineWidth, backgroundColor: colors.white30 }]} />}
    </View>
  );
}

/**
 * Only the first path is used. An article without covers draws no picture, and in a row the texts
 * then take up its width.
 */
const Cover = ({ article: { coverPaths = [] }, style }: { article: HomeArticle; style: object }) =>
  coverPaths[0] && <ServerImage uri={coverPaths[0]} style={style} />;

/**
 * publishTime is in seconds, hence dayjs.unix; plain dayjs would take it for milliseconds. Without
 * a time the empty text stays, so that space-between still pushes the count to the right. The
 * no-break space holds the number and its word together.
 */
const Footer = ({ article: { publishTime, readCount = 0 } }: { article: HomeArticle }) => (
  <View style={styles.footer}>
    <Footnote1TextV2 color="white50">{publishTime ? dayjs.unix(publishTime).format('YYYY-MM-DD') : ''}</Footnote1TextV2>
    <Footnote1TextV2 color="white50">{`${readCount}\u00a0浏览`}</Footnote1TextV2>
  </View>
);

const styles = StyleSheet.create({
  card: { borderRadius: 12, overflow: 'hidden' },
  large: { alignItems: 'stretch', justifyContent: 'flex-start', minHeight: 341 },
  largeCover: { height: 193 },
  largeTexts: { flex: 1, gap: 8, padding: 16 },
  others: { marginTop: 20 },
  row: { flexDirection: 'row', gap: 12, minHeight: 113, padding: 16 },
  rowCover: { width: 100, height: 80, borderRadius: 8 },
  rowTexts: { flex: 1, gap: 4 },
  line: { alignSelf: 'center', width: '80%' },
  footer: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 12, marginTop: 'auto' },
});

import { useLayoutEffect } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { SpeechIndicator } from '../../../../common/components/SpeechIndicator';
import { HeadlineTextV2, HeadTextV2, Title1TextV2, Title3TextV2 } from '../../../../common/components/text/typography';
import { recordOf, text } from '../../../../ground/readers';
import { NAVIGATION_TOP_AREA_HEIGHT } from '../../../../navigation/headerHeight';
import { NavRightButton } from '../../../../navigation/legacyHeader';
import type { ScreenProps } from '../../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../../navigation/useHeaderScroll';
import { ArticleGround, GROUND_RATIO } from './ArticleGround';
import { useReadAloud } from './useReadAloud';

const readTerm = recordOf({}, { name: text });

/** What an index means, to read or to listen to. */
export default function IndexDescription({ navigation, route: { params = {} } }: ScreenProps<'IndexDescription'>) {
  const name = readTerm(params.term)?.name ?? '';
  const article = text(params.article) ?? '';
  const canSpeak = params.canSpeak === true;
  const scrollProps = useHeaderScroll(navigation);
  const { isSpeaking, toggle } = useReadAloud(article, canSpeak);

  useLayoutEffect(() => {
    const speechButton = () => (
      <NavRightButton
        accessibilityLabel="朗读"
        aria-pressed={isSpeaking}
        accessibilityState={{ selected: isSpeaking }}
        onPress={() => void toggle()}
      >
        <SpeechIndicator playing={isSpeaking} size={28} />
      </NavRightButton>
    );
    navigation.setOptions({ title: name, headerRight: canSpeak ? speechButton : undefined });
    // eslint-disable-next-line react-hooks/exhaustive-deps -- the function changes only with the article
  }, [navigation, name, article, canSpeak, isSpeaking]);

  return (
    <Animated.ScrollView {...scrollProps} style={styles.screen}>
      <ArticleGround name={text(params.background)} />
      <View style={styles.content}>
        <View style={styles.head}>
          <HeadlineTextV2 accessibilityRole="header">{name}</HeadlineTextV2>
        </View>
        <Title1TextV2 accessibilityRole="header">指标解释</Title1TextV2>
        {paragraphsOf(article).map(([heading, ...lines], index) => (
          <View key={index} style={styles.paragraph}>
            <Title3TextV2 accessibilityRole="header" color="main" style={styles.heading}>
              {heading}
            </Title3TextV2>
            {lines.map((line, index) => (
              <HeadTextV2 key={index}>{line}</HeadTextV2>
            ))}
          </View>
        ))}
      </View>
    </Animated.ScrollView>
  );
}

const paragraphsOf = (article: string) =>
  article
    .trim()
    .split('\n\n')
    .map((paragraph) => paragraph.split('\n'));

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  content: { paddingHorizontal: 32, paddingBottom: 48 },
  head: { aspectRatio: GROUND_RATIO, marginHorizontal: -32, paddingHorizontal: 32, paddingTop: NAVIGATION_TOP_AREA_HEIGHT },
  paragraph: { marginTop: 20 },
  heading: { marginBottom: 4, fontWeight: '600' },
});

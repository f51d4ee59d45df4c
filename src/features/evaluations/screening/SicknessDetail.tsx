/*
 * Shows what SickListInfo holds about one disease: its name, a description, the screening methods
 * and the literature, with a button at the end that opens a conversation. The route brings just
 * the id, and everything about the disease is looked up from it. The conversation manager comes
 * from the app context through the wrapper at the export, and serves just to tell which
 * conversation to open.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { NothingToShow } from '../../../common/components/placeholders/NothingToShow';
import { BodyTextV2, Footnote1TextV2, HeadTextV2, Title2TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { anyId } from '../../../ground/readers';
import { HEADER_HEIGHT } from '../../../navigation/headerHeight';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import { ScreeningHeading } from './ScreeningHeading';
import { SickListInfo } from './sickList';
import { SicknessSign } from './SicknessSign';

/**
 * The key named here has to match the one passed to withAppContext below, which supplies the prop.
 */
type Props = ScreenProps<'SicknessDetailScreen'> & FromAppContext<'conversationManager'>;

/** What a disease is, and how people look for it in time. */
function SicknessDetail({ conversationManager, navigation, route }: Props) {
  const { colors } = useTheme();
  const scrollProps = useHeaderScroll(navigation);
  const info = SickListInfo.get(anyId(route.params?.sick_id) ?? '');
  // This return has to stay below the hooks: React needs the same hooks in the same order on each
  // render, also when the id changes from an unknown one to a known one.
  if (!info) return <NothingToShow dark />;

  // Method names and literature lines serve as React keys, so each must be unique within its
  // disease. consultId is read at the moment of the press and not while rendering, so a value set
  // in between is still picked up.
  return (
    <SafeScrollView {...scrollProps} style={{ backgroundColor: colors.dark }} contentContainerStyle={styles.content}>
      <LinearGradient colors={['#00DCCA4D', '#00DCCA00']} style={styles.light} />
      <View style={styles.sign}>
        <SicknessSign name={info.img} size={160} />
      </View>
      <ScreeningHeading size={28} style={styles.name}>
        {info.name}
      </ScreeningHeading>
      <View style={[styles.label, { backgroundColor: colors.white10 }]}>
        <View style={[styles.square, { backgroundColor: colors.green }]} />
        <BodyTextV2 color="white">{info.subTitle}</BodyTextV2>
      </View>

      <Heading title="疾病简介" />
      <Box>
        <HeadTextV2 color="white75">{info.description}</HeadTextV2>
      </Box>
      <Heading title="筛查方法" />
      {info.screening_method.map(({ name, method }) => (
        <Box key={name}>
          <Title2TextV2 color="white">{name}</Title2TextV2>
          <BodyTextV2 color="white50">{method}</BodyTextV2>
        </Box>
      ))}
      <Heading title="参考文献" />
      <Box>
        {info.document.map((line) => (
          <Footnote1TextV2 key={line} color="white50">
            {line}
          </Footnote1TextV2>
        ))}
      </Box>
      <Button
        style={[styles.consult, { borderColor: colors.green }]}
        onPress={() => navigation.navigate('NewConversation', { convId: conversationManager.consultId })}
      >
        <HeadTextV2 color="green">仍有疑问？点击咨询医生</HeadTextV2>
      </Button>
    </SafeScrollView>
  );
}

/**
 * The wrapped component is what navigation has to get; the bare one would lack
 * conversationManager.
 */
export default withAppContext(['conversationManager'])(SicknessDetail);

/**
 * The view is aligned to the start and so shrinks to its title, which makes the bar below as wide
 * as the text.
 */
const Heading = ({ title }: { title: string }) => (
  <View style={styles.heading}>
    <ScreeningHeading size={22}>{title}</ScreeningHeading>
    <LinearGradient colors={['#00DCCA', '#00DCCA00']} start={[0, 0]} end={[1, 0]} style={styles.bar} />
  </View>
);

/**
 * A component of its own so that it can ask the theme for its background, which a static style
 * sheet cannot do.
 */
function Box({ children }: { children: ReactNode }) {
  const { colors } = useTheme();
  return <View style={[styles.box, { backgroundColor: colors.white10 }]}>{children}</View>;
}

/**
 * The light and the sign are positioned absolutely, so the gap and padding of the content do not
 * move them, and the light reaches both screen edges. They come before the texts and therefore lie
 * behind them. The name takes at most 70% of the width, which leaves room for the sign on the
 * right.
 */
const styles = StyleSheet.create({
  content: { gap: 12, paddingTop: HEADER_HEIGHT + 24, paddingHorizontal: 16, paddingBottom: 40 },
  light: { position: 'absolute', top: 0, left: 0, right: 0, height: 337 },
  sign: { position: 'absolute', top: HEADER_HEIGHT - 8, right: -24 },
  name: { maxWidth: '70%' },
  label: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 8,
    paddingVertical: 6,
    paddingHorizontal: 14,
    borderRadius: 18,
  },
  square: { width: 6, height: 6 },
  heading: { alignSelf: 'flex-start', marginTop: 20 },
  bar: { height: 4, borderRadius: 2 },
  box: { gap: 4, padding: 16, borderRadius: 12 },
  consult: { minHeight: 52, marginTop: 20, paddingVertical: 8, paddingHorizontal: 16, borderWidth: 1, borderRadius: 26 },
});

/*
 * Draws one suggestion as a card, with the contents chosen by its `title`. Most kinds share the
 * layout of `Offer`: a grey line, a large text, a picture and a link. The links here are only text
 * and an icon, because the press belongs to the whole card and is added by the ring around it;
 * `JourneyJoinCard` is the exception and has its own button.
 */
import loudspeaker from '@iconify-icons/fluent-emoji-flat/loudspeaker';
import microscope from '@iconify-icons/fluent-emoji-flat/microscope';
import medal from '@iconify-icons/fluent-emoji-flat/sports-medal';
import stethoscope from '@iconify-icons/fluent-emoji-flat/stethoscope';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { BigerDataText, Body3Text, CaptionText, DataSmallText, Title1Text } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { CardPicture } from './CardPicture';
import type { HomeSuggestion } from './HomeSuggestions';
import { JourneyJoinCard } from './JourneyJoinCard';

export function HomeSuggestionCard({ suggest }: { suggest: HomeSuggestion }) {
  const { colors } = useTheme();
  return <View style={[styles.card, { backgroundColor: colors.white10 }]}>{contentOf(suggest)}</View>;
}

/**
 * `title` tells the kinds apart, so each case can read its own `data` or `value`. The five cases
 * cover the whole union and there is no default, so a new kind needs a case here or its card stays
 * empty.
 */
function contentOf(suggest: HomeSuggestion) {
  switch (suggest.title) {
    case 'defaultImg':
      return <Evaluation />;
    case 'heartJourney':
      return <JourneyJoinCard data={suggest.data} />;
    // Null and an empty text both lead to the offer to fill in the questionnaire. A value such as
    // "85%" is split into a large "85" and a small " %".
    case 'healthRanking':
      return suggest.value ? <RankingValue value={suggest.value} /> : <RankingOffer />;
    case 'sickness_55_59':
      return (
        <Offer picture={stethoscope.body} intro="我们评估了您的专属状态" link="了解更多">
          <Title1Text color="white">推荐您进行以下</Title1Text>
          <Title1Text color="green">疾病筛查</Title1Text>
        </Offer>
      );
    // The text is cut after two lines, which keeps it above the link at the bottom.
    case 'banner':
      return (
        <Offer picture={loudspeaker.body} intro={suggest.data.title} link="了解更多">
          <Title1Text color="white" numberOfLines={2} style={styles.banner}>
            {suggest.data.content}
          </Title1Text>
        </Offer>
      );
  }
}

/**
 * The dark pill looks like a button but handles no press of its own; a tap on it counts as a tap
 * on the card.
 */
function Evaluation() {
  const { colors } = useTheme();
  return (
    <View style={styles.content}>
      <CardPicture body={microscope.body} />
      <View style={[styles.tag, { backgroundColor: colors.green }]}>
        <CaptionText color="dark">推荐</CaptionText>
      </View>
      <View style={styles.line}>
        <Title1Text color="green">多维度</Title1Text>
        <Title1Text color="white">健康测评</Title1Text>
      </View>
      <Body3Text color="white50">精准分析你的健康状态</Body3Text>
      <View style={[styles.start, { backgroundColor: colors.dark }]}>
        <Body3Text color="white">马上去测评</Body3Text>
        <Icon icon={IconNames.FORWARD} size={14} color="white" />
      </View>
    </View>
  );
}

/**
 * What the offers have in common; the large text comes as children, since its colours and lines
 * differ.
 */
interface OfferProps {
  /**
   * The inside of an SVG drawing as markup, without the `svg` element around it.
   */
  picture: string;
  intro?: string;
  /**
   * The words of the link, not an address.
   */
  link: string;
  /** Where the link stands. */
  linkAbove?: boolean;
  children: ReactNode;
}

/**
 * Link and picture share the right side, so they move together. With the link below, a picture of
 * 96 starts 36 from the bottom and leaves 16 of the card's 148 above it. With the link above, the
 * picture drops to 16 and leaves 36 at the top for the link.
 */
const Offer = ({ picture, intro, link, linkAbove, children }: OfferProps) => (
  <View style={styles.content}>
    <CardPicture body={picture} raised={!linkAbove} />
    <Body3Text color="white50" numberOfLines={1} style={styles.intro}>
      {intro}
    </Body3Text>
    {children}
    <Link text={link} above={linkAbove} />
  </View>
);

/**
 * Stands in the place of `RankingValue` until there is a value; both have their link at the top.
 */
const RankingOffer = () => (
  <Offer picture={medal.body} intro="完成健康问卷" link="更多" linkAbove>
    <Title1Text color="white">获得您在全国范围内</Title1Text>
    <Title1Text color="green">健康排名</Title1Text>
  </Offer>
);

/** The last sign of the value is its unit. */
const RankingValue = ({ value }: { value: string }) => (
  <View style={styles.content}>
    <Body3Text color="white50">您的健康状态优于</Body3Text>
    <Link text="更多" above />
    <View style={styles.ranking}>
      <View style={styles.line}>
        <BigerDataText color="green">{value.slice(0, -1)}</BigerDataText>
        <DataSmallText color="green">{` ${value.slice(-1)}`}</DataSmallText>
      </View>
      <View>
        <Body3Text color="white">年龄在55岁~59岁</Body3Text>
        <Body3Text color="white">之间全国的人</Body3Text>
      </View>
    </View>
  </View>
);

/**
 * Positioned absolutely, so it takes no room in the column of texts. Without `above` it stands at
 * the bottom.
 */
const Link = ({ text, above }: { text: string; above?: boolean }) => (
  <View style={[styles.link, above ? styles.above : styles.below]}>
    <Body3Text color="white50">{text}</Body3Text>
    <Icon icon={IconNames.FORWARD} size={14} color="white50" />
  </View>
);

/**
 * The picture reaches at most 12 + 96 = 108 in from the right edge. The texts end 16 + 104 = 120
 * in, so 12 stay free between them. `marginTop: 'auto'` pushes the pill and the ranking to the
 * bottom of the card.
 */
const styles = StyleSheet.create({
  card: { flex: 1, borderRadius: 8, overflow: 'hidden' },
  content: { flex: 1, padding: 16 },
  line: { flexDirection: 'row', alignItems: 'baseline' },
  tag: { position: 'absolute', top: 0, right: 16, paddingHorizontal: 8, borderBottomLeftRadius: 6, borderBottomRightRadius: 6 },
  start: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 4,
    marginTop: 'auto',
    paddingVertical: 4,
    paddingHorizontal: 12,
    borderRadius: 16,
  },
  intro: { marginBottom: 4, paddingRight: 104 },
  banner: { paddingRight: 104 },
  ranking: { flexDirection: 'row', alignItems: 'center', gap: 16, marginTop: 'auto' },
  link: { position: 'absolute', right: 12, flexDirection: 'row', alignItems: 'center' },
  above: { top: 16 },
  below: { bottom: 8 },
});

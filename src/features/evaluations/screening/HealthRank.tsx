/*
 * Shows a health ranking as one big number over a drawn background, followed by fixed explanations
 * in a white panel. The number and the action for ranking again both come from the route
 * parameters, and each can be absent: the number then turns into dashes and the button is left
 * out. The button stands below the scroll view, so it stays in sight while the texts scroll.
 */
import medal from '@iconify-icons/fluent-emoji-flat/sports-medal';
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { BodyText, DataSmallText, HeadTextV2, LargeDataText, Title2TextV2 } from '../../../common/components/text/typography';
import { moved } from '../../../common/img/moved';
import { anyRecord, text } from '../../../ground/readers';
import { HEADER_HEIGHT } from '../../../navigation/headerHeight';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import { Drawing } from '../../../platform/views/Drawing';
import { ActionButton } from '../components/ActionButton';

/**
 * Goes into text colours, styles and the SVG string alike, so it has to be a notation that all of
 * them accept.
 */
const TEAL = '#00DCCA';

const MEANING =
  '健康排名是指您的身体情况在中国特定人群中的所在位置。健康排名越靠前，即健康状态越好。 健康评估结果是综合各种因素对身体健康状态的叠加影响后得出的，而排名则是在特定的年龄群中进行排名， 为范围区间，供用户参考。';
const INFLUENCE =
  '健康排名由于是根据用户的自行的问卷填写结果，其主要侧重于长期的慢性病跟踪， 以及在特定年龄人群中的位次结果，因此健康状态在短时间内进行的微小波动，几乎不会对排名造成影响。 根据健康排名计算原理，仅有在以下情况出现时，健康排名可能会会产生较大变化：';
/**
 * Continues the sentence that INFLUENCE ends with a colon. Each text is also the React key of its
 * row, so no two may be equal.
 */
const CHANGES = [
  '用户年龄增长后，不再原在的年龄分段中',
  '用户确诊更为严重的慢性疾病',
  '用户的慢性疾病得到治愈',
  '某种慢性病的流行病学数据发生较大变化',
];

/** Where somebody's health stands among people of the same age. */
function HealthRank({ navigation, route }: ScreenProps<'HealthRank'>) {
  const { width } = useWindowDimensions();
  const scrollProps = useHeaderScroll(navigation);
  // Without parameters the screen still renders, with dashes and no button.
  const { suggest, startQnr } = route.params ?? {};
  // The last sign is the unit.
  const value = text(anyRecord(suggest).value) || '--';

  // The value is cut before its last character: "85%" gives a large "85" and a small " %". The
  // placeholder "--" passes through the same cut and gives "-" and " -", so it needs two
  // characters to fill both places.
  return (
    <View style={styles.screen}>
      <SafeScrollView {...scrollProps} contentContainerStyle={styles.content}>
        <View style={[styles.ground, { height: (width * 340) / 375 }]}>
          <Drawing viewBox="0 0 375 340" body={GROUND} />
        </View>
        <View style={styles.head}>
          <BodyText color="rgba(0,0,0,0.5)">您的健康状态优于</BodyText>
          <View style={styles.value}>
            <LargeDataText color={TEAL} style={styles.number}>
              {value.slice(0, -1)}
            </LargeDataText>
            <DataSmallText color={TEAL}>{` ${value.slice(-1)}`}</DataSmallText>
          </View>
        </View>
        <View style={styles.panel}>
          <Box title="什么是健康排名">
            <HeadTextV2 color="gray70">{MEANING}</HeadTextV2>
          </Box>
          <Box title="如何影响健康排名">
            <HeadTextV2 color="gray70">{INFLUENCE}</HeadTextV2>
            {CHANGES.map((change) => (
              <View key={change} style={styles.change}>
                <View style={styles.dot} />
                <HeadTextV2 color="gray70" style={styles.changeText}>
                  {change}
                </HeadTextV2>
              </View>
            ))}
          </Box>
        </View>
      </SafeScrollView>
      {typeof startQnr === 'function' && (
        <View style={styles.footer}>
          {/* It puts another screen in this one's place, which a second tap could still hit. */}
          <ActionButton title="重新排名" onPress={() => navigation.isFocused() && startQnr()} />
        </View>
      )}
    </View>
  );
}

export default HealthRank;

const Box = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.box}>
    <Title2TextV2 role="heading">{title}</Title2TextV2>
    {children}
  </View>
);

/**
 * The field is 375 × 340, the same ratio from which the screen computes the height: a width of 750
 * gives 680. The lower edge of the tinted shape is a curve from 230 at the sides down to 285 in
 * the middle, so it ends within the field. Both rings share the centre 296, 128.
 */
const GROUND = `
<path fill="${TEAL}" fill-opacity=".12" d="M0 0H375V230Q190 340 0 230z"/>
<g fill="none" stroke="${TEAL}" stroke-opacity=".16" stroke-width="14"><circle cx="296" cy="128" r="70"/><circle cx="296" cy="128" r="112"/></g>
${moved(248, 80, 3, medal.body)}`;

/**
 * The ground is positioned absolutely and comes first among the children, so it takes no room and
 * lies behind the texts. flexGrow on both content and panel stretches the white panel to the
 * bottom when the texts are shorter than the screen.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#F1FBFA' },
  content: { flexGrow: 1, paddingTop: HEADER_HEIGHT + 16 },
  ground: { position: 'absolute', top: 0, left: 0, right: 0 },
  head: { gap: 8, paddingHorizontal: 24, paddingBottom: 32 },
  value: { flexDirection: 'row', alignItems: 'baseline' },
  number: { fontSize: 66 },
  panel: { flexGrow: 1, gap: 16, padding: 16, borderTopLeftRadius: 24, borderTopRightRadius: 24, backgroundColor: 'white' },
  box: { gap: 8, padding: 16, borderRadius: 16, backgroundColor: '#F7F9F9' },
  change: { flexDirection: 'row', gap: 10 },
  dot: { width: 8, height: 8, marginTop: 10, borderRadius: 4, backgroundColor: TEAL },
  changeText: { flex: 1 },
  footer: { paddingTop: 12, paddingHorizontal: 24, paddingBottom: 20, backgroundColor: 'white' },
});

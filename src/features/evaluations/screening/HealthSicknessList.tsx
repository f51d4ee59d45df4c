/*
 * Turns the controls from the route parameters into two lists of disease cards. The reader checks
 * the raw data first, then the controls with the ids "specified" and "all" are picked out. The
 * specified part comes first and appears just when it has items, each card followed by the data
 * behind it; the general heading shows even without items. A card gets its item and the
 * navigation, and opens the detail page by itself.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { BodyTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { anyId, listOf, recordOf, text, type Read } from '../../../ground/readers';
import { HEADER_HEIGHT } from '../../../navigation/headerHeight';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import { SpectrumLight } from '../../spectrum/SpectrumLight';
import { ScreeningHeading } from './ScreeningHeading';
import { SicknessCard } from './SicknessCard';

/**
 * The code below uses the fields of each first argument without a check, and treats those of the
 * second as possibly absent. A field that moves from one to the other needs its uses changed too.
 */
const readControls = listOf(
  recordOf(
    { id: anyId },
    {
      items: listOf(recordOf({ id: anyId }, { name: text })),
      /** What the person has told of earlier diseases. The second part of a reference names the disease. */
      health_info: listOf(recordOf({ term_ref: text }, { name: text })),
    },
  ),
);

/**
 * Derived from the reader, so the type follows when a field is added there.
 */
type Control = Read<typeof readControls>[number];

/** Which screenings the server recommends: for this person first, then for everybody of that age. */
function HealthSicknessList({ navigation, route }: ScreenProps<'HealthSicknessListScreen'>) {
  const { colors } = useTheme();
  const scrollProps = useHeaderScroll(navigation);
  // Data that cannot be read counts as no controls, which leaves just the general heading.
  const controls = readControls(route.params?.data) ?? [];
  // If an id occurs twice, the first control wins.
  const specified = controls.find(({ id }) => id === 'specified');
  const all = controls.find(({ id }) => id === 'all');

  // Boolean() around the length is needed: a bare 0 would be rendered as text outside a Text
  // element, which React Native rejects. The same test covers the non-null assertions inside that
  // block.
  return (
    <View style={[styles.screen, { backgroundColor: colors.dark }]}>
      <SpectrumLight />
      <SafeScrollView {...scrollProps} contentContainerStyle={styles.content}>
        {Boolean(specified?.items?.length) && (
          <>
            <Heading
              glows
              title="强烈建议您进行的筛查"
              text="我们通过对您的年龄段或过往病史进行分析，认为您在以下疾病状态有着很高的疾病风险，建议您按照推荐的频率进行筛查"
            />
            {specified!.items!.map((item, index) => (
              <View key={index}>
                <SicknessCard isSpecified data={item} navigation={navigation} />
                <Reasons history={historyOf(specified!, item.id)} />
              </View>
            ))}
          </>
        )}
        <Heading
          title="建议您进行以下筛查项目"
          text="列表中的筛查项目，是根据大数据以及文献分析进行显示推荐的。以下疾病类型根据您目前的状态极易高发，进行定期筛查可以确保健康延长生命"
        />
        {all?.items?.map((item, index) => (
          <SicknessCard key={index} data={item} navigation={navigation} />
        ))}
      </SafeScrollView>
    </View>
  );
}

export default HealthSicknessList;

/**
 * A reference such as "x:CKD" splits into "x" and "CKD", and the latter is compared with the id of
 * the item, including its case. A reference without a colon has no second part and matches
 * nothing. The first match gives the name; without one the result is undefined and Reasons leaves
 * out the history tag.
 */
const historyOf = ({ health_info = [] }: Control, sickId: string) =>
  health_info.find(({ term_ref }) => term_ref.split(':')[1] === sickId)?.name;

interface HeadingProps {
  title: string;
  text: string;
  glows?: boolean;
}

/**
 * The second colour is the same teal with zero alpha, so the line fades out from left to right
 * without changing its hue.
 */
const Heading = ({ title, text, glows }: HeadingProps) => (
  <View style={styles.heading}>
    <ScreeningHeading size={28}>{title}</ScreeningHeading>
    {glows && <LinearGradient colors={['#00DCCA', '#00DCCA00']} start={[0, 0]} end={[1, 0]} style={styles.glow} />}
    <BodyTextV2 color="white50">{text}</BodyTextV2>
  </View>
);

/** What a recommendation rests on. The server only has some for this age yet. */
function Reasons({ history }: { history?: string }) {
  const { colors } = useTheme();
  return (
    <View style={[styles.reasons, { borderColor: colors.white10 }]}>
      <BodyTextV2 color="white50">由以下数据评估</BodyTextV2>
      <View style={styles.tags}>
        <Tag label="年龄" value="55-59" />
        {history && <Tag label="病史" value={history} />}
      </View>
    </View>
  );
}

function Tag({ label, value }: { label: string; value: string }) {
  const { colors } = useTheme();
  return (
    <View style={styles.tag}>
      <BodyTextV2 color="white50">{label}</BodyTextV2>
      <View style={[styles.value, { backgroundColor: colors.white10 }]}>
        <BodyTextV2 color="white">{value}</BodyTextV2>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { gap: 16, paddingTop: HEADER_HEIGHT, paddingHorizontal: 16, paddingBottom: 40 },
  heading: { gap: 8, marginTop: 16 },
  glow: { width: 72, height: 4, borderRadius: 2, boxShadow: '0 0 12px #00DCCA' },
  reasons: { gap: 8, marginTop: 8, padding: 16, borderWidth: 1, borderRadius: 12 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 24, rowGap: 8 },
  tag: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  value: { paddingVertical: 2, paddingHorizontal: 10, borderRadius: 10 },
});

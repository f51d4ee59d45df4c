/*
 * Shows one risk, either as a finished result or as a placeholder, depending on what levelOf says
 * of its grade. An evaluated grade gives a card with a ribbon, a level bar, the state and the
 * advice, tinted in the colour of that level. Any other grade goes to PendingCard, with texts
 * picked by textsOf. Both branches sit inside the same AssessmentPage, so the icon and the
 * scrolling do not depend on the grade.
 */
import { StyleSheet, View } from 'react-native';

import {
  BodyTextV2,
  Footnote1TextV2,
  Title2TextV2,
  Title3TextV2,
  Title4Text,
} from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import type { Navigation } from '../../../../navigation/routeTypes';
import { Drawing } from '../../../../platform/views/Drawing';
import type { ChannelForm } from '../../ChannelForm';
import { AssessmentPage } from '../AssessmentPage';
import { LevelBar } from '../LevelBar';
import { PendingCard } from '../PendingCard';
import { getOneRiskAdditionalInfo, IS_COMPUTED, levelOf, WAITS_FOR_ANSWERS, type Assessment } from '../riskKinds';

interface RiskPageProps {
  /**
   * Serves here just to look up the icon, so a value of any type may come in.
   */
  riskId: unknown;
  risk: Assessment;
  /** Whether no risk at all has been assessed yet. */
  isFirst?: boolean;
  formData?: ChannelForm;
  navigation: Navigation;
  /** What lets the header follow. */
  scrollProps?: object;
}

/** What somebody may fall ill with, in the colour of its grade. */
export const RiskPage = ({ riskId, risk, isFirst = false, formData, navigation, scrollProps }: RiskPageProps) => (
  <AssessmentPage isRisk icon={getOneRiskAdditionalInfo(riskId)} assessment={risk} scrollProps={scrollProps}>
    {levelOf(risk.grade).isEvaluated ? (
      <RiskEvaluation risk={risk} />
    ) : (
      <PendingCard
        texts={textsOf(risk.grade, isFirst)}
        grade={risk.grade}
        asks={!isFirst}
        formData={formData}
        navigation={navigation}
      />
    )}
  </AssessmentPage>
);

const blocked =
  '当前你正处在生理期中或有肛门出血/痔疮的情况，尿液样本易受污染无法准确判断你的风险状况，请症状消失后再次进行检测。';

/**
 * The order matters: isFirst is tested before the grade, so grade 0 on a first visit still gives
 * the texts for no assessment yet. The comparison with 0 is strict, so an undefined grade does not
 * count as blocked. A grade that matches no case gives undefined, and PendingCard then gets no
 * texts from here.
 */
function textsOf(grade: number | undefined, isFirst: boolean) {
  if (isFirst) return { title: '暂无风险评估', explanation: '检测后将得到详尽的风险评估' };
  if (grade === 0) return { title: '当前无法评估', explanation: blocked };
  if (grade === WAITS_FOR_ANSWERS) return { title: '风险待评估', explanation: '回答问题得到详尽的风险评估' };
  if (grade === IS_COMPUTED) return { title: '风险更新中', explanation: '正在为你计算风险评估' };
  return undefined;
}

function RiskEvaluation({ risk: { grade, state, suggestion } }: { risk: Assessment }) {
  const { color } = levelOf(grade);
  // levelOf gives the name of a theme colour, which the theme turns into the value that the SVG of
  // the ribbon needs.
  const ink = useTheme().colors[color];
  return (
    <View style={styles.card}>
      <View style={styles.ribbon}>
        <View style={StyleSheet.absoluteFill}>
          <Drawing viewBox="0 0 112 40" body={ribbon(ink)} />
        </View>
        <Title4Text color="white">风险评估</Title4Text>
      </View>
      <View style={styles.level}>
        <LevelBar grade={grade} />
        <View style={styles.texts}>
          <Footnote1TextV2>{`等级${grade}`}</Footnote1TextV2>
          <Title2TextV2>{state}</Title2TextV2>
        </View>
      </View>
      <Title3TextV2 color={ink}>朔川建议</Title3TextV2>
      <BodyTextV2 color="gray70" style={styles.suggestion}>
        {suggestion}
      </BodyTextV2>
    </View>
  );
}

/** It is folded round the left edge of the card. */
const ribbon = (color: string) => `
<path fill="${color}" d="M0 32h8v8z"/><path fill="#000" fill-opacity=".25" d="M0 32h8v8z"/>
<path fill="${color}" d="M4 0h108L102 16l10 16H0V4a4 4 0 0 1 4-4z"/><path fill="#fff" fill-opacity=".22" d="M4 0h108l-2.500 4H0a4 4 0 0 1 4-4z"/>`;

/**
 * The ribbon starts 8 to the left of the card, which is the width of the folded corner in its
 * drawing, so the two must change together. It ends at 16 + 40 = 56, and the top padding of 64
 * leaves 8 before the level.
 */
const styles = StyleSheet.create({
  card: { gap: 8, padding: 20, paddingTop: 64, borderRadius: 20, backgroundColor: 'white' },
  ribbon: { position: 'absolute', top: 16, left: -8, width: 112, height: 40, paddingTop: 6, paddingLeft: 20 },
  level: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 8 },
  texts: { flex: 1, gap: 2 },
  suggestion: { textAlign: 'justify' },
});

/*
 * Shows one index, which the dashboard hands over whole in the route's parameters; only the
 * waiting questionnaire is taken from the channel. A grade of 0 or more leads to the result, and
 * anything else to a card that explains why there is none. The history follows in both cases.
 */
import { StyleSheet, View } from 'react-native';

import { IconNames } from '../../../common/components/icons/Icon';
import { NothingToShow } from '../../../common/components/placeholders/NothingToShow';
import { BodyTextV2, Title2TextV2 } from '../../../common/components/text/typography';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { anyRecord, text } from '../../../ground/readers';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import type { RiskAssessmentChannelModel } from '../RiskAssessmentChannelModel';
import { AssessmentPage } from './AssessmentPage';
import { IndicatorHistoryChart } from './IndicatorHistoryChart';
import { PendingCard } from './PendingCard';
import { IS_COMPUTED, readAssessment, WAITS_FOR_ANSWERS, type Assessment } from './riskKinds';

/** An index of somebody's health, such as how much water the body has. */
function IndicatorDetail({
  navigation,
  route: { params },
  channels,
}: ScreenProps<'IndicatorDetail'> & FromAppContext<'channels'>) {
  // The hook has to run before the early return below, so that each render calls the same hooks.
  const scrollProps = useHeaderScroll(navigation);
  const { iconName, content } = anyRecord(params?.indicator);
  // The parameters are of no certain shape, so they go through the reader again. Without a
  // readable index there is nothing to lay out.
  const index = readAssessment(content);
  if (!index) return <NothingToShow />;

  // A missing history becomes an empty list, for which the chart draws nothing.
  const { grade, history = [] } = index;
  return (
    <AssessmentPage icon={IconNames[text(iconName) ?? '']} assessment={index} scrollProps={scrollProps}>
      {grade !== undefined && grade >= 0 ? (
        <IndicatorEvaluation index={index} />
      ) : (
        <PendingCard
          texts={textsOf(grade, params?.noEvaluation === true)}
          grade={grade}
          asks={params?.noEvaluation !== true}
          formData={channels.getChannelModel<RiskAssessmentChannelModel>('quorvel')?.forms[0]}
          navigation={navigation}
        />
      )}
      <IndicatorHistoryChart values={history.map(({ point }) => point)} />
    </AssessmentPage>
  );
}

export default withAppContext(['channels'])(IndicatorDetail);

/**
 * The order matters: somebody who has no evaluation at all is told to take a test, even if the
 * grade is `WAITS_FOR_ANSWERS`. For a missing grade the result is undefined, and `PendingCard`
 * then draws no card.
 */
function textsOf(grade: number | undefined, isFirst: boolean) {
  if (isFirst) return { title: '暂无指数详情', explanation: '检测后将得到你的健康指数评估' };
  if (grade === WAITS_FOR_ANSWERS) return { title: '指数待评估', explanation: '回答问题得到详尽的健康指数评估' };
  if (grade === IS_COMPUTED) return { title: '指数更新中', explanation: '正在为你计算健康指数' };
  return undefined;
}

/**
 * Reached only with a grade of 0 or more. State, value and suggestion are each optional and simply
 * stay blank when the server leaves them out.
 */
const IndicatorEvaluation = ({ index: { state, point, suggestion } }: { index: Assessment }) => (
  <View style={styles.card}>
    <Title2TextV2>{state}</Title2TextV2>
    <View style={styles.result}>
      <BodyTextV2 color="indexGround" style={styles.point}>
        {point}
      </BodyTextV2>
      <BodyTextV2 color="gray70" style={styles.suggestion}>
        {suggestion}
      </BodyTextV2>
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: { gap: 8, padding: 20, borderRadius: 20, backgroundColor: 'white' },
  result: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  point: { fontSize: 40, lineHeight: 48, fontWeight: '600' },
  suggestion: { flex: 1 },
});

/*
 * Loads the last rankings of the signed-in person and shows the newest one as a percentage, with
 * the change since the one before and a chart. A collector made at mount does the loading and
 * keeps the records oldest first, so the end of the list is what counts here. Until something has
 * loaded, its state chooses between a waiting view and a box for trying again. With fewer than two
 * records a hint takes the place of comparison and chart.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { FailedBox } from '../../../common/components/placeholders/EmptyBox';
import { LoadingView } from '../../../common/components/placeholders/LoadingView';
import {
  BodyTextV2,
  DataSmallText,
  HeadlineTextV2,
  LargeDataText,
  Title2TextV2,
} from '../../../common/components/text/typography';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { rounded } from '../../../ground/rounded';
import { RankingDataAdapter, type RankingRecord } from './RankingDataAdapter';
import { RankingDataCollector } from './RankingDataCollector';
import { RankingTrendChart } from './RankingTrendChart';
import { TestFrequencyTip } from './TestFrequencyTip';

const NO_TEST = {
  title: '建议您立即进行检测',
  text: '健康状态评估是根据您的报告进行评分生成，由于您尚未进行检测，因此暂时无法进行健康状态的评估。',
};
const ONE_TEST = {
  title: '数据不足',
  text: '您仅进行了一次检测，检测评估需要最少两次检测完成，请您再完成一次检测。',
};

/** How the person stands among all who test, and whether it gets better. */
export const Ranking = withAppContext(['session', 'basicTestEvaluationManager'])(function Ranking({
  session,
  basicTestEvaluationManager,
}: FromAppContext<'session' | 'basicTestEvaluationManager'>) {
  // The initializer runs once, so a render never makes a second collector with its own
  // subscription.
  const [collector] = useState(() => new RankingDataCollector(new RankingDataAdapter(session, 'basic_urinalysis')));
  // Starting may go on trying for as long as the page is open, so the cleanup has to end it.
  useEffect(() => {
    void collector.start();
    return () => collector.destroy();
  }, [collector]);
  // Together with the ranking, so that the tip does not push the page down after it.
  useEffect(() => void basicTestEvaluationManager.queryTestEvalText(), [basicTestEvaluationManager]);

  const { records, state } = collector;
  // The method can be handed over bare because it is an arrow function bound to its collector.
  // Meanwhile the collector also keeps trying on its own.
  if (state === 'failed') return <FailedBox onRetry={collector.refresh} />;
  if (state !== 'loaded') return <LoadingView style={styles.loading} />;

  // Reading from the end gives undefined for what is not there: one record fills latest and leaves
  // before empty, no record leaves both empty.
  const [before, latest] = [records.at(-2), records.at(-1)];
  // Matters when there are fewer than two records. A single one still gives a percentage above the
  // card, while the card asks for a second test.
  const hint = latest ? ONE_TEST : NO_TEST;
  return (
    <View>
      <State beatedPct={latest?.beatedPct} />
      <View style={styles.card}>
        {before && latest ? (
          <>
            <Change before={before} latest={latest} />
            <RankingTrendChart records={records} />
          </>
        ) : (
          <>
            <Title2TextV2 color="white">{hint.title}</Title2TextV2>
            <BodyTextV2 color="white50" style={styles.text}>
              {hint.text}
            </BodyTextV2>
          </>
        )}
      </View>
      <TestFrequencyTip />
    </View>
  );
});

/**
 * Without any record the percentage is undefined, and the person reads that there was no test yet.
 */
function State({ beatedPct }: { beatedPct?: number }) {
  if (!beatedPct) {
    return (
      <View style={styles.state}>
        <BodyTextV2 color="white75">您的健康状态无法评估</BodyTextV2>
        <HeadlineTextV2 color="white" style={styles.text}>
          尚未检测
        </HeadlineTextV2>
      </View>
    );
  }
  return (
    <View style={styles.state}>
      <BodyTextV2 color="white75">您的健康状态优于</BodyTextV2>
      <View style={styles.figure}>
        <LargeDataText color="white">{beatedPct}</LargeDataText>
        <DataSmallText color="white">%</DataSmallText>
        <BodyTextV2 color="white75">用户</BodyTextV2>
      </View>
    </View>
  );
}

function Change({ before, latest }: Record<'before' | 'latest', RankingRecord>) {
  // Rounded again because subtracting two decimals can leave a long tail: 66.7 after 60.1 gives
  // 6.6. The sign picks the wording and is then dropped, so -3.2 reads as a fall of 3.2%. No
  // change counts as a rise of 0%.
  const change = rounded(latest.beatedPct - before.beatedPct, 1);
  return (
    <>
      <View style={styles.change}>
        <Title2TextV2 color="white">{change >= 0 ? '相较于上次提升' : '相较于上次降低'}</Title2TextV2>
        <Title2TextV2 color="green">{`${Math.abs(change)}%`}</Title2TextV2>
      </View>
      <BodyTextV2 color="white50" style={styles.text}>
        {change >= 0 ? '请您继续保持，坚持规律检测' : '请您坚持规律检测'}
      </BodyTextV2>
    </>
  );
}

const styles = StyleSheet.create({
  // About as high as what follows, so that the page stands still.
  loading: { height: 340 },
  state: { minHeight: 96, marginBottom: 16 },
  figure: { flexDirection: 'row', alignItems: 'baseline', gap: 4, marginTop: 4 },
  // Opaque, since the tip begins below it.
  card: { padding: 16, borderRadius: 12, backgroundColor: '#2A2A2A' },
  change: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
  text: { marginTop: 4 },
});

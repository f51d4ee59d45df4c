/*
 * Shows the outcome of one answered questionnaire: the result, its place on a scale and the
 * advice. The report comes ready in the route's parameters or from the store by id, and the ready
 * one wins. From here the person can share the page as a picture or take the questionnaire again.
 * In the second case a callback travels along through the introduction to the questions: the one
 * this screen was given, or else one that swaps the old report for the new.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, IconNames } from '../../../../common/components/icons/Icon';
import { LoadGuard } from '../../../../common/components/placeholders/LoadGuard';
import { TearLine } from '../../../../common/components/TearLine';
import { Footnote1TextV2, HeadTextV2, HeadlineTextV2, Title2TextV2 } from '../../../../common/components/text/typography';
import { useLoadable } from '../../../../common/context/useLoadable';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import { sleep } from '../../../../ground/async';
import { anyId } from '../../../../ground/readers';
import { closeScreen } from '../../../../navigation/closeScreen';
import { renewedBy } from '../../../../navigation/renewedBy';
import type { ScreenProps } from '../../../../navigation/routeTypes';
import { ActionButton } from '../../components/ActionButton';
import type { OnSubmit } from '../../routes';
import { colorsOf } from '../colorsOf';
import { givenCallback } from '../givenCallback';
import { readReport } from '../reports';
import { EvaluationPage } from './EvaluationPage';
import { Scale } from './Scale';

const NOTICE =
  '以上测评及测评结果和建议不涉及任何医疗手段及目的，仅评估健康风险、 提供指导建议，仅供参考，不能代替执业医师当面诊断。';

/** A new report needs a moment until the server lists it. */
const LISTING_MS = 500;

type Props = ScreenProps<'EvaluationReport'> & FromAppContext<'healthEvaluationManager'>;

/** What came of a questionnaire: the result, where it lies among all, and what to do now. */
function EvaluationReport({ healthEvaluationManager: store, navigation, route }: Props) {
  // `report` stays inside `params` because that name is needed below for the report that is
  // finally shown.
  const { id, onSubmit, ...params } = route.params ?? {};
  // A parameter that cannot be read as a report leaves this empty, and the load by id takes over.
  const given = readReport(params.report);
  const [isSharing, setSharing] = useState(false);
  // A ref, so that the next call of the loader sees the change and no render is caused by it.
  const isRetry = useRef(false);
  const { state, value, load } = useLoadable(async () => {
    if (given) return given;
    // Only the first attempt waits. A person who taps retry has already given the server time, and
    // a given report returns before this line.
    if (!isRetry.current) await sleep(LISTING_MS);
    // Set before the request, so the next attempt skips the wait even if this one fails.
    isRetry.current = true;
    const found = await store.getReport(anyId(id) ?? '');
    if (!found) throw new Error(`Failed to load qnr report: ${anyId(id)}`);
    return found;
  });

  // `value` arrives only after the load has run. Taking `given` first shows a ready report in the
  // very first render, without the guard.
  const report = given ?? value;
  if (!report) return <LoadGuard state={state} onRetry={load} />;

  // Parts can be missing. Without levels the scale is left out, and without `qnrId` there is no
  // button for taking the questionnaire again, so the share button fills the row.
  const { qnr_id: qnrId, result, grading, advice } = report;
  const { color, bgColor, lightBgColor } = colorsOf(qnrId);

  /** In the place of this one, which nobody needs to close once more. */
  const showNewResult: OnSubmit = ({ id }, questions) => {
    // By now the questions lie above this report, so it is closed by its route key and not as the
    // top screen. With a list below, the stack goes from list, report, questions to list, new
    // report.
    closeScreen(navigation, route.key);
    // This `id` is the new report's and hides the one from the route.
    questions.replace('EvaluationReport', { id });
  };

  return (
    <EvaluationPage
      navigation={navigation}
      qnrId={qnrId}
      title="测评结果"
      caption="ASSESS RESULT"
      shareForm="image"
      message={{ qnrId }}
      isSharing={isSharing}
      onShare={setSharing}
    >
      <View style={styles.card}>
        <View style={styles.result}>
          <Title2TextV2 style={styles.resultTitle}>{result?.title}</Title2TextV2>
          {result?.value && (
            <View>
              <Icon icon={IconNames.EVALUATION_DECORATE} size={20} color={bgColor} style={styles.decoration} />
              <HeadlineTextV2 color={color}>{result.value}</HeadlineTextV2>
            </View>
          )}
        </View>
        {Boolean(grading?.levels?.length) && <Scale {...grading} />}
        <View style={styles.tear}>
          <TearLine ground={lightBgColor} />
        </View>
        <View style={styles.adviceTitle}>
          <Icon icon={IconNames.SUGGESTION} size={20} color={color} />
          <Title2TextV2 color={color}>健康建议</Title2TextV2>
        </View>
        <View style={[styles.advice, { backgroundColor: lightBgColor }]}>
          {advice?.map((paragraph, index) => (
            <HeadTextV2 key={index}>{paragraph}</HeadTextV2>
          ))}
        </View>
      </View>
      <View style={styles.buttons}>
        {qnrId && (
          <View style={styles.button}>
            <ActionButton
              isSecond
              title="重新测评"
              color={color}
              onPress={() =>
                navigation.navigate('EvaluationEnter', { qnrId, onSubmit: givenCallback(onSubmit) ?? showNewResult })
              }
            />
          </View>
        )}
        <View style={styles.button}>
          <ActionButton title="分享测评" color={color} onPress={() => setSharing(true)} />
        </View>
      </View>
      <Footnote1TextV2 color="gray50">{NOTICE}</Footnote1TextV2>
    </EvaluationPage>
  );
}

/**
 * The load, its retry flag and the sharing flag belong to a single report, which `id` identifies.
 */
export default renewedBy(['id'], withAppContext(['healthEvaluationManager'])(EvaluationReport));

/**
 * Shared by `card` and `tear`: the negative margin of the tear line cancels the card's padding, so
 * that it reaches both edges. Changing only one of them would leave a gap or an overhang.
 */
const PADDING = 20;

const styles = StyleSheet.create({
  card: { padding: PADDING, borderRadius: 16, backgroundColor: 'white' },
  result: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    minHeight: 56,
    marginBottom: 12,
  },
  resultTitle: { flexShrink: 1 },
  decoration: { position: 'absolute', top: -8, left: -20 },
  tear: { marginVertical: 16, marginHorizontal: -PADDING },
  adviceTitle: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 12 },
  advice: { gap: 8, padding: 16, borderRadius: 12 },
  buttons: { flexDirection: 'row', gap: 12, marginVertical: 20 },
  button: { flex: 1 },
});

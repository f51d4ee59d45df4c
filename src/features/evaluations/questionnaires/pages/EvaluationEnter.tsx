/*
 * Loads the introduction of one questionnaire and shows its description, number of questions and
 * references before the person starts. Until the load succeeds, a guard with a retry takes the
 * place of the page. The button in the footer then moves on to the questions and hands over the
 * id, the title and any callback that came with the route; the callback is not called here.
 * Sharing is split: this component holds the flag and the message, the page frame shows the button
 * and the panel.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { LoadGuard } from '../../../../common/components/placeholders/LoadGuard';
import { BodyTextV2, Footnote1TextV2, HeadTextV2 } from '../../../../common/components/text/typography';
import { useLoadable } from '../../../../common/context/useLoadable';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import { anyId } from '../../../../ground/readers';
import { CONFIG } from '../../../../ground/requests';
import { movesFrom } from '../../../../navigation/movesFrom';
import { renewedBy } from '../../../../navigation/renewedBy';
import type { ScreenProps } from '../../../../navigation/routeTypes';
import { ActionButton } from '../../components/ActionButton';
import { colorsOf } from '../colorsOf';
import { givenCallback } from '../givenCallback';
import { QuestionCount } from '../QuestionCount';
import type { QnrInfo } from '../questions';
import { EvaluationPage } from './EvaluationPage';

const NOTICE =
  '以上测评及测评结果和建议不涉及任何医疗手段及目的，仅评估健康风险、提供指导建议，仅供参考，不能代替执业医师当面诊断。';

/** What stands above the card. */
const HEAD_HEIGHT = 330;

type Props = ScreenProps<'EvaluationEnter'> & FromAppContext<'healthEvaluationManager'>;

/** What a questionnaire is about, before it is answered. */
function EvaluationEnter({ healthEvaluationManager: store, navigation, route }: Props) {
  const qnrId = anyId(route.params?.qnrId) ?? '';
  const { height } = useWindowDimensions();
  const [isSharing, setSharing] = useState(false);
  const {
    state,
    value: info,
    load,
  } = useLoadable(async () => {
    // The short info is asked for first, and the full questionnaire only if that gives null or
    // undefined. Finding neither throws, so that a missing questionnaire counts as a failed load
    // and not as an empty page.
    const found = qnrId && ((await store.getQnrInfo(qnrId)) ?? (await store.getQnr(qnrId, false)));
    if (!found) throw new Error('There is no such questionnaire');
    return found;
  });

  if (!info) return <LoadGuard state={state} onRetry={load} />;

  const { color, lightBgColor } = colorsOf(qnrId);
  // The questions replace this page, so going back from them does not lead here again. The
  // callback is checked at this point because route parameters are not bound to their declared
  // type at run time.
  const begin = () =>
    movesFrom(navigation, route.key).replace('EvaluationQuestions', {
      qnrId,
      qnrTitle: info.title,
      onSubmit: givenCallback(route.params?.onSubmit),
    });
  // Friends get a mini program message whose path leads to the same questionnaire. The id is
  // encoded so that a character such as "&" stays part of it and does not start another parameter.
  return (
    <EvaluationPage
      navigation={navigation}
      qnrId={qnrId}
      title={info.title}
      caption={info.subtitle}
      shareForm="miniProgram"
      message={{
        title: info.title,
        thumbImageUrl: CONFIG.questionnaire_picture_url,
        userName: 'quillanbrosway',
        path: `/pages/qnr_info/qnr_info?id=${encodeURIComponent(qnrId)}`,
        qnrId,
      }}
      isSharing={isSharing}
      onShare={setSharing}
      footer={
        <View style={[styles.footer, { backgroundColor: lightBgColor }]}>
          <ActionButton title="开始评估" color={color} onPress={begin} />
        </View>
      }
    >
      <View style={[styles.card, { minHeight: height - HEAD_HEIGHT }]}>
        <QuestionCount qnrId={qnrId} count={info.num_of_questions} />
        <HeadTextV2 style={styles.description}>{info.desc}</HeadTextV2>
        {Boolean(info.refs?.length) && <References refs={info.refs!} color={color} />}
        <Footnote1TextV2 color="gray50" style={styles.notice}>
          {NOTICE}
        </Footnote1TextV2>
      </View>
    </EvaluationPage>
  );
}

/**
 * What the page loads and shows hangs on `qnrId`, the parameter named here; `onSubmit` is read
 * only when the person begins.
 */
export default renewedBy(['qnrId'], withAppContext(['healthEvaluationManager'])(EvaluationEnter));

/**
 * The appended "33" is the alpha part of a hex colour: 0x33 is 51 of 255, a fifth. This works only
 * if `color` has the form #RRGGBB. The index can serve as key because the references are neither
 * reordered nor edited here.
 */
const References = ({ refs, color }: { refs: NonNullable<QnrInfo['refs']>; color: string }) => (
  <View style={styles.references}>
    <View style={[styles.label, { borderColor: `${color}33` }]}>
      <Footnote1TextV2 color={color}>参考文献</Footnote1TextV2>
    </View>
    {refs.map((reference, index) => (
      <BodyTextV2 key={index} color="gray70">
        - {reference}
      </BodyTextV2>
    ))}
  </View>
);

/**
 * The automatic top margin of `notice` takes up the free height of the card. In a window 800 high
 * the card is at least 800 - 330 = 470 high, so the notice sits at its foot even under a short
 * description; a longer one makes the card grow.
 */
const styles = StyleSheet.create({
  card: { padding: 20, paddingTop: 40, borderRadius: 16, backgroundColor: 'white' },
  description: { textAlign: 'justify' },
  references: { gap: 4, marginTop: 24 },
  label: { alignSelf: 'flex-start', marginBottom: 4, paddingVertical: 2, paddingHorizontal: 8, borderWidth: 1, borderRadius: 6 },
  notice: { marginTop: 'auto', paddingTop: 32 },
  footer: { paddingTop: 12, paddingHorizontal: 24, paddingBottom: 20 },
});

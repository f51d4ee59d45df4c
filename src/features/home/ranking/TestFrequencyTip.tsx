/*
 * Shows a line of advice from the evaluation store under the ranking card and opens a
 * questionnaire about test frequency when tapped. Without a text it takes up no room. After the
 * answers are sent, the tip goes away and the report takes the questionnaire's place.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { BodyTextV2 } from '../../../common/components/text/typography';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { Navigation } from '../../../navigation/routeTypes';
import type { EvaluationReportRecord } from '../../evaluations/questionnaires/reports';

/** Invites people to say how often they want to test. */
export const TestFrequencyTip = withAppContext(['basicTestEvaluationManager'])(function TestFrequencyTip({
  basicTestEvaluationManager: store,
}: FromAppContext<'basicTestEvaluationManager'>) {
  const navigation = useNavigation<Navigation>();
  if (!store.tipText) return null;

  // Uses the navigation that the questionnaire hands in, so that replace acts on that screen and
  // going back does not lead into the answered questions.
  function onSubmit(report: EvaluationReportRecord, { replace }: Navigation) {
    store.clearTipText();
    replace('EvaluationReport', { id: report.id, report });
  }
  return (
    <Button style={styles.tip} onPress={() => navigation.navigate('EvaluationEnter', { qnrId: 'urine_frequency', onSubmit })}>
      <Icon icon={IconNames.INFO} size={16} color="white" />
      <BodyTextV2 color="white" style={styles.text}>
        {store.tipText}
      </BodyTextV2>
    </Button>
  );
});

/**
 * How far the tip reaches up beneath the card, hiding its square upper corners. The margin pulls
 * it up by 12, and height and padding add the same 12 again, so 48 of the least height of 60 stay
 * visible. The negative zIndex puts it behind the card.
 */
const TUCKED = 12;

const styles = StyleSheet.create({
  tip: {
    flexDirection: 'row',
    justifyContent: 'flex-start',
    gap: 8,
    minHeight: 48 + TUCKED,
    marginTop: -TUCKED,
    paddingTop: TUCKED + 8,
    paddingBottom: 8,
    paddingLeft: 16,
    paddingRight: 16,
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
    backgroundColor: 'rgba(250,107,107,0.4)',
    zIndex: -1,
  },
  text: { flexShrink: 1 },
});

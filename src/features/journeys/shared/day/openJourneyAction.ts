/*
 * Works out what a press on an action does. The action's state picks a descriptor from the detail,
 * the descriptor's type picks an entry of the screens table, and the function handed back
 * navigates there. A questionnaire also carries a callback along, which sends the answers to
 * journeyManager before it moves on to the report.
 */
import { tableOf } from '../../../../ground/tableOf';
import type { Navigation } from '../../../../navigation/routeTypes';
import type { OnSubmit } from '../../../evaluations/routes';
import type { JourneyManager } from '../../JourneyManager';
import type { ActionDetail, PlanAction } from '../../journeyPlans';

interface Opening {
  navigation: Navigation;
  journeyManager: Pick<JourneyManager, 'journeyAction'>;
  action: PlanAction;
  detail: ActionDetail;
}

type Params = Pick<Opening, 'action' | 'detail'> & { qnrId: string };

/** By the kind of the action in its present state. */
const screens = tableOf<(opening: Opening, params: Params) => void>({
  punch_the_clock: ({ navigation }, params) => navigation.navigate('DisposableJourneyAction', params),
  progress: ({ navigation }, params) => navigation.navigate('PersistentJourneyAction', params),
  short_science_popularization: ({ navigation }, params) => navigation.navigate('ShortScienceAction', params),
  choice: ({ navigation }, params) => navigation.navigate('ChoiceJourneyAction', params),
  content: ({ navigation }, params) => navigation.navigate('ContentAction', params),
  questionnaire: (opening, { qnrId }) =>
    opening.navigation.navigate('EvaluationEnter', { qnrId, onSubmit: reportAnswers(opening) }),
  // From here on the screens take nothing from the action. The two device entries share one screen
  // and differ just in deviceType.
  urine: ({ navigation }) => navigation.navigate('HealthTest'),
  urine_list: ({ navigation }) => navigation.navigate('TestReports'),
  blood_pressure: ({ navigation }) => navigation.navigate('ThirdPartyDeviceTest', { deviceType: 'sphygmomanometer' }),
  fat_scale: ({ navigation }) => navigation.navigate('ThirdPartyDeviceTest', { deviceType: 'tsec_fat_scale' }),
});

const descriptorOf = ({ action, detail }: Opening) => detail.actions?.[action.state ?? ''];

/** What opens the screen on which people do the action. Nothing for one that has none. */
export function openingOf(opening: Opening) {
  const { action, detail } = opening;
  const { type = '', record_id: qnrId = '' } = descriptorOf(opening) ?? {};
  // A type without an entry gives undefined instead of a function, so the caller can tell that
  // there is nothing to open.
  const open = screens[type];
  return open && (() => open(opening, { action, detail, qnrId }));
}

const reportAnswers =
  (opening: Opening): OnSubmit =>
  async (report, questions) => {
    const { id: actionId, default_target: progress } = opening.detail;
    // The report is spread last, so its fields win over fields of the same name in the descriptor.
    const result = { ...descriptorOf(opening), ...report };
    await opening.journeyManager.journeyAction({ cmd: 'update_action', actionId, progress, result });
    // Replaces the questionnaire instead of stacking on it, so going back does not lead into the
    // answered questions.
    questions.replace('EvaluationReport', { id: report.id });
  };

/*
 * Chooses a route by the `actionInfo.type` of an action's term and navigates to it. The calendar's
 * own screens receive the action with its term, while devices, test lists and questionnaires have
 * routes that get only what they need. A measurement that is not active ends in a dialog instead.
 * The questionnaire also takes `onSubmit` along, which later reports to the calendar and moves on
 * from that screen.
 */
import { Dialog } from '../../common/components/dialogs/Dialog';
import type { Navigation } from '../../navigation/routeTypes';
import type { ActionTerm } from './ActionTerm';
import type { CalendarActions } from './CalendarActions';
import { stateTexts, type UserAction } from './calendarDays';

/** Done with a device, on whose own screens people do more than this action. */
export const isMeasurement = (kind: string | undefined) => ['blood_pressure', 'fat_scale', 'urine'].includes(kind ?? '');

interface OpenActionParts {
  navigation: Navigation;
  calendarActions: CalendarActions;
}

/** Opens the screen on which people do an action. */
export function openAction({ navigation, calendarActions }: OpenActionParts, action: UserAction, actionTerm: ActionTerm) {
  const descriptor = actionTerm.actions?.actionInfo;
  const params = { action, actionTerm };
  // Stands before the switch so that such a measurement never reaches its device. Other kinds open
  // in whatever state they are, 'urine_list' included.
  if (isMeasurement(descriptor?.type) && action.state !== 'active') return void explain(action);

  // A term without a descriptor, or with a type not listed here, matches no case, and nothing
  // opens.
  switch (descriptor?.type) {
    case 'punch_the_clock':
      return navigation.navigate('CalendarActionDetailScreen', params);
    case 'time_progress':
      return navigation.navigate('TimeProcessActionScreen', params);
    case 'short_science_popularization':
      return navigation.navigate('CalendarShortScienceScreen', params);
    case 'quantity_progress':
      return navigation.navigate('CalendarPersistentScreen', params);
    case 'blood_pressure':
      return navigation.navigate('ThirdPartyDeviceTest', { deviceType: 'sphygmomanometer' });
    case 'fat_scale':
      return navigation.navigate('ThirdPartyDeviceTest', { deviceType: 'tsec_fat_scale' });
    case 'urine':
      return navigation.navigate('HealthTest');
    case 'urine_list':
      return navigation.navigate('TestReports');
    case 'questionnaire':
      // Without a `record_id` there is no questionnaire to ask for, so the call does nothing.
      return descriptor.record_id && navigation.navigate('EvaluationEnter', { qnrId: descriptor.record_id, onSubmit });
  }

  /** The questionnaire's screen hands over the report and its own navigation. */
  function onSubmit(report: { id: string; result?: unknown }, { replace, goBack }: Navigation) {
    // The report is spread after the descriptor, so its `id` and `result` win over fields of the
    // same name.
    const settings = { [action.type]: { progress: 1, result: { ...descriptor, ...report } } };
    // Nobody waits for the answer: the screen moves on at once, and a failure only reaches the
    // console.
    calendarActions
      ._sendFeedback({ cmd: 'update_action', settings })
      .catch((error: unknown) => console.error('The answers did not reach the calendar', error));
    // `replace` puts the report where the questionnaire was, so going back does not lead to the
    // answered form.
    if (report.result) replace('EvaluationReport', { id: report.id });
    else goBack();
  }
}

/**
 * A state that is missing or has no entry in `stateTexts` adds nothing, and the sentence still
 * reads well.
 */
const explain = ({ state = '' }: UserAction) =>
  Dialog.alert({
    title: '温馨提示',
    message: `该行动${stateTexts[state] ?? ''}，不支持从日历再次跳转，如有需要可前往相关页面使用功能`,
    confirmText: '我知道了',
  });
